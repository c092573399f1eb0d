import { RepositoryProviderImpl } from 'lumtor-store-core';
import { WaitlistRepositoryImpl } from './WaitlistRepositoryImpl';

export class OnboardingRepositoryProviderImpl {
  private static instance?: OnboardingRepositoryProviderImpl;

  static getInstance(): OnboardingRepositoryProviderImpl {
    OnboardingRepositoryProviderImpl.instance ??= new OnboardingRepositoryProviderImpl();
    return OnboardingRepositoryProviderImpl.instance;
  }

  private readonly shared = RepositoryProviderImpl.getInstance();

  readonly consentRequestRepository = this.shared.consentRequestRepository;
  readonly userRepository = this.shared.userRepository;
  readonly waitlistRepository = this.shared.createRepository(
    (client) => new WaitlistRepositoryImpl(client),
  );
}
