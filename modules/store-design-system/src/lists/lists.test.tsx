/*
 * Tests the list components through what they render and which callbacks they call. The accordion
 * tests share two mocks and a few helpers that turn items, presses and open bodies into strings of
 * one-letter keys, so that a whole sequence fits in one table row.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';
import { AccessibilitySettingsContext } from '../accessibility';
import { Divider, Touchable } from '../layout';
import { Color } from '../theme';
import {
  Accordion,
  type AccordionProps,
  Chevron,
  ImmutableCounter,
  ListItem,
  ListItemSeparator,
} from '.';
import type { ListItemProps } from './ListItem';

// The collapse test needs to stop the clock halfway through the animation.
jest.useFakeTimers();

describe('Accordion', () => {
  // Shared by all accordion tests, and therefore cleared before each.
  const [onExpanded, onCollapsed] = [jest.fn(), jest.fn()];
  // Without `isExpanded` the entry is uncontrolled. The body's text is its key, which `shown`
  // reads back.
  const entry = (key: string, isExpanded?: boolean) => ({
    body: <Text testID="body">{key}</Text>,
    header: <Text>{`Open ${key}`}</Text>,
    isExpanded,
    key,
  });
  // `props` come last, so a test can replace the items or callbacks.
  const accordion = (props: Partial<AccordionProps> = {}) => (
    <Accordion
      items={['A', 'B', 'C'].map((key) => entry(key))}
      onAccordionItemCollapsed={onCollapsed}
      onAccordionItemExpanded={onExpanded}
      {...props}
    />
  );
  // Presses one header for each character: "ABA" presses A, B and then A again.
  const press = (keys: string) => {
    for (const key of keys) fireEvent.press(screen.getByText(`Open ${key}`));
  };
  // Joins the keys of the open bodies in the order of the items, not of the presses. Bodies hidden
  // from accessibility are left out.
  const shown = () =>
    screen
      .queryAllByTestId('body')
      .map((body) => body.props.children)
      .join('');

  beforeEach(() => jest.clearAllMocks());

  // The columns are the name, the limit, the presses, the open bodies, and the keys passed to the
  // expanded and collapsed callbacks. With a limit of 2, "CBA" drops C and shows "AB". With 0
  // nothing stays open, so the second press on A counts as expanding again.
  it.each([
    ['any number of items', undefined, 'ACB', 'ABC', 'ACB', ''],
    ['an item until its next press', undefined, 'ABA', 'B', 'AB', 'A'],
    ['the latest of one', 1, 'AB', 'B', 'AB', ''],
    ['the latest two, in the order of their expansion', 2, 'CBA', 'AB', 'CBA', ''],
    ['none', 0, 'AA', '', 'AA', ''],
  ])('keeps %s open', (_case, maxExpandedItems, presses, open, expanded, collapsed) => {
    render(accordion({ maxExpandedItems }));
    expect(shown()).toBe('');
    press(presses);
    expect(shown()).toBe(open);
    // Each call holds one key, so joining the calls gives the keys in order.
    expect(onExpanded.mock.calls.join('')).toBe(expanded);
    // Stays empty when the limit closes an item, since only a press on an open one reports a
    // collapse.
    expect(onCollapsed.mock.calls.join('')).toBe(collapsed);
  });

  it('keeps the body mounted but hidden from accessibility while collapsing', () => {
    // Counts hidden bodies as well, unlike `shown`.
    const rendered = () => screen.queryAllByTestId('body', { includeHiddenElements: true }).length;
    render(accordion());
    press('A');
    // Lets the opening finish before the next press starts to collapse it.
    act(() => jest.advanceTimersByTime(200));
    press('A');
    act(() => jest.advanceTimersByTime(100));
    // Halfway, 100 ms after the press, the body is still mounted but no longer found by `shown`.
    expect([shown(), rendered()]).toEqual(['', 1]);
    // After 200 ms in all the animation is over and the body is unmounted.
    act(() => jest.advanceTimersByTime(100));
    expect(rendered()).toBe(0);
  });

  it('does not toggle controlled items itself', () => {
    const items = [entry('A', false), entry('B', true)];
    render(accordion({ items }));
    // A reports an expansion and B a collapse, yet B stays the open one until the items change.
    press('AB');
    expect(shown()).toBe('B');
    expect([onExpanded.mock.calls, onCollapsed.mock.calls]).toEqual([[['A']], [['B']]]);
    screen.rerender(accordion({ items: [entry('A', true), entry('B', false)] }));
    expect(shown()).toBe('A');
  });

  it('renders the icon for each state and the separators, optionally without the last', () => {
    const look = {
      iconCollapsed: <View testID="collapsed" />,
      iconExpanded: <View testID="expanded" />,
      separator: <View testID="separator" />,
    };
    render(accordion(look));
    press('B');
    // Of three items only B is open, so two icons are of the collapsed kind and one of the
    // expanded.
    expect(screen.getAllByTestId('collapsed')).toHaveLength(2);
    expect(screen.getAllByTestId('expanded')).toHaveLength(1);
    expect(screen.getAllByTestId('separator')).toHaveLength(3);
    screen.rerender(accordion({ ...look, isLastSeparatorOmitted: true }));
    expect(screen.getAllByTestId('separator')).toHaveLength(2);
  });
});

describe('ListItem', () => {
  // Matches by component identity, so `Chevron` must be the very one that `ListItem` renders.
  const has = (View: typeof Chevron) => screen.UNSAFE_queryAllByType(View).length === 1;

  // The two booleans tell whether a chevron and a divider are expected. The last case asks for a
  // chevron but gets none, because there is no `onPress`.
  it.each<[string, ListItemProps, boolean, boolean]>([
    ['can be pressed', { onPress: jest.fn() }, true, true],
    ['has no chevron', { hasChevron: false, onPress: jest.fn() }, false, true],
    ['has no onPress', { hasChevron: true, hasDivider: false }, false, false],
  ])('that %s', async (_case, props, hasChevron, hasDivider) => {
    render(
      <ListItem {...props} testID="row">
        <Text>{'Address'}</Text>
      </ListItem>,
    );
    expect([has(Chevron), has(Divider)]).toEqual([hasChevron, hasDivider]);
    expect(screen.getByTestId('row')).toHaveStyle({ minHeight: 56, paddingVertical: 12 });
    await userEvent.press(screen.getByText('Address'));
    // The row without `onPress` must not be announced as a button either.
    if (props.onPress) expect(props.onPress).toHaveBeenCalledTimes(1);
    else expect(screen.queryByRole('button')).toBeNull();
  });

  // The context reports a running screen reader, and an explicit `accessible={false}` must still
  // arrive.
  it('forwards other props to its Touchable', () => {
    render(
      <AccessibilitySettingsContext value={{ isScreenReaderEnabled: true }}>
        <ListItem accessibilityHint="Opens it" accessible={false} onPress={() => {}} />
      </AccessibilitySettingsContext>,
    );
    expect(screen.getByHintText('Opens it').props.accessible).toBe(false);
  });
});

// Finding it by role and name checks that the text itself is the heading.
it('renders ListItemSeparator as a heading', () => {
  render(<ListItemSeparator text="2026" />);
  expect(screen.getByRole('header', { name: '2026' })).toBeTruthy();
});

it('renders ImmutableCounter in its colour, as a button only with onPress', () => {
  const onPress = jest.fn();
  const count = () => screen.getByTestId('Orderline.ImmutableCounterCount');
  render(<ImmutableCounter quantity={3} />);
  expect(count()).toHaveTextContent('3');
  expect(StyleSheet.flatten(count().props.style)).toMatchObject({
    color: Color.Grey3,
    fontSize: 15,
  });
  // Looks for the component itself, since even a disabled one would count as a button.
  expect(screen.UNSAFE_queryByType(Touchable)).toBeNull();
  screen.rerender(<ImmutableCounter color={Color.Green1} onPress={onPress} quantity={3} />);
  expect(StyleSheet.flatten(count().props.style).color).toBe(Color.Green1);
  // The event starts at the text and reaches the handler of the touchable around it.
  fireEvent.press(count());
  expect(onPress).toHaveBeenCalledTimes(1);
});
