/*
 * Tests the gift carousel and its card: the start position, the "all viewed" flag, one pick at a
 * time, and the focus for screen readers. Layout and swiping do not happen here, so the tests call
 * the props of `DeckToCarousel` in their place. Timers are faked, which lets the delays be checked
 * to the millisecond.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilitySettingsContext, DeckToCarousel } from 'lumtor-store-design-system';
import { AccessibilityInfo } from 'react-native';
import { type GiftArticle, GiftArticleCard, GiftSelection } from '.';

const articles: GiftArticle[] = [
  { id: 'a', name: 'Tulips', unitQuantity: '10 stems', selected: false },
  { id: 'b', name: 'Mug', unitQuantity: '', selected: false },
  { id: 'c', name: 'Basil', selected: false },
  { id: 'd', name: 'Bag', selected: false },
];

/**
 * A re-render passes the same articles, so the carousel keeps its key and with it its state. Only
 * `isLoading` can differ.
 */
const setUp = (count: number, isScreenReaderEnabled = false) => {
  const onGiftSelected = jest.fn();
  const tree = (isLoading = false) => (
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled }}>
      <GiftSelection
        articles={articles.slice(0, count)}
        isLoading={isLoading}
        onGiftSelected={onGiftSelected}
        title="Gifts"
      />
    </AccessibilitySettingsContext>
  );
  render(tree());
  return { onGiftSelected, rerender: (isLoading?: boolean) => screen.rerender(tree(isLoading)) };
};

const carouselProps = () => screen.UNSAFE_getByType(DeckToCarousel).props;
/**
 * A title can be on screen several times. If it is missing, the press lands on the root and the
 * test fails at its next expectation.
 */
const pickFirst = (title: string) => fireEvent.press(screen.getAllByText(title)[0] ?? screen.root);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The index is (count - 1) / 2 rounded down, so 2 gives 0 and 4 gives 1: the left one of the two
// in the middle.
test.each([
  [1, 0],
  [2, 0],
  [3, 1],
  [4, 1],
])('%i gifts start at index %i', (count, index) => {
  setUp(count);
  expect(carouselProps().firstItem).toBe(index);
});

test('a single gift counts as viewed at once', () => {
  // The start card is in the viewed set from the beginning, so one of one is reached without any
  // `onItemViewed`.
  const { onGiftSelected } = setUp(1);
  pickFirst('Add to basket');
  expect(onGiftSelected.mock.calls).toEqual([['a', true]]);
});

test('the picked gift shows a spinner while it is being sent, and no other can be picked', () => {
  const { onGiftSelected, rerender } = setUp(2);
  const idleButtons = () => screen.queryAllByText('Pick this one');
  const count = idleButtons().length;
  pickFirst('Pick this one');
  rerender(true);
  // A spinner takes the place of the title. Half of the titles gone means that one gift of the two
  // is loading.
  expect(idleButtons()).toHaveLength(count / 2);
  // The first title left belongs to the other gift, and pressing it must not add a call.
  pickFirst('Pick this one');
  expect(onGiftSelected.mock.calls).toEqual([['a', false]]);

  rerender(false);
  expect(idleButtons()).toHaveLength(count);
});

test('all gifts count as viewed once each was in the centre, also after a re-render', () => {
  const { onGiftSelected, rerender } = setUp(3);
  // Index 1 counts from the start, so these calls leave two of three viewed. Repeats add nothing.
  for (const index of [0, 1, 0]) carouselProps().onItemViewed(index);
  pickFirst('Pick this one');
  carouselProps().onItemViewed(2);
  // The viewed indexes must outlive this. A set built anew would hold just the start card and
  // report false.
  rerender();
  pickFirst('Pick this one');
  expect(onGiftSelected.mock.calls).toEqual([
    ['a', false],
    ['a', true],
  ]);
});

test('an empty list shows only the title', () => {
  setUp(0);
  expect(screen.getByText('Gifts')).toBeOnTheScreen();
  expect(screen.UNSAFE_queryByType(DeckToCarousel)).toBeNull();
});

test('the card of a selected article has no button', () => {
  render(
    <GiftArticleCard article={{ id: 'a', name: 'Tulips', selected: true }} imageWidth={168} />,
  );
  expect(screen.queryByTestId('GiftArticleCard.SelectButton')).toBeNull();
});

describe('with a screen reader', () => {
  const sendEvent = jest.mocked(AccessibilityInfo.sendAccessibilityEvent);
  // The mock is shared by the tests below, so earlier calls would otherwise be counted again.
  beforeEach(() => sendEvent.mockClear());

  // The label starts with the gift's name, so "Tulips. 10 stems. Present 1 of 2." gives "Tulips".
  const focusedGifts = () =>
    sendEvent.mock.calls.map(
      ([card]) =>
        (
          card as unknown as { props: { accessibilityLabel: string } }
        ).props.accessibilityLabel.split('.')[0],
    );

  const perform = (name: RegExp, actionName: string) =>
    fireEvent(screen.getByRole('adjustable', { name }), 'accessibilityAction', {
      nativeEvent: { actionName },
    });

  test('each card is one adjustable element, and activating it picks the gift', () => {
    const { onGiftSelected } = setUp(2, true);
    expect(screen.queryByTestId('GiftArticleCard.SelectButton')).toBeNull();
    expect(
      screen.getByRole('adjustable', { name: /^Tulips\. 10 stems\. Present 1 of 2\./ }),
    ).toBeOnTheScreen();
    perform(/^Mug\. Present 2 of 2\./, 'activate');
    expect(onGiftSelected.mock.calls).toEqual([['b', false]]);
  });

  test('the start card gets the focus 500 ms after layout', () => {
    setUp(3, true);
    carouselProps().onLayout();
    act(() => jest.advanceTimersByTime(499));
    expect(focusedGifts()).toEqual([]);
    act(() => jest.advanceTimersByTime(1));
    expect(focusedGifts()).toEqual(['Mug']);
  });

  // The first and last rows cover the wrap-around: of three gifts, the one after index 2 is index
  // 0, and the one before index 0 is index 2.
  test.each([
    ['increment', 'snapToNext', 2, 'Tulips'],
    ['increment', 'snapToNext', 0, 'Mug'],
    ['decrement', 'snapToPrev', 0, 'Basil'],
  ])(
    '%s moves the focus at once and calls %s later (from index %i to %s)',
    (action, snap, currentIndex, gift) => {
      setUp(3, true);
      const carousel = { currentIndex, [snap]: jest.fn() };
      carouselProps().ref.current = carousel;
      perform(/Mug/, action);
      expect(focusedGifts()).toEqual([gift]);

      act(() => jest.advanceTimersByTime(1499));
      expect(carousel[snap]).not.toHaveBeenCalled();
      act(() => jest.advanceTimersByTime(1));
      expect(carousel[snap]).toHaveBeenCalledTimes(1);
    },
  );
});
