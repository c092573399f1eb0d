/*
 * Checks touchables, live announcements, the back key, focus and scrolling on three demo pages.
 * Effects are read from what the pages expose, such as press counters, ARIA attributes, measured
 * widths and computed opacity. Animated values are polled, since a single reading could fall in
 * the middle of a transition.
 */
import { expect, test } from '../test';

test('a button inside a touchable handles its own presses', async ({ page }) => {
  await page.goto('/?components=layout');
  // Matches the element whose whole text is digits, which is the shared press counter.
  const presses = page.getByTestId('Touchable: fades').getByText(/^\d+$/);
  const tile = page.getByTestId('Touchable: nested');

  // The inner button adds 100 and the tile around it adds 1. The counter must therefore go 100,
  // 200, 201: a press that also reached the tile would show up as 101.
  await tile.getByRole('button', { name: 'Hinzufügen' }).click();
  await expect(presses).toHaveText('100');
  await tile.getByRole('button', { name: 'Hinzufügen' }).press('Enter');
  await expect(presses).toHaveText('200');
  await tile.getByText('Bio-Hafermilch').click();
  await expect(presses).toHaveText('201');

  // The outer touchable has no onPress, which must not disable the button.
  await page.getByRole('button', { name: 'Innen' }).click();
  await expect(presses).toHaveText('202');
});

test('touchables expose their ARIA role and state', async ({ page }) => {
  await page.goto('/?components=layout');
  const touchable = page.getByTestId('Touchable: fades').getByRole('button');
  await expect(touchable).toHaveAccessibleName(/Lieferung verfolgen/);
  await expect(touchable).toHaveAccessibleDescription('Zählt die Tipper');
  await expect(page.getByTestId('Touchable: disabled').getByRole('button')).toBeDisabled();
});

test('a pressed touchable scales and returns', async ({ page }) => {
  await page.goto('/?components=layout');
  const touchable = page.getByTestId('Touchable: scales').getByRole('button');
  const width = async () => (await touchable.boundingBox())?.width ?? 0;
  // Measured before the press, as the reference for both later widths.
  const full = await width();
  await touchable.hover();
  await page.mouse.down();
  // A precision of 0 accepts less than half a pixel of difference, so a touchable 300 wide must
  // settle at about 285.
  await expect.poll(width).toBeCloseTo(full * 0.95, 0);
  await page.mouse.up();
  await expect.poll(width).toBeCloseTo(full, 0);
});

test('announcements reach the live region, also when repeated', async ({ page }) => {
  await page.goto('/?components=accessibility');
  const announce = page.getByRole('button', { name: 'Ansagen' });
  const region = page.locator('[aria-live=polite]');
  await announce.click();
  await expect(region).toHaveText('2 im Warenkorb');

  // Screen readers announce only changes.
  const changes = await region.evaluateHandle((element) => {
    // Collects the region's text at each observer callback. Callbacks are batched, so clearing and
    // refilling the region in one go would add a single entry. The expected pair shows that the
    // empty text really stood there in between. The array stays in the page, and `jsonValue`
    // copies its current content at every poll.
    const texts: (string | null)[] = [];
    new MutationObserver(() => texts.push(element.textContent)).observe(element, {
      childList: true,
    });
    return texts;
  });
  await announce.click();
  await expect.poll(() => changes.jsonValue()).toEqual(['', '2 im Warenkorb']);
});

test('Escape acts as the back button, and useAccessibilityFocus focuses a title', async ({
  page,
}) => {
  await page.goto('/?components=screenHooks');
  // Waits for the rendered counter, since an Escape sent before the screen is up could go unheard.
  await page.getByText('0-mal zurück').waitFor();
  await page.keyboard.press('Escape');
  await expect(page.getByText('1-mal zurück')).toBeVisible();

  await page.getByRole('button', { name: 'Titel vorlesen' }).click();
  // Without `exact`, longer texts that contain this word would match too.
  await expect(page.getByText('Lieferung', { exact: true })).toBeFocused();
});

test('requestAttention scrolls an area into view, and the header title fades in', async ({
  page,
}) => {
  await page.goto('/?components=screenHooks');
  const state = page.getByTestId('Title over scrolled content');
  const title = state.getByText('Häufige Fragen');
  // Reads the parent, because the fade is applied there and opacity is not inherited: the title's
  // own computed value would not follow it.
  const opacity = () =>
    title.evaluate((element) => getComputedStyle(element.parentElement ?? element).opacity);
  await expect.poll(opacity).toBe('0');
  // The wheel acts on whatever lies under the pointer, so the pointer has to be over the scrolled
  // area first.
  await state.getByText('Zur letzten Frage').hover();
  await page.mouse.wheel(0, 10);
  await state.getByRole('button', { name: 'Zur letzten Frage' }).click();
  await expect(state.getByText('Wann kommt meine Bestellung?')).toBeInViewport();
  await expect.poll(opacity).toBe('1');
});
