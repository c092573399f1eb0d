import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  type Cart,
  CartRepository,
  type ZMLAction,
  type ZMLComponentModel,
} from 'lumtor-store-core';
import { AccessibilityInfo } from 'react-native';
import { AccessibilitySettingsContext } from '../../accessibility';
import { ZMLComponent } from '../renderer';

const onAction = jest.fn();
const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
const announced = () => announce.mock.calls.map(([message]) => message);

const remove: ZMLAction = { actionType: 'RELOAD' };
const accessibility = (accessibilityLabel: string) => ({
  accessibilityActions: [{ name: 'decrement', onAction: remove }],
  accessibilityHint: 'Opens the product',
  accessibilityLabel,
  accessible: true,
});
const tile: ZMLComponentModel = {
  type: 'ACCESSIBILITY_CONTAINER',
  availableAccessibility: accessibility('Milk, 1 litre'),
  contentType: 'SELLING_UNIT',
  sellingUnitId: 'milk',
  unavailableAccessibility: accessibility('Milk'),
};

const element = (component: ZMLComponentModel, isScreenReaderEnabled = true) => (
  <AccessibilitySettingsContext value={{ isScreenReaderEnabled }}>
    <ZMLComponent component={component} onAction={onAction} />
  </AccessibilitySettingsContext>
);
const show = (...args: Parameters<typeof element>) => render(element(...args));

const setQuantity = (quantity: number, isSoldOut = false) => {
  const availabilityStatus: Cart['sellingUnits'][string]['availabilityStatus'] = isSoldOut
    ? {
        type: 'UNAVAILABLE',
        deeplink: 'alternatives/milk',
        label: 'Back tomorrow',
        reason: 'OUT_OF_STOCK',
        replacements: [],
      }
    : { type: 'AVAILABLE' };
  const sellingUnits = { milk: { availabilityStatus, quantity } };
  act(() => CartRepository.getInstance().setCart({ sellingUnits, sellingUnitsTotalPrice: 0 }));
};
const perform = (label: string, actionName: string) =>
  fireEvent(screen.getByLabelText(label), 'accessibilityAction', { nativeEvent: { actionName } });

jest.useFakeTimers();

beforeEach(() => {
  jest.runAllTimers();
  setQuantity(0);
  onAction.mockReset();
  announce.mockClear();
});

it('labels the product and announces quantity changes', () => {
  show(tile);
  perform('Milk, 1 litre', 'decrement');
  expect(onAction).not.toHaveBeenCalled();
  setQuantity(2);
  perform('Milk, 1 litre, 2 in shopping basket', 'decrement');
  expect(onAction).toHaveBeenCalledWith(remove);
  setQuantity(0);
  expect(announced()).toEqual(['2 in shopping basket', '0 in shopping basket']);
});

it('announces nothing when it is recycled for another product', () => {
  setQuantity(2);
  show(tile);
  expect(announced()).toEqual(['2 in shopping basket']);
  screen.rerender(element({ ...tile, sellingUnitId: 'bread' }));
  expect(announced()).toHaveLength(1);
});

it('opens the alternatives of an unavailable product', () => {
  setQuantity(1, true);
  show(tile);
  const overlay = screen.getByLabelText('Milk, Back tomorrow, 1 in shopping basket');
  expect(overlay.props.accessibilityActions).toEqual([
    { label: 'Pick an alternative', name: 'activate' },
    { name: 'decrement' },
  ]);
  // A double tap on Android and on iOS.
  fireEvent(overlay, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  fireEvent(overlay, 'accessibilityTap');
  const openAlternatives = { actionType: 'OPEN', target: 'alternatives/milk' };
  expect(onAction.mock.calls).toEqual([[openAlternatives], [openAlternatives]]);
  expect(announced()).toEqual(['Milk, Back tomorrow, 1 in shopping basket, Opens the product']);
});

describe('the other parts of a tile', () => {
  const stepper: ZMLComponentModel = {
    type: 'STEPPER',
    sellingUnitId: 'milk',
    showCollapsed: true,
  };
  const withActions = (...names: string[]): ZMLComponentModel => {
    const actions = names.map((name) => ({ name, onAction: remove }));
    const model = { ...accessibility('Milk'), accessibilityActions: actions };
    return {
      type: 'STACK',
      axis: 'VERTICAL',
      children: [
        stepper,
        { ...tile, availableAccessibility: model, unavailableAccessibility: model },
      ],
    };
  };
  const minus = () => screen.queryByTestId('ProductTile.DecrementQuantityButton');

  it.each([
    [
      'hidden where the container offers their actions',
      ['activate', 'increment', 'decrement'],
      true,
    ],
    ['reachable where it does not', ['activate'], false],
  ])('are %s', (_case, actions, isHidden) => {
    setQuantity(1);
    show(withActions(...actions));
    expect(minus() === null).toBe(isHidden);
    screen.rerender(element(withActions(...actions), false));
    expect(minus()).not.toBeNull();
  });
});

describe('a press on a stepper', () => {
  const stepper: ZMLComponentModel = {
    type: 'STEPPER',
    onIncrementPress: remove,
    sellingUnitId: 'milk',
  };
  const pressPlus = () => fireEvent.press(screen.getByRole('button', { name: 'One more' }));

  beforeEach(() => {
    setQuantity(1);
    onAction.mockImplementation(() => setQuantity(2));
  });

  it('is announced once, although tiles of the product are mounted', () => {
    show({ type: 'STACK', axis: 'VERTICAL', children: [stepper, tile, tile] });
    announce.mockClear();
    pressPlus();
    expect(announced()).toEqual(['2 in shopping basket']);
  });

  it('is announced like a press on a button that adds the product', () => {
    const add = { quantity: 1, sellingUnitId: 'milk', sellingUnitPrice: 119, type: 'ADD' } as const;
    const onPress: ZMLAction = { actionType: 'MODIFY_CART', operationId: 'add', operations: [add] };
    show({ type: 'FILLED_BUTTON', markdown: 'Add', onPress });
    fireEvent.press(screen.getByText('Add'));
    expect(announced()).toEqual(['2 in shopping basket']);
  });

  it('is announced again after the server has refused it', () => {
    show(stepper);
    pressPlus();
    act(() => jest.runAllTimers());
    setQuantity(1);
    pressPlus();
    expect(announced()).toEqual(['2 in shopping basket', '2 in shopping basket']);
  });
});

it('renders only for selling units, and only with a screen reader', () => {
  show(tile, false);
  expect(screen.toJSON()).toBeNull();
  show({ ...tile, contentType: 'RECIPE' });
  expect(screen.toJSON()).toBeNull();
});
