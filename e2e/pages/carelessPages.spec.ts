/*
 * Feeds the app pages that would keep it busy without end, and checks that it stays usable. One
 * page reloads its own slot each time the content mounts; the other evaluates a costly expression
 * for hundreds of rows. Both measure time, as the result on the screen alone would not show a loop
 * or a freeze.
 */
import { expect, test } from '../test';
import { block, box, openPage, slotWith, times } from './fixtures';

test('a slot whose content reloads it on mount slows down after 20 times, but goes on', async ({
  page,
}) => {
  const onMount = { actionType: 'RELOAD', suspenseId: 'slot' };
  let requests = 0;
  // Every answer carries the reload again, so the loop never ends by itself. The number in its id
  // tells the test how far it has come.
  await page.route('**/pages/slot*', (route) =>
    route.fulfill({ json: box(`content-${++requests}`, { mainAxis: 60 }, { onMount }) }),
  );
  const slot = slotWith(box('start', { mainAxis: 60 }, { onMount }));
  await openPage(page, {
    body: block('root', {}, [slot, ...times(3, (index) => box(`row-${index}`, { mainAxis: 60 }))]),
  });
  await expect.poll(() => requests).toBeGreaterThanOrEqual(21);
  const slowAt = Date.now();
  await expect(page.getByTestId('content-24')).toBeVisible();
  // From the 21st request to the 24th content there are only three more rounds, so more than two
  // seconds means that they are being held back.
  expect(Date.now() - slowAt).toBeGreaterThan(2000);
});

test('a page with hundreds of heavy expressions fails without freezing the app', async ({
  page,
}) => {
  const ids = times(5000, (index) => index);
  // No id from 0 to 4999 meets the first condition, so the search never stops early: 300 rows
  // times 5000 ids make 1.5 million calls.
  const isHidden = { expression: 'view.ids.some((id) => id * 2 + 1 < id && id !== 1)' };
  const rows = times(300, (index) => box(`row-${index}`, { mainAxis: 60 }, { isHidden }));
  // Has to run before the app's own code, so that its first tasks are observed too. The browser
  // reports only tasks of over 50 ms, and the longest is kept on the window.
  await page.addInitScript(() => {
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) {
        Object.assign(window, { longest: Math.max(duration, Reflect.get(window, 'longest') ?? 0) });
      }
    }).observe({ type: 'longtask', buffered: true });
  });
  await openPage(page, {
    body: { id: 'view', type: 'STATE_BOUNDARY', state: { ids }, child: block('root', {}, rows) },
  });
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  expect(await page.evaluate(() => Reflect.get(window, 'longest'))).toBeLessThan(2000);
});
