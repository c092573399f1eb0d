import { TileImageAnimator } from './TileImageAnimator';

const played: string[] = [];

const createAnimator = () => {
  const animator = new TileImageAnimator();
  const load = (id: string) =>
    animator.onImageLoad({ animateImage: () => void played.push(id), sellingUnitId: id });
  const subscribe = () =>
    animator.currentAnimatedImage$.subscribe(({ animateImage }) => animateImage());
  return { animator, load, subscribe };
};

const playedWithin = (duration: number) => {
  jest.advanceTimersByTime(duration);
  return played.splice(0).join('');
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('plays visible images one at a time, the least played first', () => {
  const { animator, load, subscribe } = createAnimator();
  subscribe();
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

it('lets an image take part that loads long after its tile has become visible', () => {
  const { animator, load, subscribe } = createAnimator();
  subscribe();
  load('A');
  animator.onVisibleTiles(['still', 'A', 'B']);
  expect(playedWithin(2000)).toBe('A');
  load('B');
  expect(playedWithin(2000 + 5000)).toBe('BA');
});

it('goes on with all images when the page regains the focus', () => {
  const { animator, load, subscribe } = createAnimator();
  const subscription = subscribe();
  load('A');
  load('B');
  animator.onVisibleTiles(['A', 'B']);
  expect(playedWithin(2000)).toBe('A');
  subscription.unsubscribe();
  load('C');
  expect(playedWithin(20_000)).toBe('');

  subscribe();
  expect(playedWithin(2000 + 5000)).toBe('BA');
  animator.onVisibleTiles(['B', 'C']);
  expect(playedWithin(2000 + 5000)).toBe('CB');
});
