/*
 * Sends carts through a real store with its epics and checks the cloud state that results: block
 * order, the hidden details link, dismissal and its timing. Each test gets a new store, built
 * after the timers are faked so that its delays can be advanced by hand.
 */
import { CartUpdateType, cartSlice, type LegacyCart } from 'lumtor-store-core';
import { ReplaySubject } from 'rxjs';
import { configureAppStore } from '../store';

type Progress = Record<string, unknown>;

const line = (id: string) => ({ id, displayPrice: 0, items: [{ id, imageIds: [`${id}.png`] }] });
/**
 * Three products, P, Q and R, of which the carts below contain only some.
 */
const bundle = {
  type: 'BUNDLE',
  bundleProducts: [...'PQR'].map((id) => ({ id, imageId: `${id}.png` })),
};

let store: ReturnType<typeof configureAppStore>;
const cloud = () => store.getState().bundleCloud.state;

const send = (cart: object) =>
  store.dispatch(
    cartSlice.actions.onNewLegacyCart({
      updateType: CartUpdateType.backendUpdate,
      ...cart,
    } as LegacyCart),
  );

/** `products` has one letter per product. */
const confirm = (products: string, progress: Progress = {}, lines = products) =>
  send({
    items: [...lines].map(line),
    promoProgress: { promotionId: 1, total: 3, productIds: [...products], ...progress },
  });

beforeEach(() => {
  jest.useFakeTimers();
  store = configureAppStore({
    toastProvider: { show: jest.fn() },
    flyToBasketProvider: { subject: new ReplaySubject(1) },
  });
});
// Stopping the store ends its epics, so a pending dismissal cannot outlive the test.
afterEach(() => {
  store.stop();
  jest.useRealTimers();
});

// Each expected block is a product id followed by its rank, and an empty slot shows only 0. After
// ABC, a cart with just D gives '0 0 0': no slot was free before, and the three that lost their
// product stay empty for this update. With savings and a fourth order line, the same D starts a
// new row instead.
it.each<[name: string, carts: Parameters<typeof confirm>[], blocks: string]>([
  ['fills the first slots', [['AB', { total: 4 }]], 'B2 A1 0 0'],
  ['counts one product twice', [['A'], ['AA']], 'A2 A1 0'],
  ['puts a new product only in a slot that was empty', [['A'], ['AB'], ['BC']], 'B2 C1 0'],
  ['leaves slots empty that just lost their product', [['ABC'], ['D']], '0 0 0'],
  [
    'starts over when a line is added after the savings',
    [
      ['ABC', { completedSavings: 50 }],
      ['D', {}, 'ABCD'],
    ],
    'D1 0 0',
  ],
  ['starts over for another promotion', [['ABC'], ['D', { promotionId: 2 }]], 'D1 0 0'],
  ["ranks a bundle's missing products last", [['Q', bundle]], 'Q1 P-1 R-3'],
  [
    "keeps a bundle's earlier products in front",
    [
      ['Q', bundle],
      ['QR', bundle],
    ],
    'Q2 R1 P-2',
  ],
  ['has no blocks for a total of 0', [['', { total: 0 }]], ''],
])('%s', (_, carts, expected) => {
  for (const cart of carts) confirm(...cart);
  const blocks = cloud().data?.promoProductBlocks ?? [];
  expect(blocks.map((block) => block.productId + block.rankingOrder).join(' ')).toBe(expected);
  for (const { productId, productBlockImage, rankingOrder } of blocks) {
    // A negative rank marks a bundle product that is not in the cart yet, and its image is
    // disabled. Empty slots have no image.
    expect(productBlockImage).toEqual(
      productId ? { imageId: `${productId}.png`, disabled: rankingOrder < 0 } : undefined,
    );
  }
});

// The id is whatever follows `id=` up to the end, so the second link yields '123&from=cloud' and
// does not match. The third has no id on either side, and two missing ids must not count as equal.
it.each([
  ['recipe;id=123', '123', true],
  ['recipe;id=123&from=cloud', '123', false],
  ['recipe', undefined, false],
])('with the link %s and recipe %s, hides the details: %s', (deeplink, recipeId, isHidden) => {
  confirm('A', {
    button: { text: '', deeplink },
    lastProductContext: { type: 'RECIPE', recipeId },
  });
  expect(cloud().data?.hideNavigateToPromoDetails).toBe(isHidden);
});

it('follows confirmed carts only, and is dismissed by one without a promotion', () => {
  confirm('A');
  send({ updateType: CartUpdateType.optimisticUpdate });
  expect(cloud().type).toBe('VISIBLE');
  // The first cart without a promotion starts the slide and keeps the data for it. A second one no
  // longer finds a visible card and empties the state.
  send({});
  expect(cloud()).toMatchObject({ type: 'DISMISSAL', data: { productIds: ['A'] } });
  send({});
  expect(cloud()).toEqual({ type: 'EMPTY' });
});

// The second cart restarts the four seconds, so the card is still visible 6999 ms after the first.
// When the time is up only the latest cart counts, which is why AB stays although ABC was
// complete.
it.each([
  ['ABC', 'DISMISSAL'],
  ['ABCD', 'DISMISSAL'],
  ['AB', 'VISIBLE'],
])('four seconds after the last cart with %s of three, it is %s', (products, type) => {
  confirm('ABC');
  jest.advanceTimersByTime(3000);
  confirm(products);
  jest.advanceTimersByTime(3999);
  expect(cloud().type).toBe('VISIBLE');
  jest.advanceTimersByTime(1);
  expect(cloud().type).toBe(type);
});
