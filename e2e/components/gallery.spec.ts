/*
 * Drives the gallery and the card deck with real pointer, touch and key input and checks the
 * position they report. `swipe` sends touch points through the DevTools protocol and `drag` uses
 * the mouse, and both take their start from `centerOf`. A test loads its demo page once, and its
 * steps then build on the position that the step before left behind.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../test';

/**
 * Scrolls first, because the box is measured from the viewport's corner and the mouse and touch
 * calls expect the same coordinates.
 */
const centerOf = async (view: Locator) => {
  await view.scrollIntoViewIfNeeded();
  const box = await view.boundingBox();
  if (!box) throw new Error('The view is not visible');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
};

/** Pauses before the release, since a fling's velocity would depend on the machine's load. */
const swipe = async (page: Page, view: Locator, distance: number) => {
  const { x, y } = await centerOf(view);
  const devTools = await page.context().newCDPSession(page);
  // The finger starts half the distance before the centre, so the path is centred on the view:
  // -240 runs from 120 pixels right of the centre to 120 left of it. A touchEnd must carry no
  // points, as the finger has left the screen.
  const touch = (type: 'touchEnd' | 'touchMove' | 'touchStart', moved = 0) =>
    devTools.send('Input.dispatchTouchEvent', {
      touchPoints: type === 'touchEnd' ? [] : [{ x: x - distance / 2 + moved, y }],
      type,
    });
  await touch('touchStart');
  // Sends the path in sixths, so -240 arrives as -40, -80 and so on down to -240.
  for (let step = 1; step <= 6; step += 1) await touch('touchMove', (distance * step) / 6);
  await page.waitForTimeout(200);
  await touch('touchEnd');
};

const drag = async (page: Page, view: Locator, distance: number) => {
  const { x, y } = await centerOf(view);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + distance, y, { steps: 6 });
  await page.mouse.up();
};

test('a gallery pages by touch, mouse, thumbnail and keyboard', async ({ page }) => {
  await page.goto('/?components=gallery');
  const gallery = page.getByTestId('ImageGallery');
  const image = gallery.getByRole('slider', { name: 'Bild' });
  const thumbnail = (position: string) => gallery.getByRole('tab', { name: `Bild ${position}` });
  const isAt = async (position: string) => {
    await expect(image).toHaveAttribute('aria-valuetext', position);
    await expect(thumbnail(position)).toHaveAttribute('aria-selected', 'true');
  };

  await isAt('1 von 4');
  await swipe(page, image, -240);
  await isAt('2 von 4');
  // At 150 pixels instead of 240, this swipe must not page. The position reads '2 von 4' before it
  // as well, so the check proves something only once the image has settled.
  await swipe(page, image, -150);
  // Wait until the image has stopped moving.
  await gallery.locator('img[src*="mozzarella"]').first().hover();
  await isAt('2 von 4');
  await drag(page, image, -240);
  await isAt('3 von 4');
  await thumbnail('1 von 4').click();
  await isAt('1 von 4');
  // The click left the focus among the thumbnails, so End acts there and must carry the focus to
  // the last one.
  await page.keyboard.press('End');
  await expect(thumbnail('4 von 4')).toBeFocused();
  await isAt('4 von 4');
  await image.press('ArrowLeft');
  await isAt('3 von 4');

  // None of the drags counted as a press.
  const pressed = page.getByTestId('ImageGallery: pressed');
  await expect(pressed).toHaveText('');
  // The gallery stands at '3 von 4', so the reported 2 fits an index that counts from zero.
  await image.click();
  await expect(pressed).toHaveText('olive-oil 2');
});

test('dragging a zoomed image pans it instead of paging', async ({ page }) => {
  await page.goto('/?components=gallery');
  const gallery = page.getByTestId('ImageGallery: zoom and many thumbnails');
  const image = gallery.getByRole('slider', { name: 'Bild' });
  const picture = gallery.locator('img[src*="oranges/extra-large"]');
  // Without a box this gives 0 instead of throwing, so a poll simply tries again.
  const width = async () => (await picture.boundingBox())?.width ?? 0;
  const small = await width();

  await image.dblclick();
  await expect.poll(width).toBeGreaterThan(2 * small);
  // The same distance pages an image that is not zoomed, by touch and by mouse.
  await swipe(page, image, -240);
  await drag(page, image, -240);
  await expect(image).toHaveAttribute('aria-valuetext', '6 von 8');

  // Resets the zoom. Once the width is back to its first value the same swipe pages again, from 6
  // to 7, so it was the zoom that held the page.
  await image.press('0');
  await expect.poll(width).toBe(small);
  await swipe(page, image, -240);
  await expect(image).toHaveAttribute('aria-valuetext', '7 von 8');
});

test('a deck fans out into a carousel that moves one card per swipe', async ({ page }) => {
  await page.goto('/?components=carousel');
  const name = 'DeckToCarousel: five cards';
  const carousel = page.getByTestId(name);
  const seen = page.getByTestId(`${name}: seen`);
  const buttons = carousel.getByRole('button', { name: 'Auswählen', includeHidden: true });
  // Five cards show ten buttons at first and five later, so two sets exist for a while. Waiting
  // for the second count keeps the swipe from starting during that phase.
  await expect(buttons).toHaveCount(10);
  await expect(buttons).toHaveCount(5);

  const card = carousel.getByText('Geschenk 3 von 5');
  await swipe(page, card, -200);
  await expect(seen).toHaveText('3');
  await carousel.getByRole('button', { name: 'Weiter' }).click();
  await expect(seen).toHaveText('3 4');
  // A card that gets the keyboard focus scrolls to the centre.
  await page.keyboard.press('Shift+Tab');
  // The list of seen cards counts from zero: the swipe on card 3 leads to 3, 'Weiter' to 4, and
  // the focus on the fourth button back to 3. The key press before makes the keyboard the latest
  // input, so that this scripted focus counts as keyboard focus.
  await buttons.nth(3).focus();
  await expect(seen).toHaveText('3 4 3');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId(`${name}: chosen`)).toHaveText('milk');
});
