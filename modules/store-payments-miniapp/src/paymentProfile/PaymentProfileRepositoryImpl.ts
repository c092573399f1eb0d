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
  BehaviorSubject,
  catchError,
  concatMap,
  defer,
  distinctUntilChanged,
  map,
  type Observable,
  type ObservableInput,
  of,
  switchMap,
  tap,
  throwError,
} from 'rxjs';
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

/** Mirrors `source$`, and calls `onEnd` once: before its first value, or when it ends without one. */
const callOnEnd = <Value>(source$: Observable<Value>, onEnd: () => void): Observable<Value> =>
  defer(() => {
    let hasEnded = false;
    const end = () => {
      if (!hasEnded) onEnd();
      hasEnded = true;
    };
    return source$.pipe(tap({ next: end, error: end, complete: end, unsubscribe: end }));
  });

/** Every change except a deletion emits the whole profile, read again afterwards. */
export class PaymentProfileRepositoryImpl {
  private readonly runningChanges$ = new BehaviorSubject(0);
  /** Counts the changes that have ended, whatever the outcome: a lost response can hide a success. */
  private revision = 0;
  /** Undefined after a change, until a later profile arrives. */
  private latestProfile?: PaymentProfile;

  /** Also true for a change that an earlier launch left behind. */
  readonly isChanging$ = this.runningChanges$.pipe(
    map((count) => count > 0),
    distinctUntilChanged(),
  );

  constructor(
    private readonly networkClient: NetworkClient,
    private readonly vault: CardVault,
  ) {}

  /** Whether no change was sent since `profile` was read, here or by an earlier launch. */
  isLatest(profile: PaymentProfile | undefined): boolean {
    return profile !== undefined && profile === this.latestProfile;
  }

  /** Reads again if a change ended in the meantime, since the response may not include it. */
  getPaymentProfile(): Observable<PaymentProfile> {
    return defer(() => {
      const { revision } = this;
      return this.networkClient.get(PaymentProfilePath.PaymentProfile).pipe(
        parseResponse(PaymentProfileSchema, 'GET payment-profile'),
        concatMap((profile) => {
          if (revision !== this.revision) return this.getPaymentProfile();
          this.latestProfile = profile;
          return of(profile);
        }),
      );
    });
  }

  /** For a change that the server made by itself. */
  getChangedPaymentProfile(): Observable<PaymentProfile> {
    return defer(() => {
      this.expireProfile();
      return this.getPaymentProfile();
    });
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
    return this.track(
      this.send(() => this.networkClient.delete(format(PaymentProfilePath.PaymentOption, id))).pipe(
        catchError((error) =>
          isHttpResponseError(error) && error.response.status === 404
            ? of(undefined)
            : throwError(() => error),
        ),
      ),
    );
  }

  private change(request: () => ObservableInput<unknown>) {
    return this.track(this.send(request).pipe(switchMap(() => this.getPaymentProfile())));
  }

  private send(request: () => ObservableInput<unknown>) {
    return callOnEnd(defer(request), () => this.expireProfile());
  }

  private expireProfile() {
    this.revision += 1;
    this.latestProfile = undefined;
  }

  private track<Value>(change$: Observable<Value>) {
    const add = (count: number) => this.runningChanges$.next(this.runningChanges$.value + count);
    return defer(() => {
      add(1);
      return callOnEnd(change$, () => add(-1));
    });
  }

  /** The server expects POST here for an update too. */
  private submitThroughVault(path: string, option: NewPaymentOption): ObservableInput<unknown> {
    const sessions = SessionManager.getInstance();
    const device = sessions.getDeviceSession();
    const network = sessions.getNetworkSession();
    if (!device || !network) return throwError(() => 'Could not fetch network or device session');

    return this.vault.submitData(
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
  }
}
