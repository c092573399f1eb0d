/*
 * Drives the container through the `CartRepository` singleton: `fillCart` swaps the cart, the
 * mounted observer renders again, and the tests look at the text, pictures and callbacks that
 * result. The cart is not reset between tests, so each one fills it before rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Cart, CartRepository, Locale, LocaleManager } from 'lumtor-store-core';
import { Image } from '../../../image';
import { ZMLContext } from '../../ZMLContext';
import {
  UnavailabilityContainer,
  type UnavailabilityContainerProps,
} from './UnavailabilityContainer';

const onAction = jest.fn();
const onUnavailabilityChange = jest.fn();

/**
 * Builds a new object per call, equal in structure for equal arguments. The deeplink contains the
 * label, so an assertion on the target also proves which product was chosen.
 */
const unavailable = (label: string, replacements = 0) => ({
  type: 'UNAVAILABLE',
  label,
  deeplink: `app://alternatives/${label}`,
  reason: 'OUT_OF_STOCK',
  replacements: Array.from({ length: replacements }, (_, index) => ({
    sellingUnitId: `s${index}`,
    imageId: `i${index}`,
  })),
});

/**
 * Replaces the whole cart, so a product left out loses its status. `act` flushes the resulting
 * render before the next assertion.
 */
const fillCart = (statuses: Record<string, object>) => {
  const units = Object.entries(statuses).map(([id, availabilityStatus]) => [
    id,
    { quantity: 0, availabilityStatus },
  ]);
  const cart = { sellingUnits: Object.fromEntries(units), sellingUnitsTotalPrice: 0 } as Cart;
  act(() => CartRepository.getInstance().setCart(cart));
};

const container = (props: Partial<UnavailabilityContainerProps>) => (
  <ZMLContext value={{ UNAVAILABILITY: { onUnavailabilityChange } }}>
    <UnavailabilityContainer
      color="#eeeeee"
      onAction={onAction}
      presentationStyle="SELLING_UNIT_REGULAR_TILE"
      {...props}
    />
  </ZMLContext>
);

// On phones the overlay is hidden from accessibility.
const hidden = { includeHiddenElements: true };
const find = (text: string) => screen.queryByText(text, hidden);
/**
 * Counts only images with a `uri`, which leaves out any drawn from another kind of source.
 */
const pictures = () =>
  screen.UNSAFE_queryAllByType(Image).filter(({ props }) => props.imageConfiguration.source.uri);

beforeEach(() => {
  // Several tests assert exact call counts, which calls left from an earlier test would break.
  jest.clearAllMocks();
  LocaleManager.getInstance().setLocale(Locale.en_US);
});

it.each([
  [0, 0],
  [1, 1],
  [5, 3],
])('shows the label on a tile and, of %d replacements, %d', (replacements, shown) => {
  fillCart({ milk: unavailable('Sold out', replacements) });
  // An unknown style must fall through to the regular tile.
  render(container({ presentationStyle: 'OF_A_NEWER_SERVER', sellingUnitId: 'milk' }));
  expect(find('Sold out')).not.toBeNull();
  expect(pictures()).toHaveLength(shown);
  expect(find('Pick an alternative') !== null).toBe(shown > 0);
});

it('shows the last unavailable product on a detail page, with its alternatives', () => {
  fillCart({
    a: unavailable('First', 1),
    b: unavailable('Second', 1),
    c: { type: 'AVAILABLE' },
  });
  const props = { presentationStyle: 'SELLING_UNIT_DETAIL_PAGE' };
  // The available product comes last in the list, yet "Second" is expected: last means last among
  // the unavailable ones.
  render(container({ ...props, sellingUnitIds: ['a', 'b', 'c'] }));
  expect(find('Second')).not.toBeNull();
  fireEvent.press(screen.getByTestId('PDP.Unavailability.AlternativesButton'));
  expect(onAction.mock.calls).toEqual([
    [{ actionType: 'OPEN', target: 'app://alternatives/Second' }],
  ]);
  // The same mounted page now finds one unavailable product without replacements, so the notice
  // stays and its button goes.
  fillCart({ a: unavailable('Alone') });
  expect(find('Alone')).not.toBeNull();
  expect(screen.queryByTestId('PDP.Unavailability.AlternativesButton')).toBeNull();
});

it('opens the alternatives from the link and from the panel of a tile', () => {
  fillCart({ milk: unavailable('Gone', 1) });
  render(container({ sellingUnitId: 'milk' }));
  for (const text of ['More info', 'Pick an alternative']) {
    fireEvent.press(screen.getByText(text, hidden));
    expect(onAction).toHaveBeenLastCalledWith({
      actionType: 'OPEN',
      target: 'app://alternatives/Gone',
    });
  }
  expect(onAction).toHaveBeenCalledTimes(2);
});

it('renders no text on a wide tile', () => {
  fillCart({ milk: unavailable('Gone', 1) });
  render(container({ presentationStyle: 'SELLING_UNIT_WIDE_TILE', sellingUnitId: 'milk' }));
  // Proves that something was rendered; otherwise the check for missing text would also pass on an
  // empty result.
  expect(screen.root).toBeTruthy();
  expect(screen.queryAllByText(/./, hidden)).toEqual([]);
});

it('calls onUnavailabilityChange for a changed status, but not on mount or recycling', () => {
  fillCart({ milk: unavailable('Gone') });
  render(container({ sellingUnitId: 'milk' }));
  // A new but equal status is no change, and neither is the product leaving the cart on the next
  // line.
  fillCart({ milk: unavailable('Gone') });
  fillCart({});
  expect(onUnavailabilityChange).not.toHaveBeenCalled();
  expect(find('Gone')).toBeNull();

  // Milk goes from no status to "Back soon", which is reported once. Eggs changes too but is not
  // shown by this container.
  fillCart({ eggs: unavailable('Broken'), milk: unavailable('Back soon') });
  expect(onUnavailabilityChange.mock.calls).toEqual([[unavailable('Back soon')]]);
  screen.rerender(container({ sellingUnitId: 'eggs' }));
  expect(find('Broken')).not.toBeNull();
  // With tracking disabled the new label still appears, while the call count stays at one.
  screen.rerender(container({ disableTrackingAnalytics: true, sellingUnitId: 'eggs' }));
  fillCart({ eggs: unavailable('Late') });
  expect(find('Late')).not.toBeNull();
  expect(onUnavailabilityChange).toHaveBeenCalledTimes(1);
});
