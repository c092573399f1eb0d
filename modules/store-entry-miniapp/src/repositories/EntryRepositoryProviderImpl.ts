/*
 * Offers the entry flow one shared set of repositories. Some are taken over from the core
 * provider, so both work with the same instances, and the rest are created here.
 */
import {
  AccountSwitchingRepositoryImpl,
  RepositoryProviderImpl,
  SessionManager,
} from 'lumtor-store-core';
import { UserOnboardingRepositoryImpl } from './UserOnboardingRepositoryImpl';

export class EntryRepositoryProviderImpl {
  private static instance?: EntryRepositoryProviderImpl;

  static getInstance(): EntryRepositoryProviderImpl {
    EntryRepositoryProviderImpl.instance ??= new EntryRepositoryProviderImpl();
    return EntryRepositoryProviderImpl.instance;
  }

  /**
   * Must stay above the fields that use it, because field initialisers run from top to bottom.
   */
  private readonly core = RepositoryProviderImpl.getInstance();

  readonly accountSwitchingRepository = new AccountSwitchingRepositoryImpl();
  readonly consentRequestRepository = this.core.consentRequestRepository;
  readonly csContactInformationRepository = this.core.csContactInformationRepository;
  readonly userRepository = this.core.userRepository;
  readonly userOnboardingRepository = new UserOnboardingRepositoryImpl(
    this.core.publicNetworkClient,
    SessionManager.getInstance().getDeviceSession,
  );
}
