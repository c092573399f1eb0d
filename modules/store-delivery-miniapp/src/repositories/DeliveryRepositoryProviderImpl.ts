import { RepositoryProviderImpl } from 'lumtor-store-core';
import { ArticleFeedbackClassificationsRepositoryImpl } from './ArticleFeedbackClassificationsRepositoryImpl';
import { DeliveryRepositoryImpl } from './DeliveryRepositoryImpl';
import { TipsRepositoryImpl } from './TipsRepositoryImpl';

export class DeliveryRepositoryProviderImpl {
  private static instance?: DeliveryRepositoryProviderImpl;

  static getInstance(): DeliveryRepositoryProviderImpl {
    DeliveryRepositoryProviderImpl.instance ??= new DeliveryRepositoryProviderImpl();
    return DeliveryRepositoryProviderImpl.instance;
  }

  readonly deliveryRepository: DeliveryRepositoryImpl;
  readonly tipsRepository: TipsRepositoryImpl;
  readonly articleFeedbackRepository: ArticleFeedbackClassificationsRepositoryImpl;

  private constructor() {
    const provider = RepositoryProviderImpl.getInstance();
    this.deliveryRepository = provider.createRepository(
      (client, uploadClient) => new DeliveryRepositoryImpl(client, uploadClient),
    );
    this.tipsRepository = provider.createRepository((client) => new TipsRepositoryImpl(client));
    this.articleFeedbackRepository = provider.createRepository(
      (client) => new ArticleFeedbackClassificationsRepositoryImpl(client),
    );
  }
}
