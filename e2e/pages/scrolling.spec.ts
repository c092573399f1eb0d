import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../test';
import { block, box, frameOf, openPage, scrollBodyTo, times } from './fixtures';

const body = (page: Page) => page.getByTestId('LumtorPageFullScreen.BodyContainer');

/** Scrolls up frame by frame, as a finger does. Returns how far each step moved what is in view. */
const scrollUp = (page: Page, steps: number) =>
  body(page).evaluate(async (container, count) => {
    const list = [...container.querySelectorAll('div')].find(
      (element) => getComputedStyle(element).overflowY === 'auto',
    ) as HTMLElement;
    const getRow = () => document.elementFromPoint(100, 400)?.closest('[data-testid^="row-"]');
    const moves: number[] = [];
    for (let step = 0; step < count; step++) {
      const row = getRow();
      const before = row?.getBoundingClientRect().top ?? Number.NaN;
      list.scrollTop -= 30;
      await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
      moves.push(Math.round((row?.getBoundingClientRect().top ?? Number.NaN) - before));
    }
    return { height: list.scrollHeight, moves: [...new Set(moves)] };
  }, steps);

test('a long page knows the sizes of its rows, so a jump and scrolling back skip nothing', async ({
  page,
}) => {
  const rows = times(200, (index) => box(`row-${index}`, { mainAxis: index % 2 ? 300 : 40 }));
  await openPage(page, { body: block('root', {}, rows) });
  await expect(page.getByTestId('row-0')).toBeVisible();
  await scrollBodyTo(page, 25_000);
  await expect(page.getByTestId('row-148')).toBeInViewport();
  expect(await scrollUp(page, 60)).toEqual({ height: 34_000, moves: [30] });
});

for (const listComponent of ['FLASH_LIST', 'FLAT_LIST']) {
  test(`${listComponent}: a slot that loads above what is in view moves nothing`, async ({
    page,
  }) => {
    const reload = (text: string) => ({
      zml: {
        zmlVersion: '0.1.0',
        component: {
          type: 'TEXT_BUTTON',
          title: text,
          onPress: { actionType: 'RELOAD', suspenseId: 'slot' },
        },
      },
    });
    const slot = {
      id: 'slot',
      type: 'SUSPENSE',
      suspenseId: 'slot',
      pageConfig: { id: 'slot' },
      child: box('placeholder', { mainAxis: 60 }),
    };
    const rows = times(60, (index) =>
      box(`row-${index}`, { mainAxis: index % 2 ? 150 : 80 }, reload(`Reload ${index}`)),
    );
    rows[10] = { ...rows[10], sticky: true } as never;
    await openPage(page, { body: block('root', { listComponent }, [slot, ...rows]) });

    const load = async (reloadButton: Locator, name: string, count: number) => {
      const json = block(
        name,
        {},
        times(count, (index) => box(`${name}-${index}`, { mainAxis: 90 })),
      );
      await page.route('**/pages/slot*', (route) => route.fulfill({ json }));
      await reloadButton.click();
    };

    // At the very top, one sees what has loaded.
    await load(page.getByText('Reload 0', { exact: true }), 'offer', 3);
    await expect(page.getByTestId('offer-0')).toBeInViewport();

    await scrollBodyTo(page, 1500);
    const row = page.getByTestId('row-13');
    await expect(row).toBeInViewport();
    const { y } = await frameOf(row);
    await load(row.getByText('Reload 13'), 'deal', 9);
    const rowHeights = 30 * (80 + 150);
    await expect.poll(async () => (await scrollUp(page, 0)).height).toBe(rowHeights + 9 * 90);
    expect((await frameOf(row)).y).toBe(y);
    const pinned = page.getByTestId('StickyItem.row-10');
    await expect.poll(async () => (await frameOf(pinned)).y).toBe(0);
    expect((await scrollUp(page, 20)).moves).toEqual([30]);
    await scrollBodyTo(page, 0);
    await expect(page.getByTestId('deal-0')).toBeInViewport();
  });
}
