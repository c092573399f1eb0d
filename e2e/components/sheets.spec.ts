/*
 * Opens sheets, menus and dialogs on one demo page and closes them in many ways, checking the
 * focus and how often closing is reported. `open` waits until a sheet stands still and returns a
 * point on its handle, from which `drag` pulls it down. The page is loaded anew before each test,
 * so the counters start from zero. Several cases act in the middle of an animation on purpose, and
 * those bypass `open`'s wait or follow a close at once.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../test';

const sheet = (page: Page) => page.getByRole('dialog');
const ends = (page: Page) => page.getByTestId('Sheet: closed: count');

const open = async (page: Page, name: string) => {
  await page.getByTestId(`Sheet: ${name}`).getByRole('button').click();
  // Wait for the slide-in animation to end.
  const title = sheet(page).getByText('Lieferzeitfensteränderung');
  // Hovering waits until the title's box stays the same between two frames, so the box measured
  // next is final.
  await title.hover();
  const box = await title.boundingBox();
  if (!box) throw new Error('The sheet is not visible');
  // Half of the 375 pixel width, and 12 pixels above the title, where the handle is.
  return { x: 187, y: box.y - 12 };
};

const drag = async (page: Page, from: { x: number; y: number }, distance: number) => {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x, from.y + distance, { steps: 10 });
  // Pause, so that the release is not a fling.
  await page.waitForTimeout(200);
  await page.mouse.up();
};

test.beforeEach(({ page }) => page.goto('/?components=sheets'));

test('a sheet closes by drag, backdrop and Escape, and calls onClose once', async ({ page }) => {
  // Functions, so that each sheet opens only when its turn comes. The page is not reloaded in
  // between and the counter adds up: after the third closing it must read 3, and a doubled
  // `onClose` would push it past that.
  const closings = [
    // The pan activates only after a threshold, so this moves the sheet by just over half its height.
    async () => drag(page, await open(page, 'short content'), 130),
    // Past the bottom edge, so that no close animation runs.
    async () => drag(page, await open(page, 'short content'), 250),
    async () => {
      await open(page, 'short content');
      // So close to the top of the window that it hits the backdrop and not the short sheet.
      await page.mouse.click(187, 20);
    },
    async () => {
      await open(page, 'short content');
      await page.keyboard.press('Escape');
      // Arrives while the sheet is already closing and must not count again.
      await page.keyboard.press('Escape');
    },
    async () => {
      // Skips `open` and its wait, so that Escape comes while the sheet is still sliding in.
      await page.getByTestId('Sheet: short content').getByRole('button').click();
      await page.keyboard.press('Escape');
    },
    async () => {
      await open(page, 'short content');
      await page.keyboard.press('Escape');
      // Changes the window's height during the closing animation, which must still end and report
      // once.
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

test('a sheet stays open after a short drag or a resize, and when not dismissable', async ({
  page,
}) => {
  const handle = await open(page, 'no dismissal');
  // Longer than the 130 that closes the dismissable sheet, yet this one must return.
  await drag(page, handle, 150);
  await page.mouse.click(187, 20);
  await page.keyboard.press('Escape');
  await page.setViewportSize({ width: 375, height: 400 });
  // A fixed wait, since there is no event to wait for when nothing should happen.
  await page.waitForTimeout(500);
  await expect(sheet(page).getByText('Lieferzeitfensteränderung')).toBeInViewport();
  await expect(ends(page)).toHaveText('0');
});

test('a sheet fits into a window that has become lower than its content', async ({ page }) => {
  const title = sheet(page).getByText('Lieferzeitfensteränderung');
  // Starts from a tall and from a fairly low window, as the sheet's height before the shrinking
  // differs between them.
  for (const height of [812, 420]) {
    await page.setViewportSize({ width: 375, height });
    await page.goto('/?components=sheets');
    await open(page, 'no dismissal');
    await page.setViewportSize({ width: 568, height: 220 });
    // Below the handle, at the top of the window.
    await expect.poll(async () => (await title.boundingBox())?.y).toBe(24);
  }
});

test('long content scrolls between handle and footer', async ({ page }) => {
  await open(page, 'footer and long content');
  const button = sheet(page).getByRole('button', { name: 'Lieferzeitfenster bestätigen' });
  await expect(button).toBeInViewport({ ratio: 1 });
  // The pointer still rests on the title after `open`, so the wheel scrolls the sheet's content.
  await page.mouse.wheel(0, 5000);
  const last = sheet(page).getByText('Ende der Nachricht');
  await expect(last).toBeInViewport({ ratio: 1 });
  const [text, footer] = await Promise.all([last.boundingBox(), button.boundingBox()]);
  // The text has to end at or above the footer's top edge. A missing box makes the expression
  // something other than true, so the check fails then as well.
  expect(text && footer && text.y + text.height <= footer.y).toBe(true);
});

test('a menu traps the focus and restores it', async ({ page }) => {
  const opener = page.getByRole('button', { name: 'Profilbild ändern' });
  await opener.press('Enter');
  // The focus starts on the dialog itself, so the first Tab reaches the first option.
  await expect(sheet(page)).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Aus der Galerie wählen' })).toBeFocused();
  // The browser tries to scroll it into view, since the sheet is still sliding in.
  const last = page.getByRole('button', { name: 'Abbrechen' });
  const bottomEdge = async () => {
    const box = await last.boundingBox();
    return box && box.y + box.height;
  };
  // The last option must end flush with the window's lower edge. If the browser had scrolled the
  // sheet for the focus, it would come to rest elsewhere.
  await expect.poll(bottomEdge).toBe(812);
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
  await expect(page.getByTestId('Menu: closed')).toHaveText('1');
});

test('a menu closes in whichever frame of its opening an option is chosen', async ({ page }) => {
  const opener = page.getByRole('button', { name: 'Profilbild ändern' });
  // Stands for the number of slow frames to let pass before the choice; 0 chooses as soon as the
  // option exists.
  for (const [index, frames] of [0, 1, 2, 3, 4].entries()) {
    // Inside the page, since Playwright's own clicks wait for the sheet to stand still.
    await opener.evaluate(async (button: HTMLElement, frames) => {
      const option = () =>
        document.querySelector<HTMLElement>('[role=dialog] [role=button]:not([tabindex="-1"])');
      button.click();
      // Polls with a timeout instead of a frame callback, so that no frame has to pass before the
      // option is noticed.
      while (!option()) await new Promise((resolve) => setTimeout(resolve));
      for (let frame = 0; frame < frames; frame++) {
        await new Promise(requestAnimationFrame);
        // A slow frame, as on a busy phone.
        const end = performance.now() + 40;
        // Blocks the page's thread on purpose. Awaiting a timer here would let the animation go
        // on.
        while (performance.now() < end);
      }
      option()?.click();
    }, frames);
    await expect(sheet(page)).toHaveCount(0);
    await expect(page.getByTestId('Menu: closed')).toHaveText(String(index + 1));
  }
});

test("a dialog opened from a menu returns the focus to the menu's trigger", async ({ page }) => {
  const opener = page.getByRole('button', { name: 'Profilbild ändern' });
  await opener.press('Enter');
  await page.getByRole('button', { name: 'Profilbild entfernen' }).press('Enter');
  // The option that opened the dialog disappears with the menu, so it cannot take the focus back
  // afterwards.
  await expect(page.getByRole('heading', { name: 'Bist du dir sicher?' })).toBeFocused();
  await expect(sheet(page)).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
});

test('an open sheet does not make a hidden tab inert', async ({ page }) => {
  await page.evaluate(() => {
    // Goes directly into the body, outside the app's own elements, and is hidden while the sheet
    // opens.
    document.body.insertAdjacentHTML('afterbegin', '<button id="tab">Anderer Tab</button>');
    document.getElementById('tab')?.style.setProperty('visibility', 'hidden');
  });
  await open(page, 'short content');
  await page.evaluate(() => document.getElementById('tab')?.style.removeProperty('visibility'));
  // An inert element refuses the focus, so this succeeds only if the sheet left the button alone.
  await page.getByRole('button', { name: 'Anderer Tab' }).focus();
  await expect(page.getByRole('button', { name: 'Anderer Tab' })).toBeFocused();
});
