import { expect, test } from '../test';

test('the host hands over its sessions, and the messages can be watched', async ({
  page,
  service,
}) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.goto('/');
  const messages = page.getByRole('row').or(page.getByRole('listitem'));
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
  expect(service.url).toBeTruthy();
});

test('a customer signs in against the service, and the new session crosses the bridge', async ({
  page,
  service,
}) => {
  await page.goto('/?signedout');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByLabel(/mail/i).fill('noor@example.com');
  await page.getByLabel(/password/i).fill('pannenkoek');
  await page.getByRole('button', { name: 'Sign in' }).click();
  await expect(page.getByText('noor@example.com')).toBeVisible();
  const login = service.received().find(({ path }) => path === 'user/login');
  expect(login?.headers['lumtor-email']).toBe('noor@example.com');
  expect(JSON.stringify(login)).not.toContain('pannenkoek');
});
