/*
 * Runs the whole basket mini app against a test service and two scripted hosts. Carts enter
 * through the cart repository, as JSON, and host events through `basketHost.emit`. The tests then
 * check what came out: messages the hosts received, page requests and tracked events at the
 * service, and screen reader announcements. Most start with `open`, which returns once the first
 * footer request has been made, so later request counts start from 1.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { SchemaUrl } from 'lumtor-store-app-kit';
import { type LegacyCart, LegacyCartRepositoryImpl } from 'lumtor-store-core';
import {
  mountRoot,
  reportedEvents,
  scriptHost,
  setUpTestService,
  waitForNextAnnouncement,
} from 'lumtor-store-testing';
import { AccessibilityInfo } from 'react-native';
import '.';
import { article, line, selectedSlot, unavailable } from './testing/carts';

const service = setUpTestService({ signedInAs: 'noor@example.com' });
const basketHost = scriptHost('basketapi');
const shoppingHost = scriptHost('shoppingapi');

const viewId = 'basket';
/**
 * Amounts are in cents: 1250 reads as "12 € 50", the deposit is 2 × 25 = 50 cents, and the fee of
 * 199 reads as "1 € 99".
 */
const baseCart: LegacyCart = {
  checkoutTotalPrice: 1250,
  totalSavings: 100,
  depositBreakdown: [{ type: 'BAG', value: 25, count: 2 }],
  fees: [{ name: '**Evening**', amount: 199, deeplink: 'fees' }],
  items: [
    line('l1', [article('milk', 2)]),
    line('l2', [article('tea')]),
    line('l3', [article('leek', 1, unavailable)]),
  ],
};

/**
 * The override replaces whole top-level fields of `baseCart` and does not carry over to the next
 * call: a plain `sendCart()` brings the total back to 1250 and drops a slot selected earlier.
 */
const sendCart = (cart: LegacyCart = {}) =>
  act(async () =>
    LegacyCartRepositoryImpl.getInstance().setCart(JSON.stringify({ ...baseCart, ...cart })),
  );

const footerRequests = () =>
  service.received().filter(({ path }) => path.startsWith('pages/basket-footer-section-root'));

/** The cart comes first: the store must follow the host with no root mounted. */
const open = async (flags: string[] = []) => {
  // Waiting for the row and for the footer request keeps start-up work from mixing with what a
  // test triggers afterwards.
  await sendCart();
  const featureFlags = flags.map((name) => ({ name }));
  const root = mountRoot('VezoveZezudBasketMiniApp', { featureFlags, viewId });
  await screen.findByText('milk');
  await waitFor(() => expect(footerRequests()).toHaveLength(1));
  return root;
};

test('screen reader actions stand in for the stepper and the swipe', async () => {
  await open();
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  const perform = (label: string, actionName: string) =>
    fireEvent(screen.getByLabelText(label), 'accessibilityAction', { nativeEvent: { actionName } });
  perform('2 times milk, 1 €', 'increment');
  // The label still says 2 after the increment, since no new cart has arrived to change the
  // quantity.
  perform('2 times milk, 1 €', 'decrement');
  // Tea has a quantity of 1, so this decrement would reach 0. It removes the whole line `l2`
  // instead of one article, and is the one press here that is announced.
  perform('1 times tea, 1 €', 'decrement');
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['0 in shopping basket']);

  const change = { viewId, sellingUnitId: 'milk', count: 1, orderlineId: 'l1' };
  await waitFor(() =>
    expect(shoppingHost.received('removeGroup')).toEqual([{ viewId, orderLineId: 'l2' }]),
  );
  expect(shoppingHost.received('addArticle')).toEqual([change]);
  expect(shoppingHost.received('removeArticle')).toEqual([change]);
  expect(
    screen.getByLabelText('Total 12 € 50, Deposit 50 cents, Evening 1 € 99, Discount 1 €'),
  ).toBeOnTheScreen();
});

test.each([
  [[], 'showAlternatives', { viewId, articleId: 'leek' }],
  [['ZPP_TILE'], 'openDeeplink', { viewId, target: 'alternatives/link', method: 'NAVIGATE' }],
])('with the flags %j, the alternatives button sends %s', async (flags, event, payload) => {
  await open(flags);
  fireEvent.press(screen.getByText(/alternative/i));
  await waitFor(() => expect(shoppingHost.received(event)).toEqual([payload]));
});

test('the button asks for a slot first, and then for the checkout', async () => {
  await open();
  fireEvent.press(screen.getByText('Pick delivery time'));
  await sendCart(selectedSlot());
  // Checked before the second press, to show that the first one, made without a slot, did not
  // start a checkout.
  expect(basketHost.received('startCheckout')).toHaveLength(0);
  fireEvent.press(screen.getByText('Go to checkout'));
  await waitFor(() => expect(basketHost.received('startCheckout')).toHaveLength(1));
  expect(basketHost.received('openSlotSelector')).toHaveLength(1);
});

test('the minimum order message is tracked, and shows until the next cart', async () => {
  await open();
  await basketHost.emit('onMinimumOrderValueError', 'Order at least €35');
  expect(await screen.findByText('Order at least €35')).toBeOnTheScreen();
  // A long message must not cover the end of the list.
  const layout = { nativeEvent: { layout: { height: 100 } } };
  fireEvent(screen.getByTestId('Basket.MinimumOrderValueError'), 'layout', layout);
  // The button's area of 64 plus the measured message height of 100, which is above the minimum of
  // 76. The footer is present, so no margin is added.
  expect(screen.getByTestId('Basket.List')).toHaveProp(
    'contentContainerStyle',
    expect.objectContaining({ paddingBottom: 64 + 100 }),
  );
  await waitFor(() => {
    const contexts = reportedEvents(service).flatMap((event) => event.contexts);
    // The cart holds no minimum, while the tracked 3500 matches the €35 of the message in cents.
    // The total of 1250 is below it.
    expect(contexts.find(({ schema }) => schema === SchemaUrl.Basket)?.data).toMatchObject({
      basket_value: 1250,
      is_mov_reached: false,
      mov_value: 3500,
    });
  });
  await sendCart();
  expect(screen.queryByText('Order at least €35')).not.toBeOnTheScreen();
});

test('a screen reader hears at each press that the minimum order is not reached', async () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  await open();
  // With a slot selected, the button starts the checkout instead of opening the slot selector, and
  // that path repeats the message.
  await sendCart(selectedSlot());
  await basketHost.emit('onMinimumOrderValueError', 'Order at least **€35**');
  await screen.findByTestId('Basket.MinimumOrderValueError');
  // Lets the announcement made when the message appeared go by, so that after `mockClear` the mock
  // holds just the one from the press.
  await waitForNextAnnouncement();
  announce.mockClear();
  fireEvent.press(screen.getByText('Go to checkout'));
  // The `**` marks are gone because the screen turns the markup into plain text before announcing
  // it.
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['Order at least €35']);
});

test('the footer page follows the total, and closes while this basket is out of sight', async () => {
  await open();
  await sendCart({ checkoutTotalPrice: 1350 });
  await waitFor(() => expect(footerRequests()).toHaveLength(2));
  // The event carries a view id, and another basket's id must leave this footer alone.
  await basketHost.emit('onBasketDisappear', 'another');
  expect(screen.getByTestId('Basket.Footer')).toBeOnTheScreen();
  await basketHost.emit('onBasketDisappear', viewId);
  expect(screen.queryByTestId('Basket.Footer')).not.toBeOnTheScreen();
  await basketHost.emit('onBasketAppear', viewId);
  await waitFor(() => expect(footerRequests()).toHaveLength(3));
});

test('the footer page is there at once when this basket comes back, whatever failed meanwhile', async () => {
  const root = await open();
  const pageBody = 'LumtorPageFullScreen.BodyContainer';
  await screen.findByTestId(pageBody);
  // The request for the new total fails after 100 ms. The wait of 200 ms below makes that happen
  // while the basket is out of sight.
  service.misbehave({ method: 'GET', path: 'pages/*', delay: 100, outcome: 'error' });
  await sendCart({ checkoutTotalPrice: 1350 });
  await waitFor(() => expect(footerRequests()).toHaveLength(2));
  await basketHost.emit('onBasketDisappear', viewId);
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  await basketHost.emit('onBasketAppear', viewId);
  // `getBy` does not wait, so the page must be there in the same render, from what was loaded
  // before the failure.
  expect(screen.getByTestId(pageBody)).toBeOnTheScreen();

  root.unmount();
  // With a service that does not answer, a page body after the new mount could only be left over
  // from the previous root, whose unmount must have removed it.
  service.misbehave({ method: 'GET', path: 'pages/*', outcome: 'silence' });
  mountRoot('VezoveZezudBasketMiniApp', { viewId });
  await screen.findByText('milk');
  expect(screen.queryByTestId(pageBody)).not.toBeOnTheScreen();
});

test('a row is tracked as seen once, and again after the basket changed', async () => {
  await open();
  const see = (index: number) => {
    const list = screen.getByTestId('Basket.List');
    // The item comes from the list's current data, so after a new cart the event carries the new
    // row object, as the real list would.
    const viewableItems = [{ isViewable: true, item: list.props.data[index] }];
    fireEvent(list, 'viewableItemsChanged', { viewableItems });
  };
  see(0);
  see(0);
  await sendCart({ checkoutTotalPrice: 1 });
  see(0);
  see(1);
  const viewOf = (id: string) => ({ schema: SchemaUrl.ViewTile, data: { product_id: id } });
  await waitFor(() => {
    const views = reportedEvents(service).filter(
      ({ contexts }) => contexts[0]?.data.name === 'basket',
    );
    // The second `see(0)` adds nothing. The new cart makes milk count again, and tea is seen for
    // the first time, which gives milk, milk, tea.
    expect(views.map(({ event }) => event)).toEqual(['milk', 'milk', 'tea'].map(viewOf));
  });
});
