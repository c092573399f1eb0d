/*
 * Checks that quantities change at once while the server is told the resulting amount, and what
 * remains on screen when an answer is slow, fails or never comes. The first test presses tiles on
 * the start page and reads the amounts from the service's log. The others open a single document,
 * set up how the service misbehaves, and then press.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../test';

const cartCall = { method: 'POST', path: 'zml-actions/cart/modify' } as const;

const markupView = (document: string) => {
  const props = { viewId: 'markup', sizeFlexibility: 2, urlPath: `documents/${document}` };
  const root = 'VezoveZezudDesignSystemMiniApp.AsyncZMLView';
  return `/?root=${root}&props=${encodeURIComponent(JSON.stringify(props))}`;
};

const tile = (page: Page, id: string): Locator =>
  page.getByTestId(`ProductTile.${id}`).locator('..');
const plus = (place: Locator) => place.getByTestId('ProductTile.IncrementQuantityButton');
const minus = (place: Locator) => place.getByTestId('ProductTile.DecrementQuantityButton');
const quantity = (place: Locator) => place.getByTestId('ProductTile.BasketQuantity');
const badge = (page: Page) => page.getByTestId('Host.Badge');

/**
 * Lists the amounts in the order of arrival, so a check covers the number of requests as well as
 * their content.
 */
const sentQuantities = (received: { path: string; body: unknown }[]) =>
  received
    .filter(({ path }) => path === cartCall.path)
    .map(({ body }) => (body as { payload?: { quantity: number }; quantity: number }).quantity);

test('a burst of presses shows at once, and the server hears of the last one', async ({
  page,
  service,
}) => {
  await page.goto('/');
  const apples = tile(page, 'apples');
  // In one go: on a busy machine, three clicks from outside can take longer than a burst lasts.
  await plus(apples).evaluate((button: HTMLElement) => {
    for (let press = 0; press < 3; press++) button.click();
  });
  await expect(quantity(apples)).toHaveText('3');
  await expect(badge(page)).toHaveText(/7[.,]47/);
  // Three presses become one request that carries the final amount. Waiting for it here also keeps
  // the minus below from joining the same burst.
  await expect.poll(() => sentQuantities(service.received())).toEqual([3]);
  await minus(apples).click();
  await expect(quantity(apples)).toHaveText('2');
  // The second request says 2, the new amount, and not -1, the change.
  await expect.poll(() => sentQuantities(service.received())).toEqual([3, 2]);
  await expect(badge(page)).toHaveText(/4[.,]98/);
});

test.describe('a document that the host shows', () => {
  test('settles with the answer of a slow server', async ({ page, request, service }) => {
    await page.goto(markupView('tile-wall'));
    const bananas = tile(page, 'bananas');
    // A visible button shows that the document is ready before the tablet changes the cart behind
    // its back.
    await expect(plus(bananas)).toBeVisible();
    // Her tablet puts something into the same cart: only the answer tells the phone.
    const { token } = service.signIn('noor@example.com');
    await request.post(`${service.url}/api/15/${cartCall.path}`, {
      headers: {
        'x-lumtor-agent': '2000;1.0.0-1',
        'x-lumtor-auth': token,
        'x-lumtor-did': 'tablet',
      },
      data: { selling_unit_id: 'lemons', quantity: 2 },
    });

    service.misbehave({ ...cartCall, delay: 3000 });
    await plus(bananas).click();
    // The limit of 2500 ms lies below the delay of 3000, so this quantity is shown ahead of the
    // answer.
    await expect(quantity(bananas)).toHaveText('1', { timeout: 2500 });
    await expect(quantity(tile(page, 'lemons'))).toHaveText('2');
    // The lemons prove that the answer has arrived. The bananas have to be in that cart as well.
    await expect(quantity(bananas)).toHaveText('1');
  });

  for (const outcome of ['error', 'silence'] as const) {
    test(`keeps what the customer sees when the server answers with ${outcome}`, async ({
      page,
      service,
    }) => {
      service.misbehave({ ...cartCall, outcome, status: 500, takesEffect: false });
      const crashes: Error[] = [];
      page.on('pageerror', (error) => crashes.push(error));
      // Installed before the page loads, so that moving the clock later also ages what the app has
      // stored.
      await page.clock.install();
      await page.goto(markupView('tile-wall'));
      await plus(tile(page, 'bananas')).click();
      await expect
        .poll(() => service.received().filter(({ path }) => path === cartCall.path).length)
        .toBe(1);
      // The request has been received by now, and the failure does not take the press back.
      await expect(quantity(tile(page, 'bananas'))).toHaveText('1');

      // The next change is answered: its cart is the truth, once the lost one has aged.
      await page.clock.fastForward(5000);
      await plus(tile(page, 'lemons')).click();
      await expect(quantity(tile(page, 'lemons'))).toHaveText('1');
      // The server never applied the first press, so its cart has lemons but no bananas, and the
      // screen follows it.
      await expect(quantity(tile(page, 'bananas'))).toBeHidden();
      expect(crashes).toEqual([]);
    });
  }
});
