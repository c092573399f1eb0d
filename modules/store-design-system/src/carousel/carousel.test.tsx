/*
 * Checks the card geometry as plain functions, then renders `DeckToCarousel` with three items and
 * drives it with fake timers and scroll events. Each card's text holds its mode and index, so the
 * list of texts tells which copies are mounted, while the mock and the ref report which slide
 * counts as centred.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { AccessibilitySettingsContext } from '../accessibility';
import { DeckToCarousel, DeckToCarouselConstants, type DeckToCarouselHandle } from '.';
import { positionInCarousel, positionInDeck } from './cardLayout';

const { item } = DeckToCarouselConstants.dimensions;

const onItemViewed = jest.fn();
const carousel = createRef<DeckToCarouselHandle>();
const renderCarousel = (isScreenReaderEnabled = false) =>
  render(
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled }}>
      <DeckToCarousel
        firstItem={1}
        onItemViewed={onItemViewed}
        ref={carousel}
        renderItem={(index, mode) => <Text>{`${mode} ${index}`}</Text>}
        size={3}
      />
    </AccessibilitySettingsContext>,
  );
/**
 * Includes cards that are mounted but hidden from accessibility, which the default query would
 * skip.
 */
const cards = () =>
  screen.queryAllByText(/./, { includeHiddenElements: true }).map(({ props }) => props.children);
const inCarousel = ['CAROUSEL 0', 'CAROUSEL 1', 'CAROUSEL 2'];
const slides = () => screen.UNSAFE_getByType(ScrollView);

beforeEach(() => {
  jest.useFakeTimers();
  onItemViewed.mockClear();
});

// Each row holds a deck size and its [translateX, tilt] pairs, bottom card first. Card 0 of 4 has
// three cards above it: 24 - 16 * 3 = -24 and 2 - 4 * 3 = -10.
it.each([
  [1, [[0, 0]]],
  [
    3,
    [
      [-16, -6],
      [0, -2],
      [16, 2],
    ],
  ],
  [
    4,
    [
      [-24, -10],
      [-8, -6],
      [8, -2],
      [24, 2],
    ],
  ],
])('fans out a deck of %d', (size, positions) => {
  const deck = positions.map((_, index) => positionInDeck(index, size));
  expect(deck.map(({ tilt, translateX }) => [translateX, tilt])).toEqual(positions);
});

it('centres firstItem after the intro', () => {
  expect([0, 1, 2].map((index) => positionInCarousel(index, 1))).toEqual([
    { tilt: -1, translateX: -item.width },
    { tilt: 0, translateX: 0 },
    { tilt: 1, translateX: item.width },
  ]);
});

it('unmounts the deck after the intro', () => {
  renderCarousel();
  expect(cards()).toEqual([...inCarousel, 'DECK 0', 'DECK 1', 'DECK 2']);
  // The 500 ms delay plus the 300 ms mutation; the deck must still be mounted at this point.
  act(() => jest.advanceTimersByTime(800));
  expect(cards()).toHaveLength(6);
  act(() => jest.advanceTimersByTime(1200));
  expect(cards()).toEqual(inCarousel);
});

it('skips the intro when a screen reader is on', () => {
  renderCarousel(true);
  expect(cards()).toEqual(inCarousel);
});

it('calls onItemViewed when the centred slide changes', () => {
  renderCarousel();
  // In slide widths, starting from slide 1: 1.2 is still nearest to 1 and the others to 2, so a
  // single call is expected.
  for (const slide of [1.2, 1.6, 2, 2.3]) {
    fireEvent.scroll(slides(), { nativeEvent: { contentOffset: { x: slide * item.width, y: 0 } } });
    act(() => jest.advanceTimersByTime(20));
  }
  expect(onItemViewed.mock.calls).toEqual([[2]]);
  expect(carousel.current?.currentIndex).toBe(2);
});
