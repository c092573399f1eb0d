import { firstValueFrom } from 'rxjs';
import { AppRepositoryProviderImpl } from './AppRepositoryProviderImpl';
import { PaymentsApi } from './PaymentsApi';

const repository = () => AppRepositoryProviderImpl.getInstance().checkoutRepository;

/** The host asks about the cached checkout whether or not a root is mounted. */
export const registerAppRequestHandlers = (): void => {
  const requests = PaymentsApi.requests();
  requests.registerCheckoutStateDataRequestHandler(() =>
    firstValueFrom(repository().getCurrentCheckoutStateData()),
  );
  requests.registerResetCheckoutStateDataRequestHandler(() =>
    firstValueFrom(repository().resetCachedCheckoutInfo()),
  );
  requests.registerHasOngoingGenericCheckoutRequestHandler(() =>
    firstValueFrom(repository().hasOngoingGenericCheckout()),
  );
};
