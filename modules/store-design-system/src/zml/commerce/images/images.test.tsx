/*
 * Checks the size that a service image asks for, when it asks, and what it reports once loaded; a
 * last test covers images carried by the document. The tests read the props of the rendered
 * `Image`, whose address ends in the requested size.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ZMLComponentModelOf } from 'lumtor-store-core';
import { StyleSheet } from 'react-native';
import { Image } from '../../../image';
import { ZMLContext, type ZMLImageLoadEvent } from '../../context';
import { DerivativeImage, LocalImage } from '.';

type Model = Partial<ZMLComponentModelOf<'IMAGE'>>;

/**
 * The marker in the address is where the requested size ends up.
 */
const image = (model: Model) => (
  <DerivativeImage model={{ source: { url: 'https://i/<DERIVATIVE>' }, type: 'IMAGE', ...model }} />
);
/**
 * Without an image this is an empty object, so a test can tell that nothing is drawn yet.
 */
const drawn = () => screen.UNSAFE_queryByType(Image)?.props ?? {};
/** Pictures are asked for at twice the drawn size, in whole steps of 40. */
const asked = () => drawn().imageConfiguration.source.uri.split('_').at(-1);

// Each side is doubled: 100 by 40 gives 200x80. Width 120 at ratio 2 has height 60, hence 240x120.
// In the last case the override 300 replaces the width, and the height of 60 stays.
it.each<[string, Model, string]>([
  ['width and height', { height: 40, width: 100 }, '200x80'],
  ['a side and the ratio', { aspectRatio: 2, width: 120 }, '240x120'],
  [
    'its drawn size but for what is overridden',
    { height: 60, imageSizeOverride: { width: 300 }, width: 100 },
    '600x120',
  ],
])('asks at once for %s', (_case, model, size) => {
  render(image(model));
  expect(asked()).toBe(size);
});

it.each<[string, Model]>([
  ['a share and the ratio', { aspectRatio: 1.5, width: '100%' }],
  ['one side', { height: 0, width: 120 }],
])('waits for the layout when all it has is %s', (_case, model) => {
  render(image(model));
  expect(drawn()).toEqual({});
  // The second layout proves that the request follows a changed size: 240x160 first, then 480x160.
  for (const width of [120, 240]) {
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 80, width } } });
    expect(asked()).toBe(`${2 * width}x160`);
  }
  expect(StyleSheet.flatten(drawn().style)).toEqual({ height: '100%', width: '100%' });
});

it('tells the place that shows it when the picture has come, and lets it play it', () => {
  const onImageLoad = jest.fn();
  render(image({ height: 1, width: 1 }), {
    wrapper: ({ children }) => (
      <ZMLContext value={{ CALLBACKS: { onImageLoad } }}>{children}</ZMLContext>
    ),
  });
  const nativeEvent = { height: 1, isAnimated: true, width: 1 };
  const playAnimation = jest.fn();
  // Replaces the method on the image's live handle, to see that `animateImage` reaches it.
  drawn().ref.current.playAnimation = playAnimation;
  drawn().onLoad({ nativeEvent });
  const [event]: [ZMLImageLoadEvent] = onImageLoad.mock.lastCall;
  expect(event.nativeEvent).toBe(nativeEvent);
  // Loading alone must not start the animation; that is left to the receiver of the event.
  expect(playAnimation).not.toHaveBeenCalled();
  event.animateImage();
  expect(playAnimation).toHaveBeenCalledTimes(1);
  // The event may be kept longer than the image, whose ref is null by now.
  screen.unmount();
  expect(event.animateImage).not.toThrow();
});

it('shows a picture of the document as it is', () => {
  // The model has no size or resize mode, so `cover` below is the default.
  render(<LocalImage localImageSource="R0lG" model={{ placeholder: 'NONE', type: 'IMAGE' }} />);
  expect(drawn()).toMatchObject({
    imageConfiguration: { resizeMode: 'cover', source: { uri: 'data:image/gif;base64,R0lG' } },
    placeholderConfiguration: undefined,
  });
});
