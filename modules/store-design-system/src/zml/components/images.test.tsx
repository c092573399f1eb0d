import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ZMLComponentModelOf } from 'lumtor-store-core';
import { StyleSheet } from 'react-native';
import { Image } from '../../image';
import { ZMLContext, type ZMLImageLoadEvent } from '../ZMLContext';
import { DerivativeImage, LocalImage } from './images';

type Model = Partial<ZMLComponentModelOf<'IMAGE'>>;

const image = (model: Model) => (
  <DerivativeImage model={{ source: { url: 'https://i/<DERIVATIVE>' }, type: 'IMAGE', ...model }} />
);
const imageProps = () => screen.UNSAFE_queryByType(Image)?.props ?? {};
/** Images are requested at twice their rendered size, in steps of 40. */
const requestedSize = () => imageProps().imageConfiguration.source.uri.split('_').at(-1);

it.each<[string, Model, string]>([
  ['width and height', { height: 40, width: 100 }, '200x80'],
  ['a side and the ratio', { aspectRatio: 2, width: 120 }, '240x120'],
  ['a size override', { height: 60, imageSizeOverride: { width: 300 }, width: 100 }, '600x120'],
])('requests the image immediately given %s', (_case, model, size) => {
  render(image(model));
  expect(requestedSize()).toBe(size);
  expect(imageProps().autoplay).toBe(true);
});

it.each<[string, Model]>([
  ['a percentage and the ratio', { aspectRatio: 1.5, width: '100%' }],
  ['one side', { height: 0, width: 120 }],
])('waits for onLayout given only %s', (_case, model) => {
  render(image(model));
  expect(imageProps()).toEqual({});
  for (const width of [120, 240]) {
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 80, width } } });
    expect(requestedSize()).toBe(`${2 * width}x160`);
  }
  expect(StyleSheet.flatten(imageProps().style)).toEqual({ height: '100%', width: '100%' });
});

it('calls onImageLoad from the context with a function that plays the animation', () => {
  const onImageLoad = jest.fn();
  render(image({ height: 1, width: 1 }), {
    wrapper: ({ children }) => (
      <ZMLContext value={{ CALLBACKS: { onImageLoad } }}>{children}</ZMLContext>
    ),
  });
  const nativeEvent = { height: 1, isAnimated: true, width: 1 };
  expect(imageProps().autoplay).toBe(false);
  const stop = jest.fn();
  const playAnimation = jest.fn(() => stop);
  imageProps().ref.current.playAnimation = playAnimation;
  imageProps().onLoad({ nativeEvent });
  const [event]: [ZMLImageLoadEvent] = onImageLoad.mock.lastCall;
  expect(event.nativeEvent).toBe(nativeEvent);
  expect(playAnimation).not.toHaveBeenCalled();
  expect(event.animateImage()).toBe(stop);
  expect(playAnimation).toHaveBeenCalledTimes(1);
  screen.unmount();
  expect(event.animateImage).not.toThrow();
});

it('reports a load to the next listener too, unless another image has to load for it', () => {
  const nativeEvent = { height: 1, isAnimated: true, width: 1 };
  const listen = (onImageLoad: () => void, model?: Model) => (
    <ZMLContext value={{ CALLBACKS: { onImageLoad } }}>
      {image({ height: 1, width: 1, ...model })}
    </ZMLContext>
  );
  const [first, second, third] = [jest.fn(), jest.fn(), jest.fn()];
  render(listen(first));
  expect(first).not.toHaveBeenCalled();
  imageProps().onLoad({ nativeEvent });
  screen.rerender(listen(second));
  expect(first).toHaveBeenCalledTimes(1);
  expect(second).toHaveBeenCalledWith(expect.objectContaining({ nativeEvent }));
  screen.rerender(listen(third, { source: { url: 'https://other' } }));
  expect(third).not.toHaveBeenCalled();
});

it('renders an inline image as a data URI', () => {
  render(<LocalImage localImageSource="R0lG" model={{ placeholder: 'NONE', type: 'IMAGE' }} />);
  expect(imageProps()).toMatchObject({
    imageConfiguration: { resizeMode: 'cover', source: { uri: 'data:image/gif;base64,R0lG' } },
    placeholderConfiguration: undefined,
  });
});
