/*
 * Checks what a demo image shows while it loads, after a failure and after a change of source. Two
 * of the tests make the service delay or break the image request, which has to be arranged before
 * the page opens.
 */
import { expect, test } from '../test';

test('the placeholder shows until the image has loaded', async ({ page, service }) => {
  // The delay keeps the placeholder up long enough for the first two checks to see it.
  service.misbehave({ method: 'GET', path: '/images/milk/*', delay: 1000 });
  await page.goto('/?components=image');
  const image = page.getByTestId('Loaded: the placeholder and its style are gone').locator('img');
  await expect(image).toHaveCSS('background-image', /loadingCarrotBig/);
  await expect(image).toHaveCSS('border-radius', '24px');
  await expect(image).toHaveCSS('background-image', 'none');
  await expect(image).toHaveCSS('border-radius', '0px');
});

test('a new source clears the error state', async ({ page }) => {
  await page.goto('/?components=image');
  const state = page.getByTestId('A new source after a failure');
  await expect(state.locator('img')).toHaveAttribute('src', /error/);
  await state.getByRole('button').click();
  await expect(state.locator('img')).toHaveAttribute('src', /milk/);
});

test('an image that failed once appears later', async ({ page, service }) => {
  service.misbehave({ method: 'GET', path: '/images/milk/*', outcome: 'break' });
  // Replaces the page's timers before its code runs, so that `runFor` can later fire those due
  // within five seconds without a real wait.
  await page.clock.install();
  // Listening starts before the navigation, or the failure could pass unnoticed.
  const failure = page.waitForEvent('requestfailed', (request) => /milk/.test(request.url()));
  await page.goto('/?components=image');
  await failure;
  const image = page.getByTestId('Loaded: the placeholder and its style are gone').locator('img');
  await expect(image).toHaveCount(0);
  await page.clock.runFor(5000);
  await expect(image).toHaveCSS('background-image', 'none');
});
