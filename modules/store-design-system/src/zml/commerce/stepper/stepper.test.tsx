/*
 * Renders the stepper against the cart repository and steps through its delays and motions with
 * fake timers. The cart is one instance shared by all tests, so it is emptied before each, and the
 * press handlers are mocks that leave it alone. Views are found by test ids with the default
 * prefix, and motions are counted by the animation names in the styles. A table checks the state
 * rules without rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Cart, CartRepository } from 'lumtor-store-core';
import { Profiler } from 'react';
import { View } from 'react-native';
import { StepperContainer, type StepperContainerProps } from '.';
import { determineStepperState } from './determineStepperState';

const cart = CartRepository.getInstance();
const increment = jest.fn();
const decrement = jest.fn();

/**
 * Replaces the whole cart: a product left out of the quantities is no longer in it.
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
  // Inside act, so that the steppers watching the cart are redrawn before the next line.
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
const find = (part: string) => screen.queryByTestId(`ProductTile.${part}`);
/**
 * The number itself rather than text, and undefined while no bar is shown.
 */
const count = () => find('BasketQuantity')?.props.children;
/** Views in the middle of a motion, the leaving ones included. */
const moving = () =>
  screen.UNSAFE_root.findAll(
    ({ props, type }) =>
      typeof type !== 'string' && [props?.style].flat(3).some((s) => s?.animationName),
  ).length;

beforeEach(() => {
  // Comes before any render, so that the timers a stepper starts are fake ones.
  jest.useFakeTimers();
  jest.clearAllMocks();
  fillCart({});
});

it.each([
  [0, false, true, false, 'collapsedRight'],
  [0, false, false, true, 'hidden'],
  [2, false, false, false, 'expanded'],
  [2, true, true, true, 'collapsedLeft'],
  [2, true, true, false, 'hidden'],
  [0, true, true, true, 'hidden'],
] as const)('with %d in the cart, unavailable %s, is in its state', (...given) => {
  const [quantity, isUnavailable, showCollapsed, showRemoveButton, state] = given;
  expect(determineStepperState(quantity, isUnavailable, showCollapsed, showRemoveButton)).toBe(
    state,
  );
});

// Milk is in the cart and skips the delay. Eggs are not, so their plus is still missing at 999
// milliseconds and there at 1000, without a motion because no state came before it.
it('shows at once what the cart holds, and the plus of other products a second later', () => {
  fillCart({ milk: 3 });
  render(
    <>
      {stepper('milk')}
      {stepper('eggs')}
    </>,
  );
  expect(count()).toBe(3);
  expect(find('CollapsedStepper')).toBeNull();
  wait(999);
  expect(find('CollapsedStepper')).toBeNull();
  wait(1);
  expect(find('CollapsedStepper')).not.toBeNull();
  expect(moving()).toBe(0);
});

it('leaves the count to the cart, and tells of each press once', () => {
  fillCart({ milk: 1 });
  render(stepper('milk'));
  fireEvent.press(screen.getByTestId('ProductTile.IncrementQuantityButton'));
  fireEvent.press(screen.getByTestId('ProductTile.DecrementQuantityButton'));
  // The mocks change nothing in the cart, so the count is still 1 after both presses.
  expect([increment.mock.calls.length, decrement.mock.calls.length, count()]).toEqual([1, 1, 1]);
  fillCart({ milk: 2 });
  expect(count()).toBe(2);
});

it('draws nothing but the views of the product whose quantity changed', () => {
  const ids = ['milk', 'eggs', 'bread', 'milk'];
  fillCart({ bread: 1, milk: 1 });
  const drawn: string[] = [];
  const wall = ids.map((id, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: one product stands in two places
    <Profiler id={`${id} ${position}`} key={position} onRender={(name) => drawn.push(name)}>
      {stepper(id)}
    </Profiler>
  ));
  render(<View>{wall}</View>);
  // Lets the eggs appear first, or their late mounting would be missing from what is cleared next.
  wait(1000);
  // Forgets the draws of mounting, so only those caused by the cart's change are compared.
  drawn.length = 0;
  act(() =>
    cart.modifyCart(
      [{ type: 'ADD', sellingUnitId: 'milk', quantity: 1, sellingUnitPrice: 99 }],
      'press',
    ),
  );
  // Milk stands at positions 0 and 3, and both are drawn again; eggs and bread are not.
  expect(drawn).toEqual(['milk 0', 'milk 3']);
});

it('moves from one count to the next, and lets the plus stay when the last unit goes', () => {
  fillCart({ milk: 1 });
  render(stepper('milk'));
  // Kept to compare at the end: the same instance means the plus was never built anew.
  const plus = screen.getByTestId('ProductTile.IncrementQuantityButton');
  expect(moving()).toBe(0);
  fillCart({ milk: 2 });
  // The old number is hidden from accessibility while it leaves, so the query has to include
  // hidden elements.
  expect(screen.getByText('1', { includeHiddenElements: true })).toBeTruthy();
  // Longer than the 200 milliseconds of the count and the 250 of the bar.
  wait(300);
  expect(screen.queryByText('1', { includeHiddenElements: true })).toBeNull();

  fillCart({});
  expect(find('ExpandedStepper')).toBeNull();
  expect(moving()).toBeGreaterThan(0);
  expect(screen.getByTestId('ProductTile.IncrementQuantityButton')).toBe(plus);
  wait(300);
  // The view around the plus first appeared without a motion and keeps that, so nothing moves once
  // the leaving pictures are gone.
  expect(moving()).toBe(0);
});

// The notices compare counts and not products: 4 to 7 tells nothing, 7 to 0 tells of a collapse,
// and 0 to 1 of an expansion.
it('turns to another product without a motion, and still tells that it collapsed', () => {
  fillCart({ eggs: 7, milk: 4 });
  const notices = { onCollapse: jest.fn(), onExpand: jest.fn() };
  render(stepper('milk', notices));
  screen.rerender(stepper('eggs', notices));
  expect([count(), moving()]).toEqual([7, 0]);
  expect(notices.onCollapse).not.toHaveBeenCalled();

  // The container is already showing, so bread's plus comes without the second's wait.
  screen.rerender(stepper('bread', notices));
  expect([find('CollapsedStepper') !== null, moving()]).toEqual([true, 0]);
  expect(notices.onCollapse).toHaveBeenCalledTimes(1);
  fillCart({ bread: 1 });
  expect(notices.onExpand).toHaveBeenCalledTimes(1);
});

it('offers to take away what became unavailable', () => {
  fillCart({ milk: 2 }, ['milk']);
  render(stepper('milk', { showCollapsedRemoveButton: true }));
  expect(find('RemoveCollapsedStepper')).not.toBeNull();
  expect(find('IncrementQuantityButton')).toBeNull();
  fireEvent.press(screen.getByTestId('ProductTile.DecrementQuantityButton'));
  expect(decrement).toHaveBeenCalledTimes(1);
});
