import { render, screen } from '@testing-library/react-native';
import { AnimationAssets } from '../../../assets';
import { AnimatedAsset, type AnimatedAssetProps } from '.';

/**
 * The `mock` prefix lets the hoisted `jest.mock` factory refer to it.
 */
const mockCommands: string[] = [];
const mockDrawn = jest.fn();
jest.mock('lottie-react-native', () => {
  const { Component } = jest.requireActual<typeof import('react')>('react');
  // A class, so that the ref receives an instance with `play` and `pause`.
  return class Player extends Component {
    pause = () => mockCommands.push('pause');
    play = () => mockCommands.push('play');
    render() {
      mockDrawn(this.props);
      return null;
    }
  };
});

const draw = (props: AnimatedAssetProps) => <AnimatedAsset {...props} />;
const url = 'https://animations/wave.json';

beforeEach(() => {
  mockCommands.length = 0;
  mockDrawn.mockClear();
});

it.each<[AnimatedAssetProps['source'], unknown]>([
  [{ id: 'loader', url }, { uri: url }],
  [{ id: 'loader', url: '' }, AnimationAssets.loader],
  [{ id: 'constructor' }, undefined],
  // A picture, which no player can show.
  [{ id: 'truck' }, undefined],
])('finds the animation of %j', (source, expected) => {
  render(draw({ source }));
  expect(mockDrawn.mock.lastCall?.[0].source).toEqual(expected);
});

it('plays and pauses when the document says so, and leaves an animation still that comes later', () => {
  render(draw({ source: { url } }));
  screen.rerender(draw({ isPlaying: true, source: { url } }));
  // Only `loop` changes here, so no command follows.
  screen.rerender(draw({ isPlaying: true, loop: true, source: { url } }));
  screen.rerender(draw({ source: { url } }));
  expect(mockCommands).toEqual(['pause', 'play', 'pause']);
  // Nothing is drawn for this source, so the play command finds no player and is lost. The player
  // of the next line stays still, since `isPlaying` does not change again.
  screen.rerender(draw({ isPlaying: true, source: { id: 'none' } }));
  screen.rerender(draw({ isPlaying: true, source: { id: 'loader' } }));
  expect(mockCommands).toEqual(['pause', 'play', 'pause']);
  // `isPlaying` must go to false and back before the late player starts.
  screen.rerender(draw({ source: { id: 'loader' } }));
  screen.rerender(draw({ isPlaying: true, source: { id: 'loader' } }));
  expect(mockCommands).toEqual(['pause', 'play', 'pause', 'pause', 'play']);
});
