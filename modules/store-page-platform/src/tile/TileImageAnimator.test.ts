import { TileImageAnimator } from './TileImageAnimator';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('plays visible images one at a time, the least played first', () => {
  const animator = new TileImageAnimator();
  const played: string[] = [];
  const playedWithin = (duration: number) => {
    jest.advanceTimersByTime(duration);
    return played.splice(0).join('');
  };
  const load = (id: string) =>
    animator.onImageLoad({ animateImage: () => played.push(id), sellingUnitId: id });
  animator.currentAnimatedImage$.subscribe(({ animateImage }) => animateImage());

  load('A');
  load('B');
  animator.onVisibleTiles(['A', 'B']);
  expect(playedWithin(1999)).toBe('');
  load('C');
  expect(playedWithin(2000 + 10_000)).toBe('ABA');

  animator.onVisibleTiles(['A', 'B', 'C']);
  expect(playedWithin(2000 + 10_000)).toBe('CBA');

  animator.onTileUnmount('C');
  animator.onVisibleTiles(['C']);
  expect(playedWithin(20_000)).toBe('');
});
