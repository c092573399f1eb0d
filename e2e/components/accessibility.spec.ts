import type { Page } from '@playwright/test';
import { documents } from 'lumtor-service/samples';
import { families } from '../../playground/components/families';
import { expectAccessible } from '../accessibility';
import { expect, test } from '../test';

const open = async (page: Page, family: string, query = '') => {
  await page.goto(`/?components=${family}${query}`);
  // The title renders together with the lazily loaded page.
  await expect(page.getByText(family, { exact: true }).first()).toBeVisible();
};

for (const family of Object.keys(families)) {
  test(`axe finds no violation on the ${family} page`, async ({ page }) => {
    await open(page, family);
    if (family === 'commerce') {
      await expect(page.getByTestId('ProductTile.IncrementQuantityButton').first()).toBeVisible();
    }
    if (family === 'carousel') await expect(page.locator('[inert]')).toHaveCount(0);
    await expectAccessible(page);
  });
}

test('axe finds no violation in the sample documents', async ({ page }) => {
  test.slow();
  for (const name of Object.keys(documents)) {
    await test.step(name, async () => {
      await open(page, 'documents', `&document=${name}`);
      await expectAccessible(page);
    });
  }
});

for (const [family, state, role] of [
  ['sheets', 'Sheet: footer and long content', 'dialog'],
  ['sheets', 'ToggleBottomSheet: menu', 'dialog'],
  ['dialogs', 'Queue: long text', 'alertdialog'],
  ['dialogs', 'Modal: with a field', 'alertdialog'],
] as const) {
  test(`"${state}" has an accessible name and no violation when open`, async ({ page }) => {
    await open(page, family);
    await page.getByTestId(state).getByRole('button').click();
    await expect(page.getByRole(role)).toHaveAccessibleName(/\w/);
    await expect(page.getByRole(role).getByRole('button').last()).toBeInViewport();
    await expectAccessible(page);
  });
}

test('the cards of a deck cannot be focused during its intro', async ({ page }) => {
  // Without animation frames the intro never ends.
  await page.addInitScript(() => {
    window.requestAnimationFrame = () => 0;
  });
  await open(page, 'carousel');
  const buttons = page.getByTestId('DeckToCarousel').locator('button', { hasText: 'Auswählen' });
  await expect(buttons).toHaveCount(6);
  const focusable = await buttons.evaluateAll(
    (elements) =>
      elements.filter((element) => {
        element.focus();
        return document.activeElement === element;
      }).length,
  );
  expect(focusable).toBe(0);
});
