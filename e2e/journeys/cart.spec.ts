/*
 * Presses plus and minus on products and compares three things: the quantity on the tile, the
 * total on the badge and the requests that reached the service. Several tests first tell the
 * service to delay, break or withhold its answer to a cart change, which has to happen before the
 * press. They show what the customer sees before an answer, after a failed one, and once a later
 * cart arrives.
 */
import type { Locator, Page } from '@playwright/test';
import { openTab } from '../steps/phone';
import { badge, expectOrderLines, plus, quantity } from '../steps/shop';
import { expect, test } from '../test';

/**
 * Used both to choose which request misbehaves and to pick cart changes from the log, so the two
 * cannot drift apart.
 */
const cartRequest = { method: 'POST', path: 'zml-actions/cart/modify' } as const;

/**
 * The view and its document travel in the address as JSON, which needs encoding for its quotes and
 * braces.
 */
const markupView = (document: string) => {
  const props = { viewId: 'markup', sizeFlexibility: 2, urlPath: `documents/${document}` };
  const root = 'VezoveZezudDesignSystemMiniApp.AsyncZMLView';
  return `/?root=${root}&props=${encodeURIComponent(JSON.stringify(props))}`;
};

/**
 * The test id is on an inner element. Its parent also contains the quantity and the buttons.
 */
const tile = (page: Page, id: string): Locator =>
  page.getByTestId(`ProductTile.${id}`).locator('..');
const minus = (container: Locator) => container.getByTestId('ProductTile.DecrementQuantityButton');

const cartRequests = (received: { path: string; body: unknown }[]) =>
  received
    .filter(({ path }) => path === cartRequest.path)
    .map(({ body }) => body as { operation_id: string });

test('a burst of presses updates optimistically, and each press has its own operation', async ({
  page,
  service,
}) => {
  await page.goto('/?launch=Category page');
  const apples = page.getByTestId('tile-apples');
  // The three clicks run inside the page in one go, so no answer can arrive between them.
  await plus(apples).evaluate((button: HTMLElement) => {
    for (let press = 0; press < 3; press++) button.click();
  });
  await expect(quantity(apples)).toHaveText('3');
  // Three apples at 2.49 make 7.47, and two make 4.98 further down. Either decimal sign is
  // accepted.
  await expect(badge(page)).toHaveText(/7[.,]47/);
  // A set counts different ids, so a request repeated with the same id would not pass for another
  // press.
  const operationIds = () =>
    new Set(cartRequests(service.received()).map((body) => body.operation_id));
  await expect.poll(() => operationIds().size).toBe(3);
  await minus(apples).click();
  await expect(quantity(apples)).toHaveText('2');
  await expect.poll(() => operationIds().size).toBe(4);
  await expect(badge(page)).toHaveText(/4[.,]98/);
});

test('a product whose confirmation got lost is in the basket all the same', async ({
  page,
  service,
}) => {
  service.misbehave({ ...cartRequest, outcome: 'break' });
  await page.goto('/');
  const strawberries = page.getByTestId('offers-strawberries');
  await plus(strawberries).click();
  await expect(page.getByRole('status')).toContainText('went wrong');
  // The customer sees an error, yet the product stays, because the change took effect and only its
  // confirmation was lost.
  await expect(quantity(strawberries)).toHaveText('1');
  await expect(badge(page)).toHaveText(/3[.,]49/);
  await openTab(page, 'basket');
  await expectOrderLines(page.getByTestId('Basket.List'), ['1 Strawberries']);
});

test('a recipe is added once, and then names the ingredients that are unavailable', async ({
  page,
  service,
}) => {
  // The delay keeps the first request open while the second click of the double press lands.
  service.misbehave({ ...cartRequest, delay: 1500 });
  await page.goto('/?launch=Empty basket');
  const card = page.getByTestId('Basket.Footer').getByTestId('recipe-sundae');
  await card.getByRole('button', { name: 'Add' }).dblclick();
  await expect(card).toContainText('In your basket');
  await expect(page.getByTestId('Basket.List')).toContainText('Blueberries');
  expect(cartRequests(service.received())).toHaveLength(1);

  const props = {
    featureFlags: [{ name: 'ZPP_CLIENT_EXPRESSION' }],
    pageId: 'meal',
    presentationMode: 'MODAL_OVER_CONTEXT',
    requestParams: { id: 'sundae' },
    state: 'LUMTOR_PAGE',
    viewId: 'recipe',
  };
  const root = 'VezoveZezudShoppingMiniApp';
  await page.goto(`/?root=${root}&props=${encodeURIComponent(JSON.stringify(props))}`);
  await expect(page.getByTestId('line-cherries')).toContainText('Not available');
  await expect(page.getByTestId('line-blueberries')).toContainText('€2.29');
});

test.describe('a markup view', () => {
  test('takes the cart from a slow response', async ({ page, request, service }) => {
    // The view has to load before the tablet's change. Otherwise it would start with the lemons,
    // and the answer would bring nothing new.
    await page.goto(markupView('tile-wall'));
    const bananas = tile(page, 'bananas');
    await expect(plus(bananas)).toBeVisible();
    // Another device changes the same cart. The phone learns of it only from the response.
    const { token } = service.signIn('noor@example.com');
    await request.post(`${service.url}/api/15/${cartRequest.path}`, {
      headers: {
        'x-lumtor-agent': '2000;1.0.0-1',
        'x-lumtor-auth': token,
        'x-lumtor-did': 'tablet',
      },
      data: { selling_unit_id: 'lemons', quantity: 2 },
    });

    service.misbehave({ ...cartRequest, delay: 3000 });
    await plus(bananas).click();
    // The answer takes 3000 ms and this check waits 2500 at most, so the 1 cannot come from the
    // server.
    await expect(quantity(bananas)).toHaveText('1', { timeout: 2500 });
    await expect(quantity(tile(page, 'lemons'))).toHaveText('2');
    // Checked again because the answer has now replaced the cart, and the press must survive that.
    await expect(quantity(bananas)).toHaveText('1');
  });

  for (const outcome of ['error', 'drop'] as const) {
    test(`rolls a press back when the request ends in: ${outcome}`, async ({ page, service }) => {
      // 'always', because Chromium retries a request once when a reused connection drops.
      service.misbehave({
        ...cartRequest,
        outcome,
        delay: 300,
        takesEffect: false,
        times: 'always',
      });
      const crashes: Error[] = [];
      page.on('pageerror', (error) => crashes.push(error));
      await page.goto(markupView('tile-wall'));
      await plus(tile(page, 'bananas')).click();
      // A retry may add requests, so the number is left open. Waiting for the first one also
      // matters because the quantity is hidden before the press too.
      await expect.poll(() => cartRequests(service.received()).length).toBeGreaterThan(0);
      await expect(quantity(tile(page, 'bananas'))).toBeHidden();
      expect(crashes).toEqual([]);
    });
  }

  test('keeps an unanswered press until a later response replaces the cart', async ({
    page,
    service,
  }) => {
    service.misbehave({ ...cartRequest, outcome: 'silence', takesEffect: false });
    // The clock must be replaced before the page loads, so that the app's timers and timestamps
    // follow it.
    await page.clock.install();
    await page.goto(markupView('tile-wall'));
    await plus(tile(page, 'bananas')).click();
    await expect.poll(() => cartRequests(service.received()).length).toBe(1);
    await expect(quantity(tile(page, 'bananas'))).toHaveText('1');

    // A pending operation expires after a few seconds, once another cart arrives.
    await page.clock.fastForward(5000);
    await plus(tile(page, 'lemons')).click();
    // This answer holds the server's cart, which never got the bananas. Their press has expired by
    // now, so nothing puts them back on top.
    await expect(quantity(tile(page, 'lemons'))).toHaveText('1');
    await expect(quantity(tile(page, 'bananas'))).toBeHidden();
  });
});
