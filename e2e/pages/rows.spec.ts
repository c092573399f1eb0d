import type { Page } from '@playwright/test';
import { expect, test } from '../test';
import { block, box, frameOf, openPage, scrollBodyTo, times } from './fixtures';

const controls = (name: string) => ({
  zml: {
    zmlVersion: '0.1.0',
    component: {
      type: 'STACK',
      children: [
        { type: 'TOGGLE', accessibilityLabel: name },
        {
          type: 'ACCORDION',
          items: [
            {
              header: { type: 'RICH_TEXT', markdown: `More about ${name}` },
              body: { type: 'RICH_TEXT', markdown: `Details of ${name}` },
            },
          ],
        },
      ],
    },
  },
});

const toggle = (page: Page, id: string) => page.getByTestId(id).getByRole('switch');

for (const listComponent of ['FLASH_LIST', 'FLAT_LIST']) {
  test(`${listComponent}: each row keeps its own switch and accordion`, async ({ page }) => {
    const rows = times(120, (index) =>
      box(
        `row-${index}`,
        { mainAxis: 100 },
        {
          ...controls(`row ${index}`),
          viewComponentType: index < 60 ? 'row' : undefined,
          sticky: index === 1,
        },
      ),
    );
    await openPage(page, { body: block('root', { listComponent }, rows) });
    const isOn = (id: string) => expect(toggle(page, id).first()).toBeChecked();
    await toggle(page, 'row-1').click();
    await page.getByText('More about row 1', { exact: true }).first().click();
    await isOn('row-1');

    // Pinned, the row is a copy of itself.
    await scrollBodyTo(page, 200);
    const pinned = page.getByTestId('StickyItem.row-1');
    await expect.poll(async () => (await frameOf(pinned)).y).toBe(0);
    await expect(pinned.getByRole('switch')).toBeChecked();
    await expect(pinned.getByText('Details of row 1')).toBeVisible();

    await scrollBodyTo(page, 7000);
    await toggle(page, 'row-72').click();
    await isOn('row-72');
    for (const top of [1000, 3000, 5000, 9000, 11_000]) {
      await scrollBodyTo(page, top);
      const row = page.getByTestId(`row-${top / 100 + 3}`);
      await expect(row).toBeInViewport();
      await expect(row.getByRole('switch')).not.toBeChecked();
      const others = page.locator('[data-testid^="row-"]:not([data-testid="row-1"])');
      await expect(others.getByText('Details of')).toHaveCount(0);
    }
    await scrollBodyTo(page, 7000);
    await isOn('row-72');
    await pinned.getByRole('switch').click();
    await scrollBodyTo(page, 0);
    await expect(toggle(page, 'row-1').first()).not.toBeChecked();
  });

  test(`${listComponent}: each carousel keeps its position`, async ({ page }) => {
    const carousels = times(40, (row) =>
      block(
        `carousel-${row}`,
        { axis: 'HORIZONTAL', listComponent },
        times(10, (index) => box(`card-${row}-${index}`, { mainAxis: 200 })),
        { size: { mainAxis: 200 } },
      ),
    );
    await openPage(page, { body: block('root', {}, carousels) });
    const x = async (id: string) => (await frameOf(page.getByTestId(id))).x;
    await expect(page.getByTestId('card-1-0')).toBeVisible();
    // Unlike a drag, the wheel has no momentum.
    await page.mouse.move(300, 300);
    await page.mouse.wheel(200, 0);
    await expect.poll(() => x('card-1-1')).toBeLessThan(100);
    await page.waitForTimeout(500);
    const position = await x('card-1-1');

    await scrollBodyTo(page, 6000);
    await expect.poll(() => x('card-31-0')).toBe(0);
    await expect(page.getByTestId('card-1-0')).toHaveCount(0);
    await scrollBodyTo(page, 0);
    // Browsers round scroll positions.
    await expect.poll(async () => Math.abs((await x('card-1-1')) - position)).toBeLessThan(2);
  });
}
