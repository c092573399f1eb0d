import {
  convertKeysToSnakeCase,
  format,
  Header,
  isHttpResponseError,
  LocaleManager,
  type NetworkClient,
  parseResponse,
  SessionManager,
} from 'lumtor-store-core';
import {
  catchError,
  defer,
  dematerialize,
  filter,
  from,
  materialize,
  type Observable,
  type ObservableInput,
  of,
  switchMap,
  throwError,
} from 'rxjs';
import { ChangeTracker } from '../ChangeTracker';
import {
  type NewPaymentOption,
  PaymentMethod,
  type PaymentProfile,
  PaymentProfileSchema,
} from './PaymentProfile';

export enum PaymentProfilePath {
  PaymentProfile = 'payment-profile',
  PaymentOptions = 'payment-profile/payment-options',
  PaymentOption = 'payment-profile/payment-options/%s',
  PreferredPaymentOption = 'payment-profile/preferred-payment-option/%s',
}

export interface CardVault {
  /** Sends `data` and the values of the mounted vault fields to the API, through the vault. */
  submitData(
    data: object,
    path: string,
    method: 'POST',
    headers: Record<string, string>,
  ): Promise<unknown>;
}

/** Every change except a deletion emits the whole profile, read again afterwards. */
export class PaymentProfileRepositoryImpl {
  /** What the checkout shows may be an older profile. */
  readonly changes = new ChangeTracker<PaymentProfile>();

  constructor(
    private readonly networkClient: NetworkClient,
    private readonly vault: CardVault,
  ) {}

  getPaymentProfile(): Observable<PaymentProfile> {
    return this.changes.read(
      this.networkClient
        .get(PaymentProfilePath.PaymentProfile)
        .pipe(parseResponse(PaymentProfileSchema, 'GET payment-profile')),
    );
  }

  createNewPaymentOption(option: NewPaymentOption): Observable<PaymentProfile> {
    const path = PaymentProfilePath.PaymentOptions;
    return this.change(() =>
      option.paymentMethod === PaymentMethod.Card
        ? this.submitThroughVault(path, option)
        : this.networkClient.post(path, option),
    );
  }

  updatePaymentOption(id: string, option: NewPaymentOption): Observable<PaymentProfile> {
    return this.change(() => {
      const path = format(PaymentProfilePath.PaymentOption, id);
      return option.paymentMethod === PaymentMethod.Card
        ? this.submitThroughVault(path, option)
        : this.networkClient.put(path, option);
    });
  }

  setPreferredPaymentOption(id: string): Observable<PaymentProfile> {
    return this.change(() =>
      this.networkClient.put(format(PaymentProfilePath.PreferredPaymentOption, id)),
    );
  }

  /** An option that is already gone counts as deleted: the response to an earlier try was lost. */
  deletePaymentOption(id: string): Observable<unknown> {
    return this.changes.change(
      this.networkClient.delete(format(PaymentProfilePath.PaymentOption, id)),
      catchError((error) =>
        isHttpResponseError(error) && error.response.status === 404
          ? of(undefined)
          : throwError(() => error),
      ),
    );
  }

  private change(request: () => ObservableInput<unknown>) {
    return this.changes.change(
      defer(request),
      switchMap(() => this.getPaymentProfile()),
    );
  }

  /** The server expects POST here for an update too. */
  private submitThroughVault(path: string, option: NewPaymentOption): ObservableInput<unknown> {
    const sessions = SessionManager.getInstance();
    const device = sessions.getDeviceSession();
    const network = sessions.getNetworkSession();
    if (!device || !network) return throwError(() => 'Could not fetch network or device session');

    const response = this.vault.submitData(
      convertKeysToSnakeCase({ ...option }),
      `/api/${device.apiVersion}/${path}`,
      'POST',
      {
        [Header.AcceptLanguage]: LocaleManager.getInstance().getLocale(),
        [Header.LumtorAgent]: `${device.clientId};${device.appVersion}-${device.appBuild}`,
        [Header.LumtorAuthToken]: network.token ?? '',
        [Header.LumtorDeviceId]: device.deviceId,
      },
    );
    // The vault bypasses the REST client, which drops what comes too late for the customer.
    return from(response).pipe(materialize(), filter(sessions.captureCustomer()), dematerialize());
  }
}
