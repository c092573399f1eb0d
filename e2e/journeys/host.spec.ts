/*
 * Exercises the shell around the app's screens: its message log, cart badge, language, tabs,
 * history, error view and URL parameters. Some tests open the wide developer page and reach the
 * app through its iframe, with `page` standing for the outer page and `phone` for the inner one;
 * the others load the app directly into the page. The `service` fixture supplies the backend's
 * address, records the requests it received and can be told to fail. Page locators do not look
 * inside iframes, so choosing between `page` and `phone` decides which side a step acts on.
 */
import type { Frame, Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { button, fill, find, launch, openTab, tap } from '../steps/phone';
import { expect, test } from '../test';

/** A wide window shows the developer page, with the phone in an iframe. */
const openDeveloperPage = async (page: Page) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.goto('/');
  // A frame locator is resolved again at each use, so the returned handle keeps working after the
  // outer page reloads.
  return page.frameLocator('iframe');
};

const plus = 'ProductTile.IncrementQuantityButton';

test('the message log shows the start-up handshake, with tokens redacted', async ({
  page,
  service,
}) => {
  await openDeveloperPage(page);
  const messages = page.getByRole('region', { name: 'Messages' }).getByRole('listitem');
  for (const name of [
    'setDeviceSession',
    'updateNetworkSessionDudero',
    'setEnvironmentSession',
    'updateLocaleDudero',
    'onNativeReady',
    'cartTotalPrice',
  ]) {
    await expect(messages.filter({ hasText: name }).first()).toBeVisible();
  }
  // The oldest: new messages arrive at the top.
  const network = messages.filter({ hasText: service.url }).last();
  await network.click();
  // The log keeps the first four characters of the token and puts an ellipsis in place of the
  // rest.
  await expect(network).toContainText('"token": "cust…"');
});

test('the cart survives a reload, and empties on sign-out', async ({ page, service }) => {
  const phone = await openDeveloperPage(page);
  const badge = phone.getByTestId('Host.Badge');
  await phone.getByTestId(plus).first().click();
  // Either decimal separator is accepted, so the check does not depend on the language's number
  // format.
  await expect(badge).toHaveText(/3[.,]49/);
  // The badge can change before the service has the new cart. Reloading at that moment could lose
  // the item that the steps below expect to find again.
  await expect
    .poll(() => service.received().some(({ path }) => path === 'zml-actions/cart/modify'))
    .toBe(true);

  await page.reload();
  await expect(badge).toHaveText(/3[.,]49/);
  await expect(phone.getByTestId('ProductTile.BasketQuantity')).toHaveText('1');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(badge).toBeHidden();

  const accounts = page.getByRole('region', { name: 'Demo accounts' });
  await expect(accounts).toContainText('pannenkoek');
  await accounts.getByRole('button', { name: 'noor@example.com' }).click();
  // The same total returns once the customer signs in again, so signing out empties the cart on
  // show and not the customer's stored one.
  await expect(badge).toHaveText(/3[.,]49/);
});

test('changing the language updates the open screens and the host', async ({ page, service }) => {
  const phone = await openDeveloperPage(page);
  await expect(phone.getByText('Fresh for you')).toBeVisible();
  await page.getByLabel('Language').selectOption('Deutsch');
  await expect(phone.getByText('Frisch für dich')).toBeVisible();
  await expect(phone.getByRole('tab', { name: 'Warenkorb' })).toBeVisible();
  await expect(phone.locator('html')).toHaveAttribute('lang', 'de');
  // Start-up has already requested this path in the earlier language, so the latest request is the
  // one to look at. If there were none, the optional chaining would yield undefined and the match
  // would fail.
  const home = service.received().findLast(({ path }) => path === 'pages/home');
  expect(home?.headers['accept-language']).toMatch(/^de/);
});

test('the shop shows an error view, and retries', async ({ page, service }) => {
  // The failure has to be arranged before the first load. Nothing here lifts it again, so the test
  // relies on the retry no longer being affected.
  service.misbehave({ method: 'GET', path: 'pages/home', outcome: 'error' });
  await page.goto('/');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByTestId(plus).first()).toBeVisible();
});

test('a tab that was left is hidden', async ({ page }) => {
  await page.goto('/');
  const wallet = page.getByTestId('UserMenu.Overview.WalletButton');
  await openTab(page, 'profile');
  await expect(wallet).toBeVisible();
  await openTab(page, 'basket');
  // `toBeHidden` also passes for an element that has left the DOM, so this holds whether the old
  // tab is kept or removed.
  await expect(wallet).toBeHidden();
});

test('a tab comes back with its page, scrolled as it was', async ({ page }) => {
  await launch(page, 'Category page');
  const apples = page.getByTestId('tile-apples');
  await expect(apples).toBeVisible();
  // Wheel events go to whatever lies under the pointer, so it is first moved over the page's
  // content.
  await page.mouse.move(100, 400);
  await page.mouse.wheel(0, 200);
  // The wheel call returns without waiting for the scrolling. The position is therefore polled
  // until it has moved, and only then recorded for the exact comparison further down.
  await expect.poll(async () => (await apples.boundingBox())?.y).toBeLessThan(200);
  const before = await apples.boundingBox();

  await openTab(page, 'profile');
  await tap(page, 'UserMenu.Overview.FAQButton');
  // A double tap does not lead on to the start of the tab.
  await page.getByRole('tab', { name: 'Shop' }).dblclick();
  await expect(apples).toBeVisible();
  expect(await apples.boundingBox()).toEqual(before);

  // A single tap on the tab that is already open does lead to its start, unlike the double tap
  // above.
  await openTab(page, 'shop');
  await expect(page.getByText('Fresh for you')).toBeVisible();
});

test('the page still follows the window after a screen has closed', async ({ page }) => {
  await page.goto('/?launch=Wallet');
  await page.getByRole('button', { name: 'Back' }).click();
  // The resize must come after the screen has gone, because following the window from then on is
  // what is being tested.
  await expect(page.getByTestId('VezoveZezudPaymentsMiniApp')).toHaveCount(0);
  await page.setViewportSize({ width: 375, height: 600 });
  // A ratio of 1 asks for the whole tab bar to be in view. A layout that kept its earlier, larger
  // height would push the bar below the 600 pixels.
  await expect(page.getByRole('tablist')).toBeInViewport({ ratio: 1 });
});

test('the back button closes the top screen, and leaves the app from the tabs', async ({
  page,
  service,
}) => {
  const productPage = page.getByText('How to keep it');
  await page.goto(`${service.url}/?locale=en`);
  // The product page is closed once through the browser's history and once through its own button.
  // Both must leave the history as it was before opening: an entry left behind by either would
  // make the final `goBack` stay in the app and not reach the blank page the tab started on.
  for (const close of [() => page.goBack(), () => page.getByLabel('Back').click()]) {
    await page.getByTestId('ProductTile.strawberries').click({ position: { x: 20, y: 60 } });
    await expect(productPage).toBeVisible();
    await close();
    await expect(productPage).toBeHidden();
  }
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test.describe('in a country with deliveries', () => {
  // The locale holds for this block only; tests outside it are not affected.
  test.use({ locale: 'nl-NL' });

  test('the back button goes back one step within a flow, and keeps what was typed', async ({
    page,
  }) => {
    await page.goto('/?signedout');
    await tap(page, 'Entry.Landing.RegisterButton');
    await fill(page, 'Entry.Email.Textfield', 'new@example.com');
    await tap(page, 'Entry.Generic.NextButton');
    await expect(find(page, 'Entry.AddressSuggestion.SearchField')).toBeVisible();
    await page.goBack();
    await expect(page.getByTestId('Entry.AddressSuggestion.SearchField')).toBeHidden();
    await expect(find(page, 'Entry.Email.Textfield')).toHaveValue('new@example.com');
    await page.goBack();
    await expect(find(page, 'Entry.Landing.RegisterButton')).toBeVisible();
    // Two steps were taken into the flow and two back out of it, so the third leaves the app.
    await page.goBack();
    await expect(page).toHaveURL('about:blank');
  });
});

test("one tap opens a launch, with the launch's customer signed in", async ({ page }) => {
  const phone = await openDeveloperPage(page);
  // With nobody signed in, the customer found at the end can only have come from the launch.
  await page.getByRole('button', { name: 'Sign out' }).click();
  await page.getByRole('button', { name: /^Markup document DesignSystem/ }).click();
  await expect(phone.getByText('Choose a delivery time')).toBeVisible();
  await expect(page.getByRole('definition').filter({ hasText: 'customer-noor' })).toBeVisible();
});

test('an upcoming order is delivered on request, and can then be rated and tipped', async ({
  page,
}) => {
  const phone = await openDeveloperPage(page);
  await openTab(phone, 'profile');
  await button(phone, 'Orders').click();
  await tap(phone, 'Host.Delivery.upcoming');
  await button(phone, 'Have it delivered now (demo)').click();
  await expect(button(phone, '5 out of 5 stars')).toBeVisible();
  await button(phone, 'Tip the driver').click();
  await expect(button(phone, 'Choose your own amount')).toBeVisible();
});

test('?service= and ?root= are ignored away from loopback', async ({ page, service }) => {
  // Serves the test service under a host name that is not loopback. The browser keeps seeing the
  // outer name, while each request is fetched from the service with only the origin replaced.
  await page.route('http://shop.example/**', async (route) => {
    const url = route.request().url().replace('http://shop.example', service.url);
    await route.fulfill({ response: await route.fetch({ url }) });
  });
  // The listener is attached before navigating so that the very first requests are recorded too.
  const hosts = new Set<string>();
  page.on('request', (request) => hosts.add(new URL(request.url()).host));
  await page.goto(
    'http://shop.example/?service=http://evil.example&root=VezoveZezudProfileMiniApp',
  );
  // The tab bar appears only if `root` was ignored and the whole app started, and by then the app
  // has had its chance to contact the other host.
  await expect(page.getByRole('tab', { name: 'Basket' })).toBeVisible();
  expect(hosts).not.toContain('evil.example');
  // Images may still be on their way through the route.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test("the host's own pages pass axe", async ({ page }) => {
  const phone = await openDeveloperPage(page);
  await page.getByRole('button', { name: /^Markup document DesignSystem/ }).click();
  await phone.getByText('Choose a delivery time').click();
  await expect(phone.getByRole('heading', { name: 'Delivery slot' })).toBeVisible();
  // `frames()` lists the main frame first, so index 1 is the phone's iframe. A real `Frame` is
  // needed here because the helper takes a page or a frame, while `phone` is only a locator.
  const frame = page.frames()[1] as Frame;
  await expectAccessible(frame);

  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Close' }).click();
  await phone.getByRole('tab', { name: 'Basket' }).click();
  await expectAccessible(frame);

  // The phone's frame has been checked twice by now; this last pass covers the outer page, after
  // sign-out and with a log entry clicked.
  await page.getByRole('button', { name: 'Sign out' }).click();
  await page.getByRole('listitem').filter({ hasText: 'setDeviceSession' }).click();
  await expectAccessible(page);
});
