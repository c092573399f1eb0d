/*
 * Renders the gallery with three images in a container 750 wide, so page n starts at x = 750 * n.
 * The helpers drive it through scroll ends, accessibility actions and a double tap, then read the
 * selection back from the tabs' state and colours. Fake timers are on in every test, which
 * `doubleTap` relies on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, StyleSheet } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { ImageGallery, type ImageGalleryProps } from '.';
import { THUMBNAIL_LIST_HEIGHT } from './constants';

const images = ['milk', 'bread', 'cheese'].map((imageId) => ({ imageId }));
const gallery = (props?: Partial<ImageGalleryProps>) => (
  <ImageGallery
    activeThumbnailBackgroundColor="GREEN5"
    containerHeight={900}
    containerWidth={750}
    images={images}
    inactiveThumbnailBackgroundColor="#111111"
    {...props}
  />
);

const pages = () => screen.UNSAFE_getAllByType(ScrollView)[0] as typeof screen.root;
const main = () => screen.getByLabelText('Picture');
const height = () => StyleSheet.flatten(main().props.style).height;
const selected = () =>
  screen.getAllByRole('tab').findIndex(({ props }) => props.accessibilityState.selected);
const colors = () =>
  screen.queryAllByRole('tab').map(({ props }) => StyleSheet.flatten(props.style).backgroundColor);
/**
 * Reports only where a swipe came to rest; it does not move the scroll view itself.
 */
const endScrollAt = (x: number) =>
  fireEvent(pages(), 'momentumScrollEnd', { nativeEvent: { contentOffset: { x, y: 0 } } });
const fireAction = (actionName: string) =>
  fireEvent(main(), 'accessibilityAction', { nativeEvent: { actionName } });
const doubleTap = () =>
  act(() => {
    fireGestureHandler(getByGestureTestId('doubleTap'), [{ state: State.ACTIVE, x: 1, y: 1 }]);
    // Runs the zoom animation to its end, so that the scale has crossed the threshold in
    // `ZoomView` before a test looks at the result.
    jest.runAllTimers();
  });

beforeEach(() => jest.useFakeTimers());

it('shows thumbnails only for more than one image', () => {
  render(gallery());
  expect(height()).toBe(900 - THUMBNAIL_LIST_HEIGHT);
  // The first image starts out selected, and the theme name `GREEN5` resolves to this hex value.
  expect(colors()).toEqual(['#f3f6e9', '#111111', '#111111']);
  screen.rerender(gallery({ images: images.slice(0, 1) }));
  expect(height()).toBe(900);
  expect(colors()).toEqual([]);
});

// Offsets are divided by the page width and kept in range: 749.6 / 750 rounds to 1, while 2300 /
// 750 rounds to 3 and is held at 2, the last index.
it.each([
  ['just before a page', 749.6, 1],
  ['on a page', 1500, 2],
  ['at the start', -3, 0],
  ['beyond the end', 2300, 2],
])('selects the nearest image when scrolling ends %s', (_place, x, index) => {
  render(gallery());
  endScrollAt(x);
  expect(selected()).toBe(index);
});

it("scrolls to a pressed thumbnail's image, and does not scroll again after a swipe", () => {
  render(gallery());
  const { scrollTo } = pages().instance;
  const goesToSecond = { animated: true, x: 750, y: 0 };
  endScrollAt(750);
  // After a swipe the pages already stand at 750, so a scroll to that place would be redundant.
  expect(scrollTo).not.toHaveBeenCalledWith(goesToSecond);
  endScrollAt(0);
  fireEvent.press(screen.getByLabelText('Picture 2 of 3'));
  expect(scrollTo).toHaveBeenCalledWith(goesToSecond);
  expect(colors()).toEqual(['#111111', '#f3f6e9', '#111111']);
  // A stale scroll end from an earlier scroll.
  endScrollAt(0);
  expect(selected()).toBe(1);
});

it('clamps the selection to the existing images', () => {
  render(gallery({ initialSelectedImageIndex: 7 }));
  expect(selected()).toBe(2);
  // Index 7 becomes 2, and 2 * 750 = 1500.
  expect(pages().props.contentOffset.x).toBe(1500);
  screen.rerender(gallery({ images: images.slice(0, 2) }));
  expect(selected()).toBe(1);
  screen.rerender(gallery({ images: [] }));
  expect(screen.queryByLabelText('Picture')).toBeNull();
});

it('pages and presses through accessibility actions', () => {
  const onMainImagePress = jest.fn();
  render(gallery({ onMainImagePress }));
  // On the first image this must change nothing. If it wrapped round to the last one, the
  // increment would not end at "2 of 3".
  fireAction('decrement');
  fireAction('increment');
  expect(main().props.accessibilityValue.text).toBe('2 of 3');
  // iOS reports a double tap as `onAccessibilityTap`.
  fireEvent(main(), 'accessibilityTap');
  expect(onMainImagePress.mock.calls).toEqual([[images[1], 1]]);
});

it('disables paging while the image is zoomed', () => {
  render(gallery({ images: images.slice(0, 1), zoomEnabled: true }));
  doubleTap();
  expect(pages().props.scrollEnabled).toBe(false);
  doubleTap();
  expect(pages().props.scrollEnabled).toBe(true);
});
