/*
 * Loads a gift campaign and sends the customer's decision about it. The repository turns both into
 * requests on the client it is given; a loaded campaign is checked against its schema, while the
 * answer to a selection is discarded. The provider holds the one repository that callers share.
 */
import {
  format,
  type NetworkClient,
  parseResponse,
  RepositoryProviderImpl,
} from 'lumtor-store-core';
import { map, type Observable } from 'rxjs';
import { type GiftId, type UserGiftCampaign, UserGiftCampaignSchema } from './gifts';

const GiftPath = {
  GetCampaign: 'user-gift-campaigns/%s',
  SelectGift: 'user-gift-campaigns/selection',
} as const;

const GiftParams = {
  UserCampaignId: 'user_campaign_id',
  SelectedArticleId: 'selected_article_id',
  Status: 'status',
} as const;

type GiftSelectionStatus = 'ACCEPTED' | 'REJECTED';

export class GiftRepositoryImpl {
  constructor(private readonly client: NetworkClient) {}

  getCampaign(userCampaignId: GiftId): Observable<UserGiftCampaign> {
    // The id takes the place of `%s`, so 7 requests `user-gift-campaigns/7`.
    return this.client
      .get(format(GiftPath.GetCampaign, userCampaignId))
      .pipe(parseResponse(UserGiftCampaignSchema, 'GET user-gift-campaigns'));
  }

  /** A rejection has no `articleId`. */
  selectGift(
    userCampaignId: GiftId,
    status: GiftSelectionStatus,
    articleId?: GiftId,
  ): Observable<void> {
    // For a rejection the article's value is undefined, and JSON leaves such a key out.
    return this.client
      .post(GiftPath.SelectGift, {
        [GiftParams.UserCampaignId]: userCampaignId,
        [GiftParams.SelectedArticleId]: articleId,
        [GiftParams.Status]: status,
      })
      .pipe(map(() => undefined));
  }
}

export class GiftRepositoryProviderImpl {
  private static instance?: GiftRepositoryProviderImpl;

  /**
   * Creates the provider on the first call and returns the same one from then on.
   */
  static getInstance(): GiftRepositoryProviderImpl {
    GiftRepositoryProviderImpl.instance ??= new GiftRepositoryProviderImpl();
    return GiftRepositoryProviderImpl.instance;
  }

  readonly giftRepository = RepositoryProviderImpl.getInstance().createRepository(
    (client) => new GiftRepositoryImpl(client),
  );
}
