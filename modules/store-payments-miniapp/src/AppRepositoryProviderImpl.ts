import { RepositoryProviderImpl, UserStorageManager } from 'lumtor-store-core';
import { TaskRepository } from 'lumtor-store-page-platform';
import { CheckoutRepositoryImpl } from './checkout/repository/CheckoutRepositoryImpl';
import { PaymentProfileRepositoryImpl } from './paymentProfile/PaymentProfileRepositoryImpl';

export class AppRepositoryProviderImpl {
  private static instance?: AppRepositoryProviderImpl;

  static getInstance(): AppRepositoryProviderImpl {
    AppRepositoryProviderImpl.instance ??= new AppRepositoryProviderImpl();
    return AppRepositoryProviderImpl.instance;
  }

  private readonly core = RepositoryProviderImpl.getInstance();
  private readonly userStorageManager = new UserStorageManager();

  readonly checkoutRepository = this.core.createRepository(
    (client) =>
      new CheckoutRepositoryImpl(new TaskRepository(client), client, this.userStorageManager),
  );
  readonly csContactInformationRepository = this.core.csContactInformationRepository;
  readonly paymentProfileRepository = this.core.createRepository(
    (client) =>
      new PaymentProfileRepositoryImpl(client, {
        submitData: () => Promise.reject(new Error('No vault form is mounted')),
      }),
  );
  readonly userRepository = this.core.userRepository;
}
