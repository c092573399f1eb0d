/*
 * Checks order lines, the stepper and the deposit accordions through what they render, announce
 * and report to their callbacks. Time is faked, so an animation or delay has to be stepped through
 * with `advance` before its outcome can be expected. The locale is fixed because many queries look
 * for translated texts and formatted prices.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Locale, LocaleManager } from 'lumtor-store-core';
import { AccessibilityInfo, Dimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { DepositAccordion, ReturnedContainerAccordion } from '../deposits';
import { BundleOrderline, Orderline, Stepper, SubstitutionOrderline, snapPoint } from '.';

beforeEach(() => {
  jest.useFakeTimers();
  LocaleManager.getInstance().setLocale(Locale.en_US);
});
afterEach(() => jest.useRealTimers());

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const half = Dimensions.get('window').width / 2;

// The projection is 0.4 s. At -60 the row heads for 60, which is 40 from 100 and 60 from 0, so it
// opens. At -50 both are equally near and the later point, 0, wins. At -120 and -3000 it heads for
// 120 + 1200 = 1320, nearest to 1170. At half the window the first point wins, even when the row
// moves back.
test.each([
  [-60, 0, -100],
  [-50, 0, 0],
  [-120, -3000, -1170],
  [-half, 1000, -1170],
  [-100, 1000, 0],
])('released at %d with velocity %d, a row snaps to %d', (value, velocity, point) => {
  expect(snapPoint(value, velocity, [-1170, -100, 0])).toBe(point);
});

// Nothing removes the row here, so its button can be pressed again while it slides away. The row
// starts expanded because a closed one keeps its button hidden and inert.
test('two presses of the delete button report one deletion', async () => {
  const onRemoveGroup = jest.fn();
  render(
    <Orderline allowSwipe onRemoveGroup={onRemoveGroup} orderLineId="line" swipeIsExpanded />,
    {
      wrapper: GestureHandlerRootView,
    },
  );
  fireEvent.press(screen.getByText('Delete'));
  fireEvent.press(screen.getByText('Delete'));
  await advance(500);
  expect(onRemoveGroup.mock.calls).toEqual([['line']]);
});

describe('Stepper', () => {
  // Opens a collapsed stepper by pressing its count. The second that passes is shorter than the
  // 2.5 s after which it folds again.
  const expand = async (count: number) => {
    const props = { onDecreasePress: jest.fn(), onExpanded: jest.fn(), onIncreasePress: jest.fn() };
    render(<Stepper {...props} count={count} />);
    fireEvent.press(screen.getByText(String(count)));
    await advance(1000);
    return props;
  };

  test('collapses 2.5 s after the last press', async () => {
    const { onExpanded, onIncreasePress } = await expand(2);
    fireEvent.press(screen.getByLabelText('One more'));
    // By then 3.4 s have passed since the opening, so the stepper is still open only if the press
    // restarted the countdown.
    await advance(2400);
    expect(onExpanded.mock.calls).toEqual([[false], [true]]);
    await advance(200);
    expect(onExpanded).toHaveBeenLastCalledWith(false);
    expect(onIncreasePress).toHaveBeenCalledTimes(1);
  });

  test('shows 1 while it folds away at a count of 0, and comes back collapsed', async () => {
    const props = await expand(1);
    screen.rerender(<Stepper {...props} count={0} />);
    expect(screen.getByText('1')).toBeOnTheScreen();
    await advance(500);
    // Nothing is rendered, yet the component stays mounted, so the next count must not bring back
    // the expanded state.
    expect(screen.toJSON()).toBeNull();
    screen.rerender(<Stepper {...props} count={3} />);
    expect(screen.getByText('3')).toBeOnTheScreen();
    expect(props.onExpanded).toHaveBeenLastCalledWith(false);
  });
});

const articles = ['a', 'b', 'c'].map((articleId) => ({
  analyticsContexts: [],
  articleId,
  hasAlternatives: false,
  isPriceNegative: true,
  isQuantityMutable: false,
  isUnavailable: false,
  orderLineId: 'line',
  price: 250,
  quantity: 1,
  subtitle: '',
  title: articleId,
}));

// The patterns run quantity, title and price together: `1c250.` is one c for 250 cents. For a
// substitute, `\D+` allows a subtitle but no digits, hence no price.
test.each([
  ['a bundle on its last row', BundleOrderline, [/^1a$/, /^1b$/, /^1c250\.$/]],
  ['a substitution on its first row', SubstitutionOrderline, [/^1a-250\.$/, /^1b\D+$/, /^1c\D+$/]],
])('the price of %s', (_name, Rows, texts) => {
  render(<Rows id="line" orderLineViewModels={articles} />);
  const rows = screen.getAllByTestId('Orderline');
  for (const [index, text] of texts.entries()) expect(rows[index]).toHaveTextContent(text);
});

// In both cases the single action, named `decrement`, deletes the whole line instead of lowering
// the quantity of 2.
test.each([
  ['deletes a bundle whose quantities are fixed', false],
  ['deletes a bundle in a list without quantity callbacks', true],
])('a screen reader %s', (_case, isQuantityMutable) => {
  const onRemoveGroup = jest.fn();
  const rows = articles.map((article) => ({ ...article, isQuantityMutable, quantity: 2 }));
  render(<BundleOrderline id="line" onRemoveGroup={onRemoveGroup} orderLineViewModels={rows} />);
  // The bundle has one price, on its last row.
  expect(screen.getByLabelText(/^2 times.*€/)).toHaveProp(
    'accessibilityLabel',
    expect.stringMatching(/^2 times c/),
  );
  const row = screen.getByLabelText(/^2 times b/);
  expect(row).toHaveProp('accessibilityActions', [{ label: 'Delete', name: 'decrement' }]);
  fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } });
  expect(onRemoveGroup.mock.calls).toEqual([['line']]);
});

test('a row announces the quantity that a screen reader has changed, and no other', () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  announce.mockClear();
  const row = (quantity: number) => (
    <Orderline accessibilityLabel={`${quantity} times Milk`} counterQuantity={quantity} />
  );
  render(row(1));
  // No accessibility action came before this change, so it has to stay silent.
  screen.rerender(row(2));
  expect(announce).not.toHaveBeenCalled();
  fireEvent(screen.getByLabelText('2 times Milk'), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  });
  screen.rerender(row(3));
  expect(announce.mock.calls.map(([message]) => message)).toEqual(['3 times Milk']);
});

test('deposits are summed per kind, and the total gives way to them', async () => {
  // DEFAULT adds up to 75 + 25 = 100 and CRATE to 150, together 250. BAG has a count of 0 and gets
  // no row.
  const deposits = [
    { type: 'CRATE', value: 150, count: 1 },
    { type: 'DEFAULT', value: 25, count: 3 },
    { type: 'DEFAULT', value: 25, count: 1 },
    { type: 'BAG', value: 25, count: 0 },
  ];
  render(<DepositAccordion deposits={deposits} />);
  fireEvent.press(screen.getByLabelText('Deposit, 2 € 50'));
  await advance(500);
  const labels = screen.getAllByLabelText(/^[A-Z]/).map(({ props }) => props.accessibilityLabel);
  expect(labels).toEqual(['Deposit', 'Bottles and crates, 1 €', 'Other deposits, 1 € 50']);
});

test('returned containers may share a name', async () => {
  // React reports duplicate keys through `console.error`, so using the name as key would show up
  // here.
  const consoleError = jest.spyOn(console, 'error');
  const bottle = { localizedName: 'Bottle', price: 100 };
  render(<ReturnedContainerAccordion returnedContainers={[bottle, bottle]} />);
  fireEvent.press(screen.getByLabelText(/, 2 €$/));
  await advance(500);
  expect(screen.getAllByLabelText('Bottle, 1 €')).toHaveLength(2);
  expect(consoleError).not.toHaveBeenCalled();
});
