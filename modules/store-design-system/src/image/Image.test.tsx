import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, type ImageProps } from '.';

const onLoad = jest.fn();
const failure = { source: { uri: 'failure' } };
const placeholder = { source: { uri: 'placeholder' }, style: { backgroundColor: 'red' } };

const draw = (uri: string, props?: Partial<ImageProps>) => (
  <Image imageConfiguration={{ source: { uri } }} onLoad={onLoad} style={{ width: 4 }} {...props} />
);

const shown = () => screen.root.props.source[0]?.uri;
const load = () =>
  fireEvent(screen.root, 'load', {
    nativeEvent: { source: { isAnimated: true, width: 8, height: 6 } },
  });
const fail = () => fireEvent(screen.root, 'error', { nativeEvent: { error: 'gone' } });

beforeEach(() => onLoad.mockClear());

it('tells of the picture that came', () => {
  render(draw('milk'));
  load();
  expect(onLoad).toHaveBeenCalledWith({ nativeEvent: { isAnimated: true, width: 8, height: 6 } });
});

it('lays the style of the placeholder over its own until the picture has come', () => {
  const { rerender } = render(draw('milk', { placeholderConfiguration: placeholder }));
  expect(screen.root.props.style).toEqual({ backgroundColor: 'red', width: 4 });
  load();
  expect(screen.root.props.style).toEqual({ width: 4 });
  rerender(draw('bread', { placeholderConfiguration: placeholder }));
  expect(screen.root.props.style).toEqual({ backgroundColor: 'red', width: 4 });
});

it('shows the error picture for the source that failed, not for the next', () => {
  const { rerender } = render(draw('milk', { errorConfiguration: failure }));
  fail();
  expect(shown()).toBe('failure');
  load();
  expect(onLoad).not.toHaveBeenCalled();
  rerender(draw('bread', { errorConfiguration: failure }));
  expect(shown()).toBe('bread');
  load();
  expect(onLoad).toHaveBeenCalledTimes(1);
});

it.each([
  ['no error picture', undefined, 1],
  ['an error picture that fails too', failure, 2],
])('is left with the placeholder by %s', (_, errorConfiguration, failures) => {
  render(draw('milk', { errorConfiguration }));
  for (let count = 0; count < failures; count++) fail();
  expect(shown()).toBeUndefined();
});
