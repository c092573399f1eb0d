import { expect, type Page } from '@playwright/test';

const giftLayer = (page: Page) => page.getByTestId('Waitlist.GiftLayer');

/** Waits for the deck, which renders every card twice, to turn into the carousel. */
export const giftButton = async (page: Page, index: number, giftCount: number) => {
  const buttons = giftLayer(page).getByTestId('GiftArticleCard.SelectButton');
  await expect(buttons).toHaveCount(giftCount);
  await expect(buttons.nth(index)).toBeInViewport({ ratio: 1 });
  return buttons.nth(index);
};

/** Taps twice, which must count once. */
export const pickGift = async (page: Page, index: number, giftCount: number) => {
  await (await giftButton(page, index, giftCount)).dblclick();
  await expect(giftLayer(page)).toBeHidden();
};
