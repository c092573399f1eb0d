import type { FlashListRef } from '@shopify/flash-list';
import type { ListFocus } from './ListProps';

type Scroller = Pick<
  FlashListRef<unknown>,
  'getAbsoluteLastScrollOffset' | 'getFirstItemOffset' | 'scrollToIndex'
>;

/** Returns a function that cancels the second step of a smooth scroll. */
export const scrollToFocus = (
  list: Scroller,
  { animated, index, offset, smooth }: ListFocus,
  estimatedItemSize: number,
): (() => void) => {
  // FlashList adds `viewOffset` to the scroll position, where FlatList subtracts it.
  const scrollTo = (target: number, isAnimated: boolean) =>
    list.scrollToIndex({ animated: isAnimated, index: target, viewOffset: -offset });

  const position = list.getAbsoluteLastScrollOffset() - list.getFirstItemOffset();
  const distance = index - Math.round(position / estimatedItemSize);
  let isCancelled = false;

  if (!smooth || Math.abs(distance) === 1) {
    scrollTo(index, animated);
  } else if (distance !== 0) {
    scrollTo(index - Math.sign(distance), false).then(() => {
      if (!isCancelled) scrollTo(index, animated);
    });
  }
  return () => {
    isCancelled = true;
  };
};
