import { scrollToFocus } from './scrollToFocus';

it.each([
  [true, 0, ['jump 9', 'animate 10']],
  [true, 2000, ['jump 11', 'animate 10']],
  [true, 900, ['animate 10']],
  [true, 1000, []],
  [false, 0, ['animate 10']],
])('smooth %p, from offset %d to index 10: %j', async (smooth, position, expected) => {
  const steps: string[] = [];
  scrollToFocus(
    {
      getAbsoluteLastScrollOffset: () => position + 60,
      getFirstItemOffset: () => 60,
      scrollToIndex: async ({ animated, index }) => {
        steps.push(`${animated ? 'animate' : 'jump'} ${index}`);
      },
    },
    { animated: true, index: 10, offset: 0, smooth },
    100,
  );
  await Promise.resolve();
  expect(steps).toEqual(expected);
});
