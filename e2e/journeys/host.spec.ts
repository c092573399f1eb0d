import type { Page } from '@playwright/test';
import { expect, test } from '../test';

/** A wide window shows the developer's page, with the phone in a frame. */
const openDeveloperPage = async (page: Page) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.goto('/');
  return page.frameLocator('iframe');
};

const plus = 'ProductTile.IncrementQuantityButton';

test('the host hands over its sessions, and the messages can be watched', async ({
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
  const [network] = await messages.filter({ hasText: service.url }).all();
  await network?.click();
  await expect(network as NonNullable<typeof network>).toContainText('"token": "cust…"');
});

test('a customer signs in against the service, and the new session crosses the bridge', async ({
  page,
  service,
}) => {
  await page.goto('/?signedout');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('textbox', { name: /email/i }).fill('noor@example.com');
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.fill('oliebol');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByRole('alert')).toContainText('check your email address and password');

  await password.fill('pannenkoek');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText('Noor Visser')).toBeVisible();
  const login = service.received().findLast(({ path }) => path === 'user/login');
  expect(login?.headers['lumtor-email']).toBe('noor@example.com');
  expect(JSON.stringify(login)).not.toContain('pannenkoek');

  // Her country's language comes with her session; the shop behind this tab follows.
  await page.getByRole('tab', { name: 'Winkel' }).click();
  await expect(page.getByText('Vers voor jou')).toBeVisible();
});

test('the cart outlives the app, but not the customer', async ({ page, service }) => {
  const phone = await openDeveloperPage(page);
  const badge = phone.getByTestId('Host.Badge');
  await phone.getByTestId(plus).first().click();
  await expect(badge).toHaveText(/2[.,]49/);
  await expect
    .poll(() => service.received().some(({ path }) => path === 'zml-actions/cart/modify'))
    .toBe(true);

  await page.reload();
  await expect(badge).toHaveText(/2[.,]49/);
  await expect(phone.getByTestId('ProductTile.BasketQuantity')).toHaveText('1');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(badge).toBeHidden();
});

test('another language reaches the screens that are open', async ({ page, service }) => {
  const phone = await openDeveloperPage(page);
  await expect(phone.getByText('Fresh for you')).toBeVisible();
  await page.getByLabel('Language').selectOption('Deutsch');
  await expect(phone.getByText('Frisch für dich')).toBeVisible();
  await expect(phone.getByRole('tab', { name: 'Laden' })).toBeVisible();
  expect(service.received().at(-1)?.headers['accept-language']).toMatch(/^de/);
});

test('a shop without products says so, and tries again', async ({ page, service }) => {
  service.misbehave({ method: 'GET', path: 'documents/tile-wall', outcome: 'error' });
  await page.goto('/');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByTestId(plus).first()).toBeVisible();
});

test('the back button closes the screen in front, and leaves the app from the tabs', async ({
  page,
  service,
}) => {
  const link = 'product/apples';
  await page.goto(`${service.url}/?locale=en`);
  for (const close of [() => page.goBack(), () => page.getByLabel('Back').click()]) {
    await page.getByTestId('ProductTile.apples').click({ position: { x: 20, y: 20 } });
    await expect(page.getByText(link)).toBeVisible();
    await close();
    await expect(page.getByText(link)).toBeHidden();
  }
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});
