import { act, render, screen } from '@testing-library/react-native';
import { AnimationAssets } from '../../../assets';
import { AnimatedAsset, type AnimatedAssetProps } from './AnimatedAsset';

const mockCommands: string[] = [];
const mockRender = jest.fn();
jest.mock('lottie-react-native', () => {
  const { Component } = jest.requireActual<typeof import('react')>('react');
  return class Player extends Component {
    pause = () => mockCommands.push('pause');
    play = () => mockCommands.push('play');
    render() {
      mockRender(this.props);
      return null;
    }
  };
});

const element = (props: AnimatedAssetProps) => <AnimatedAsset {...props} />;
const url = 'https://animations/wave.json';

beforeEach(() => {
  mockCommands.length = 0;
  mockRender.mockClear();
});

it.each<[AnimatedAssetProps['source'], unknown]>([
  [{ id: 'loader', url }, { uri: url }],
  [{ id: 'loader', url: '' }, AnimationAssets.loader],
  [{ id: 'constructor' }, undefined],
  // An image asset, not an animation.
  [{ id: 'truck' }, undefined],
])('resolves the source %j', (source, expected) => {
  render(element({ source }));
  expect(mockRender.mock.lastCall?.[0].source).toEqual(expected);
});

it('plays and pauses when isPlaying changes, but not when the source does', () => {
  render(element({ source: { url } }));
  screen.rerender(element({ isPlaying: true, source: { url } }));
  screen.rerender(element({ isPlaying: true, loop: true, source: { url } }));
  screen.rerender(element({ source: { url } }));
  expect(mockCommands).toEqual(['pause', 'play', 'pause']);
  screen.rerender(element({ isPlaying: true, source: { id: 'none' } }));
  screen.rerender(element({ isPlaying: true, source: { id: 'loader' } }));
  expect(mockCommands).toEqual(['pause', 'play', 'pause']);
  screen.rerender(element({ source: { id: 'loader' } }));
  screen.rerender(element({ isPlaying: true, source: { id: 'loader' } }));
  expect(mockCommands).toEqual(['pause', 'play', 'pause', 'pause', 'play']);
});

it('reports a broken animation and renders nothing until the source changes', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  render(element({ source: { url } }));
  act(() => mockRender.mock.lastCall[0].onAnimationFailure('Unable to parse composition'));
  expect(screen.UNSAFE_queryByProps({ loop: false })).toBeNull();
  expect(report).toHaveBeenCalledTimes(1);
  screen.rerender(element({ source: { id: 'loader' } }));
  expect(screen.UNSAFE_queryByProps({ loop: false })).not.toBeNull();
  report.mockRestore();
});
