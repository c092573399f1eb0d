/*
 * Follows a gift campaign from its opening animation through a swipe to the choice, and then
 * compares what the service received with the gift on screen.
 */
import { expectAccessible } from '../accessibility';
import { expect, test } from '../test';

test('the deck fans out, and the customer swipes to another gift and picks it', async ({
  page,
  service,
}) => {
  await page.setViewportSize({ width: 375, height: 812 });
  await page.goto(`/?launch=${encodeURIComponent('Five gifts')}`);

  // Every card is rendered twice until the deck has turned into the carousel.
  const names = page.getByTestId('GiftArticleCard.ArticleName');
  // Five gifts rendered twice make ten names. The doubled state has to be seen first, since it
  // ends with the animation.
  await expect(names).toHaveCount(10);
  await expect(names).toHaveCount(5);

  const centreOf = async (name: string) => {
    const box = await names.filter({ hasText: name }).boundingBox();
    return box && Math.round(box.x + box.width / 2);
  };
  // Half of 375 is 187.5. A precision of -1 allows a difference of less than 5, so rounded centres
  // from 183 to 192 pass.
  await expect.poll(() => centreOf('Mixed tulips')).toBeCloseTo(187.5, -1);
  await expect(page.getByTestId('Campaign.RejectGiftButton')).toBeInViewport({ ratio: 1 });
  // The cards beside the centre are faded on purpose.
  await expectAccessible(page, { acceptedContrasts: ['#a19e9b on #ffffff'] });

  await page.mouse.move(290, 330);
  await page.mouse.down();
  await page.mouse.move(70, 330, { steps: 12 });
  await page.mouse.up();
  await expect.poll(() => centreOf('Coffee mug')).toBeCloseTo(187.5, -1);

  // Counting starts at 0, so this is the fourth button, the mug's. The double press must still
  // send one choice.
  await page.getByRole('button', { name: 'Pick this one' }).nth(3).dblclick();
  await expect(page.getByTestId('GiftCampaign.Title')).toBeHidden();
  await expect(page.getByText('Your gift comes with your next delivery.')).toBeVisible();
  const choices = service.received().filter(({ path }) => path === 'user-gift-campaigns/selection');
  expect(choices.map(({ body }) => body)).toEqual([
    { user_campaign_id: 'welcome', selected_article_id: 'gift-mug', status: 'ACCEPTED' },
  ]);
});
