/*
 * Mounts the overlay as a root and drives it from outside: carts enter through the cart
 * repository, flights through the fly-to-basket provider, and deeplinks come out at the scripted
 * host. In between, a cart passes through the real store and its epics before the card renders.
 * That store is one module-level instance shared by the tests, so the cloud is emptied before each
 * test and pending timers run out after it. Faked time lets the tests stop in the middle of a
 * slide or a flight.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AnalyticsHelper } from 'lumtor-store-app-kit';
import { FlyToBasketProvider } from 'lumtor-store-basket';
import { LegacyCartRepositoryImpl, LocaleManager } from 'lumtor-store-core';
import { DimmingTouchable, RootView, ToastProvider } from 'lumtor-store-design-system';
import { mountRoot, scriptHost } from 'lumtor-store-testing';
import { AppState } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { getAnimatedStyle, setUpTests } from 'react-native-reanimated';
import '.';
import { bundleCloudSlice } from './bundleCloud/bundleCloudSlice';
import { overlayStore } from './store';

setUpTests();
const host = scriptHost('persistedfullscreenoverlayapi');
/**
 * Makes a query also match views that are hidden from accessibility, which it would skip by
 * default.
 */
const hidden = { includeHiddenElements: true };

/**
 * The default replaces only undefined, so `mount(null)` really passes null as the flags.
 */
const mount = (featureFlags: unknown = [{ name: 'BUNDLE_CLOUD' }]) =>
  mountRoot('VezoveZezudPersistedFullScreenOverlayMiniApp', { featureFlags });

/**
 * The async variant lets promise callbacks run between timers, and `act` applies the React updates
 * that they cause.
 */
const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * Sends a cart with one product of three, so the promotion is incomplete and the card does not
 * dismiss itself. Fields in `progress` override these defaults, even with null or another type.
 * The cart travels as JSON text.
 */
const confirm = (progress: object = {}) => {
  const button = { text: 'View', deeplink: 'offer' };
  const promoProgress = { promotionId: 1, label: '2 + 1', total: 3, productIds: ['a'], button };
  const cart = { updateType: 'BACKEND_UPDATE', promoProgress: { ...promoProgress, ...progress } };
  act(() => LegacyCartRepositoryImpl.getInstance().setCart(JSON.stringify(cart)));
};

const flight = {
  fromPosition: { x: 10, y: 20 },
  toPosition: { x: 200, y: 700 },
  imageDimensions: { width: 100, height: 80 },
  imageId: 'milk',
  imageDerivativeType: 'normal',
  imageExtension: 'png',
};
const flights = () => screen.queryAllByTestId('FlyToBasket.Article', hidden);
const cloud = () => screen.queryByTestId('BundleCloud');

/** A tap at one point of the screen, wherever the view is. */
const tap = (view: ReturnType<typeof screen.getByText>, timestamp: number) => {
  // The position is the same for each tap, so two taps differ only in their view and `timestamp`.
  const event = { currentTarget: view, nativeEvent: { pageX: 300, pageY: 80, timestamp } };
  fireEvent(view, 'touchStart', event);
  fireEvent.press(view, event);
  fireEvent(view, 'touchEnd', event);
};

beforeEach(() => {
  jest.useFakeTimers();
  LocaleManager.getInstance().setLocale('en');
  overlayStore.dispatch(bundleCloudSlice.actions.cleanupBundleCloud());
});
afterEach(async () => {
  // Longer than the four seconds after which a complete promotion is dismissed, so that timer runs
  // out while time is still faked.
  await advance(5000);
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('the promotion cloud', () => {
  it('shows a cart from before the mount, but only with its feature flag', () => {
    confirm();
    const root = mount(null);
    expect(cloud()).not.toBeOnTheScreen();
    // The cart was confirmed before the flag arrived, so the card can only come from state kept in
    // the store.
    root.setLaunchProperties({ featureFlags: [{ name: 'BUNDLE_CLOUD' }] });
    expect(screen.getByTestId('BundleCloud.PromoLabel')).toHaveTextContent('2 + 1');
  });

  it('opens its link once per cart', async () => {
    const track = jest.spyOn(AnalyticsHelper.getInstance(), 'trackGenericAction').mockReturnValue();
    mount();
    confirm();
    fireEvent.press(screen.getByText('View'));
    fireEvent.press(screen.getByText('2 + 1'));
    // The same content again still counts as a new cart, because parsing it creates a new data
    // object. The second of the three presses therefore does nothing, and the third opens the link
    // once more.
    confirm();
    fireEvent.press(screen.getByText('2 + 1'));
    await advance(50);
    expect(host.received('openDeeplink')).toEqual(['offer', 'offer']);
    expect(track.mock.calls).toEqual([
      ['tap', 'button'],
      ['tap', 'button'],
    ]);
  });

  // Savings are in cents: 150 shows two decimals, 100 shows none, and 99 stays below one euro and
  // is shown as cents. Four products of three also count as complete.
  it.each([
    [3, 150, /You saved €\s1\.50!/],
    [3, 100, /You saved €\s1!/],
    [4, 99, /You saved 99 cents!/],
  ])('replaces the button by the savings at %i of 3 products', (count, completedSavings, text) => {
    mount();
    confirm();
    expect(screen.queryByText(/You saved/)).not.toBeOnTheScreen();
    confirm({ productIds: Array(count).fill('a'), completedSavings });
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.queryByText('View')).not.toBeOnTheScreen();
  });

  it('slides out when closed, unless a new promotion interrupts the slide', async () => {
    mount();
    confirm();
    await advance(400);
    fireEvent.press(screen.getByRole('button', { name: 'Close' }));
    // Stops in the middle of the slide. The new cart makes the card visible again, and the end of
    // the interrupted slide must not clear it.
    await advance(150);
    confirm({ label: 'Next' });
    await advance(1000);
    expect(screen.getByText('Next')).toBeOnTheScreen();

    fireEvent.press(screen.getByRole('button', { name: 'Close' }));
    // The slide is still running after 250 ms and is over by 400 ms, when the card leaves the
    // tree.
    await advance(250);
    expect(cloud()).toBeOnTheScreen();
    await advance(150);
    expect(cloud()).not.toBeOnTheScreen();
  });

  it('can be pressed after a tap on another root, and a double tap on "Close" only closes it', async () => {
    render(
      <RootView>
        <DimmingTouchable onPress={() => {}} testID="plus" />
      </RootView>,
    );
    tap(screen.getByTestId('plus'), 0);
    mount();
    confirm();
    await advance(400);
    tap(screen.getByRole('button', { name: 'Close' }), 1000);
    // The card keeps its data while it slides out, so its label can still be pressed and would
    // open the link. This tap comes 200 ms after the one on "Close" and must be ignored, whereas
    // "Close" itself, 1000 ms after the tap on the other root, must work.
    tap(screen.getByText('2 + 1'), 1200);
    await advance(400);
    expect(cloud()).not.toBeOnTheScreen();
    expect(host.received('openDeeplink')).toEqual([]);
  });

  // A drag dismisses the card from 50 upwards, and only if the gesture ends normally. A cancelled
  // drag of 80 and a downward drag both let it return.
  it.each([
    [-49, State.END, true],
    [-50, State.END, false],
    [-80, State.CANCELLED, true],
    [100, State.END, true],
  ])('after a drag of %i that ends in state %i, it stays: %s', async (dy, state, stays) => {
    mount();
    confirm();
    await advance(400);
    fireGestureHandler(getByGestureTestId('BundleCloud.Pan'), [
      { state: State.BEGAN, absoluteY: 100 },
      { state: State.ACTIVE, absoluteY: 100 + dy / 2 },
      { state: State.ACTIVE, absoluteY: 100 + dy },
      { state, absoluteY: 100 + dy },
    ]);
    await advance(50);
    await advance(3000);
    const card = cloud();
    // A dismissed card is gone, which gives null. One that stays must also have slid back to
    // exactly 0.
    expect(card && getAnimatedStyle(card).transform).toEqual(stays ? [{ translateY: 0 }] : null);
  });

  it('is cleared when the app goes to the background', () => {
    const listen = jest.mocked(AppState.addEventListener);
    mount();
    confirm();
    // Calls the handler registered last, which has to be the one from this mount. The card
    // disappears without a slide, as no time is advanced.
    act(() => listen.mock.lastCall?.[1]('background'));
    expect(cloud()).not.toBeOnTheScreen();
  });
});

describe('flights', () => {
  const onTile = { opacity: 1, transform: [{ translateY: 0 }, { translateX: 0 }, { scale: 1 }] };
  // The offsets take half the image off the distance: 200 - 10 - 50 = 140 and 700 - 20 - 40 = 640.
  // An image whose corner starts at `fromPosition` thus ends with its centre on `toPosition`.
  const inBasket = {
    opacity: 0.5,
    transform: [{ translateY: 640 }, { translateX: 140 }, { scale: expect.closeTo(0.2) }],
  };

  it('fly into the basket and out of it, for 450 ms each', async () => {
    mount();
    act(() => {
      FlyToBasketProvider.getInstance().addArticle(flight);
      FlyToBasketProvider.getInstance().removeArticle(flight);
    });
    const styles = () => flights().map((view) => getAnimatedStyle(view));
    expect(styles()).toMatchObject([onTile, inBasket]);
    await advance(440);
    // After 440 of the 450 ms the two flights have nearly swapped their opacities. A precision of
    // one digit accepts a difference below 0.05.
    expect(styles()).toMatchObject([
      { opacity: expect.closeTo(0.5, 1) },
      { opacity: expect.closeTo(1, 1) },
    ]);
    await advance(10);
    expect(flights()).toHaveLength(0);
  });

  it('and the next cloud survive a malformed promotion', () => {
    const reported = jest.spyOn(console, 'error').mockImplementation(() => {});
    const toast = jest.spyOn(ToastProvider.getInstance(), 'show').mockImplementation(() => {});
    mount();
    // `productIds` must be an array, so converting this cart throws inside the epic. The error is
    // reported once and shown once, and the checks below prove that the same store still handles
    // flights and carts.
    confirm({ productIds: null });
    expect(cloud()).not.toBeOnTheScreen();
    expect(reported).toHaveBeenCalledTimes(1);
    expect(toast).toHaveBeenCalledTimes(1);

    act(() => FlyToBasketProvider.getInstance().addArticle(flight));
    confirm();
    expect(flights()).toHaveLength(1);
    expect(cloud()).toBeOnTheScreen();
  });
});
