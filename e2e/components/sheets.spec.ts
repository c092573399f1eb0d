import type { Page } from '@playwright/test';
import { expect, test } from '../test';

const sheet = (page: Page) => page.getByRole('dialog');
const ends = (page: Page) => page.getByTestId('Sheet: ends: count');

const open = async (page: Page, name: string) => {
  await page.getByTestId(`Sheet: ${name}`).getByRole('button').click();
  // The sheet slides in; only then does it stand still.
  const title = sheet(page).getByText('Lieferzeitfensteränderung');
  await title.hover();
  const box = await title.boundingBox();
  if (!box) throw new Error('The sheet is not drawn');
  return { x: 187, y: box.y - 12 };
};

const drag = async (page: Page, from: { x: number; y: number }, distance: number) => {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x, from.y + distance, { steps: 10 });
  // Without a pause it would be a throw.
  await page.waitForTimeout(200);
  await page.mouse.up();
};

test.beforeEach(({ page }) => page.goto('/?components=sheets'));

test('a sheet closes by drag, backdrop and Escape, and tells it once', async ({ page }) => {
  const closings = [
    async () => drag(page, await open(page, 'short content'), 100),
    // All the way down, where nothing is left to slide away.
    async () => drag(page, await open(page, 'short content'), 130),
    async () => {
      await open(page, 'short content');
      await page.mouse.click(187, 20);
    },
    async () => {
      await open(page, 'short content');
      await page.keyboard.press('Escape');
      await page.keyboard.press('Escape');
    },
    async () => {
      await page.getByTestId('Sheet: short content').getByRole('button').click();
      await page.keyboard.press('Escape');
    },
    async () => {
      await open(page, 'short content');
      await page.keyboard.press('Escape');
      await page.setViewportSize({ width: 375, height: 700 });
    },
  ];
  for (const [index, close] of closings.entries()) {
    await page.setViewportSize({ width: 375, height: 812 });
    await close();
    await expect(sheet(page)).toHaveCount(0);
    await expect(ends(page)).toHaveText(String(index + 1));
  }
});

test('a sheet stays after a short drag, a smaller window, or if it may not be closed', async ({
  page,
}) => {
  const handle = await open(page, 'no dismissal');
  await drag(page, handle, 150);
  await page.mouse.click(187, 20);
  await page.keyboard.press('Escape');
  await page.setViewportSize({ width: 375, height: 400 });
  await page.waitForTimeout(500);
  await expect(sheet(page).getByText('Lieferzeitfensteränderung')).toBeInViewport();
  await expect(ends(page)).toHaveText('0');
});

test('much content scrolls between handle and footer', async ({ page }) => {
  await open(page, 'footer and much content');
  const button = sheet(page).getByRole('button', { name: 'Lieferzeitfenster bestätigen' });
  await expect(button).toBeInViewport({ ratio: 1 });
  await page.mouse.wheel(0, 5000);
  const last = sheet(page).getByText('Ende der Nachricht');
  await expect(last).toBeInViewport({ ratio: 1 });
  const [text, footer] = await Promise.all([last.boundingBox(), button.boundingBox()]);
  expect(text && footer && text.y + text.height <= footer.y).toBe(true);
});

test('a menu holds the keyboard and gives it back', async ({ page }) => {
  const opener = page.getByRole('button', { name: 'Profilbild ändern' });
  await opener.press('Enter');
  await expect(sheet(page)).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Aus der Galerie wählen' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
  await expect(page.getByTestId('Menu: ends')).toHaveText('1');
});
