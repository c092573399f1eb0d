import { RepositoryProviderImpl, UserStorageManager } from 'lumtor-store-core';
import { TaskRepository } from 'lumtor-store-page-platform';
import { cardVault } from 'lumtor-store-platform';
import { CheckoutRepositoryImpl } from './checkout/repository/CheckoutRepositoryImpl';
import { PaymentProfileRepositoryImpl } from './paymentProfile/PaymentProfileRepositoryImpl';
import { WalletRepositoryImpl } from './wallet/repository/WalletRepositoryImpl';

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
    (client) => new PaymentProfileRepositoryImpl(client, cardVault),
  );
  readonly userRepository = this.core.userRepository;
  readonly walletRepository = this.core.createRepository(
    (client) => new WalletRepositoryImpl(client, this.userStorageManager),
  );
}
