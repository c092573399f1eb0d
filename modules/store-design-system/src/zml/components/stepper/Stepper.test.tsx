/*
 * Tests the stepper through StepperContainer and a real CartRepository: a test fills the cart,
 * renders, then changes the cart or the props and checks what is on screen. Fake timers step
 * through the mount delay and the exit animations. The press callbacks are mocks that leave the
 * cart alone, so a displayed count can only come from the cart.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Cart, CartRepository } from 'lumtor-store-core';
import { Profiler } from 'react';
import { View } from 'react-native';
import { determineStepperState } from './determineStepperState';
import { StepperContainer, type StepperContainerProps } from './StepperContainer';

/**
 * The same instance that the components read, so changing it here updates what is rendered.
 */
const cart = CartRepository.getInstance();
const increment = jest.fn();
const decrement = jest.fn();

/**
 * Replaces the whole cart: a product left out of `quantities` drops to 0, and `fillCart({})`
 * empties it. Ids listed in `unavailable` still need a quantity to be in the cart.
 */
const fillCart = (quantities: Record<string, number>, unavailable: string[] = []) => {
  const status = (id: string) =>
    unavailable.includes(id)
      ? { type: 'UNAVAILABLE', label: '', deeplink: '', reason: '', replacements: [] }
      : { type: 'AVAILABLE' };
  const units = Object.entries(quantities).map(([id, quantity]) => [
    id,
    { quantity, availabilityStatus: status(id) },
  ]);
  const next = { sellingUnits: Object.fromEntries(units), sellingUnitsTotalPrice: 0 } as Cart;
  // `act` flushes the re-renders of the observing steppers before the next assertion.
  act(() => cart.setCart(next, 'press'));
};

const stepper = (sellingUnitId: string, props?: Partial<StepperContainerProps>) => (
  <StepperContainer
    onDecrementPress={decrement}
    onIncrementPress={increment}
    sellingUnitId={sellingUnitId}
    showCollapsed
    {...props}
  />
);

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
/**
 * Throws if several elements match, so a test with two steppers may only look up parts that one of
 * them shows.
 */
const find = (part: string) => screen.queryByTestId(`ProductTile.${part}`);
/**
 * A number rather than a string, because Counter passes the count as its only child. Undefined
 * while no count is shown.
 */
const count = () => find('BasketQuantity')?.props.children;
/** The number of views with an entering or exiting animation. */
const animatingViews = () =>
  screen.UNSAFE_root.findAll(
    ({ props, type }) =>
      typeof type !== 'string' && [props?.style].flat(3).some((s) => s?.animationName),
  ).length;

// Timers must be faked before a test renders, since the container starts its delay on mount. The
// mocks and the cart are shared by all tests, so both are reset here.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  fillCart({});
});

// Columns: quantity, unavailable, showCollapsed, showRemoveButton, expected state. The title
// prints only the first two.
it.each([
  [0, false, true, false, 'collapsedRight'],
  [0, false, false, true, 'hidden'],
  [2, false, false, false, 'expanded'],
  [2, true, true, true, 'collapsedLeft'],
  [2, true, true, false, 'hidden'],
  [0, true, true, true, 'hidden'],
] as const)('determines the state for count %d, unavailable %s', (...given) => {
  const [quantity, isUnavailable, showCollapsed, showRemoveButton, state] = given;
  expect(determineStepperState(quantity, isUnavailable, showCollapsed, showRemoveButton)).toBe(
    state,
  );
});

it('mounts immediately for products in the cart, and after a second for others', () => {
  fillCart({ milk: 3 });
  render(
    <>
      {stepper('milk')}
      {stepper('eggs')}
    </>,
  );
  expect(count()).toBe(3);
  expect(find('CollapsedStepper')).toBeNull();
  // 999 ms and then 1 ms pin the delay to exactly 1000 ms.
  wait(999);
  expect(find('CollapsedStepper')).toBeNull();
  wait(1);
  expect(find('CollapsedStepper')).not.toBeNull();
  expect(animatingViews()).toBe(0);
});

it('calls its press callbacks, and takes the count from the cart only', () => {
  fillCart({ milk: 1 });
  render(stepper('milk'));
  fireEvent.press(screen.getByTestId('ProductTile.IncrementQuantityButton'));
  fireEvent.press(screen.getByTestId('ProductTile.DecrementQuantityButton'));
  // Both presses reach their callbacks, yet the count stays 1 because the mocks don't change the
  // cart.
  expect([increment.mock.calls.length, decrement.mock.calls.length, count()]).toEqual([1, 1, 1]);
  fillCart({ milk: 2 });
  expect(count()).toBe(2);
});

it('re-renders only the steppers of the product whose quantity changed', () => {
  const ids = ['milk', 'eggs', 'bread', 'milk'];
  fillCart({ bread: 1, milk: 1 });
  const rendered: string[] = [];
  const wall = ids.map((id, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: one product appears twice
    <Profiler id={`${id} ${position}`} key={position} onRender={(name) => rendered.push(name)}>
      {stepper(id)}
    </Profiler>
  ));
  render(<View>{wall}</View>);
  // Lets the eggs stepper mount, as it is not in the cart. Clearing `rendered` then leaves only
  // the renders caused by the cart change.
  wait(1000);
  rendered.length = 0;
  act(() =>
    cart.modifyCart(
      [{ type: 'ADD', sellingUnitId: 'milk', quantity: 1, sellingUnitPrice: 99 }],
      'press',
    ),
  );
  // Milk is at positions 0 and 3. Eggs and bread must not render, although they read the same
  // cart.
  expect(rendered).toEqual(['milk 0', 'milk 3']);
});

it('animates count changes, and keeps the plus button mounted on collapse', () => {
  fillCart({ milk: 1 });
  render(stepper('milk'));
  const plus = screen.getByTestId('ProductTile.IncrementQuantityButton');
  expect(animatingViews()).toBe(0);
  fillCart({ milk: 2 });
  expect(screen.getByText('1', { includeHiddenElements: true })).toBeTruthy();
  // Longer than the 200 ms count animation, after which the old number unmounts itself.
  wait(300);
  expect(screen.queryByText('1', { includeHiddenElements: true })).toBeNull();

  fillCart({});
  expect(find('ExpandedStepper')).toBeNull();
  expect(animatingViews()).toBeGreaterThan(0);
  // The same instance as before the collapse, so the button was not remounted and keeps its touch
  // and focus.
  expect(screen.getByTestId('ProductTile.IncrementQuantityButton')).toBe(plus);
  wait(500);
  expect(animatingViews()).toBe(0);
});

it('does not animate when recycled, but still calls onCollapse and onExpand', () => {
  fillCart({ eggs: 7, milk: 4 });
  const callbacks = { onCollapse: jest.fn(), onExpand: jest.fn() };
  render(stepper('milk', callbacks));
  screen.rerender(stepper('eggs', callbacks));
  // Both products are in the cart, so the stepper stays expanded. The new id replaces 4 with 7
  // without a slide.
  expect([count(), animatingViews()]).toEqual([7, 0]);
  expect(callbacks.onCollapse).not.toHaveBeenCalled();

  // Bread is not in the cart, but the container is already shown, so no new delay applies. The
  // count goes from 7 to 0, which counts as a collapse.
  screen.rerender(stepper('bread', callbacks));
  expect([find('CollapsedStepper') !== null, animatingViews()]).toEqual([true, 0]);
  expect(callbacks.onCollapse).toHaveBeenCalledTimes(1);
  fillCart({ bread: 1 });
  expect(callbacks.onExpand).toHaveBeenCalledTimes(1);
});

it('shows only the minus button for an unavailable product', () => {
  fillCart({ milk: 2 }, ['milk']);
  render(stepper('milk', { showCollapsedRemoveButton: true }));
  expect(find('RemoveCollapsedStepper')).not.toBeNull();
  expect(find('IncrementQuantityButton')).toBeNull();
  // The single minus button uses the same test id and callback as the one in the expanded bar.
  fireEvent.press(screen.getByTestId('ProductTile.DecrementQuantityButton'));
  expect(decrement).toHaveBeenCalledTimes(1);
});
