import { expect, type Page } from '@playwright/test';
import { expectScreen, openTab, tap } from './phone';

/** Opens an entry of the profile menu, such as 'Wallet'. */
export const openMenuEntry = async (page: Page, name: string) => {
  await openTab(page, 'profile');
  await expectScreen(page, `UserMenu.Overview.${name}Button`);
  await tap(page, `UserMenu.Overview.${name}Button`);
};

/** A row of "My profile", such as 'Address'. */
export const profileRow = (page: Page, name: string) =>
  page.getByTestId(`Profile.MyProfile.${name}Button`);

export const confirmDialog = (page: Page) => tap(page, 'ConfirmationDialog.Button2');

/** Opens the host's page of the newest order. */
export const openLatestDelivery = async (page: Page) => {
  await openMenuEntry(page, 'DeliveryOverview');
  const row = page.getByTestId(/^Host\.Delivery\./).first();
  await expectScreen(page, row);
  await row.click();
};

/** From the host's page of a delivery, through the list, back to the profile menu. */
export const leaveDeliveries = async (page: Page) => {
  const pages = page.locator('article');
  for (const remaining of [1, 0]) {
    await pages.last().locator('header').getByRole('button').click();
    await expect(pages).toHaveCount(remaining);
  }
};
