/*
 * Uses a stubbed client to check that ids keep their type on the way through the repository:
 * parsed from a response as the numbers 7 and 12, they must be posted as numbers and not as
 * strings.
 */
import type { NetworkClient } from 'lumtor-store-core';
import { lastValueFrom, of } from 'rxjs';
import { GiftRepositoryImpl } from './GiftRepositoryImpl';

test('numeric ids are accepted, and sent back as numbers', async () => {
  const post = jest.fn(() => of(undefined));
  const get = () => of({ userCampaignId: 7, articles: [{ id: 12, name: 'Mug' }] });
  const repository = new GiftRepositoryImpl({ get, post } as unknown as NetworkClient);

  const { articles, userCampaignId } = await lastValueFrom(repository.getCampaign(7));
  await lastValueFrom(repository.selectGift(userCampaignId, 'ACCEPTED', articles[0]?.id));
  expect(post).toHaveBeenCalledWith('user-gift-campaigns/selection', {
    user_campaign_id: 7,
    selected_article_id: 12,
    status: 'ACCEPTED',
  });
});
