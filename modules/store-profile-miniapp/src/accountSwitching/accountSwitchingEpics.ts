import { combineEpics, mapResult, showGenericErrorToast } from 'lumtor-store-app-kit';
import { type NetworkSession, reportError } from 'lumtor-store-core';
import { exhaustMap, filter, lastValueFrom, map, switchMap, tap } from 'rxjs';
import { selectUserContactEmail } from '../shared/sharedSelectors';
import type { AppEpic, Dependencies } from '../store';
import { accountSwitchingSlice } from './accountSwitchingSlice';

const { actions } = accountSwitchingSlice;

/** What the sign-in stores when it could not read the session's token. */
const UNKNOWN_TOKEN = 'unknown token';

const loadAccountSwitchingDataEpic: AppEpic = (
  action$,
  state$,
  { repositoryProvider: { accountSwitchingRepository }, sessionManager },
) =>
  action$.pipe(
    filter(actions.loadAccountSwitchingData.match),
    switchMap(() =>
      accountSwitchingRepository.updateEmail(
        sessionManager.getUserSession()?.userId,
        selectUserContactEmail(state$.value),
      ),
    ),
    switchMap(() =>
      accountSwitchingRepository.getAllAccountSwitchingData().pipe(
        map((accounts) =>
          accounts.map(({ city, countryCode, email, userId }) => ({
            city,
            countryCode,
            email,
            userId,
          })),
        ),
        mapResult(actions.loadAccountSwitchingDataSuccess, () =>
          actions.loadAccountSwitchingDataSuccess([]),
        ),
      ),
    ),
  );

const reload = () => actions.loadAccountSwitchingData();

const deleteAccountSwitchingDataEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.deleteAccountSwitchingData.match),
    switchMap(({ payload: userId }) =>
      repositoryProvider.accountSwitchingRepository
        .deleteAccountSwitchingData(userId)
        .pipe(mapResult(reload, reload)),
    ),
  );

const enableAccountSwitchingEpic: AppEpic = (
  action$,
  _state$,
  { profileEvents, repositoryProvider },
) =>
  action$.pipe(
    filter(actions.enableAccountSwitching.match),
    switchMap(() =>
      repositoryProvider.accountSwitchingRepository.enableAccountSwitching().pipe(
        tap(profileEvents.emitOnAccountSwitchingAdd),
        mapResult(
          () => actions.enableAccountSwitchingSuccess(),
          () => actions.enableAccountSwitchingFailure(),
        ),
      ),
    ),
  );

interface HostSessions extends Partial<NetworkSession> {
  userId: string;
  featureFlags?: string[];
  locale: string;
}

/** Waits for all three responses also when one fails, so that a rollback cannot be overtaken. */
const sendSessions = async (
  { localeApiRequests, sessionApiRequests }: Dependencies,
  { baseUrl, featureFlags, locale, lumtorMetaInfo, openConsentTopic, token, userId }: HostSessions,
): Promise<boolean> => {
  const results = await Promise.allSettled(
    [
      sessionApiRequests.updateNetworkSessionNative(
        baseUrl,
        openConsentTopic,
        token,
        lumtorMetaInfo,
      ),
      sessionApiRequests.updateUserSessionNative(userId, featureFlags),
      localeApiRequests.updateLocaleNative(locale),
    ].map((request$) => lastValueFrom(request$)),
  );
  const refusal = results.find((result) => result.status === 'rejected');
  if (refusal) reportError(refusal.reason, 'The host did not take the sessions');
  return !refusal;
};

const switchAccount = async (dependencies: Dependencies, userId: string) => {
  const { localeManager, profileEvents, repositoryProvider, requestCart, sessionManager } =
    dependencies;
  const account = await lastValueFrom(
    repositoryProvider.accountSwitchingRepository.getAccountSwitchingData(userId),
  );
  if (!account || account.token === UNKNOWN_TOKEN) {
    return actions.switchToAccountFailure();
  }

  const previous: HostSessions = {
    userId: '',
    ...sessionManager.getUserSession(),
    ...sessionManager.getNetworkSession(),
    locale: localeManager.getLocale(),
  };
  const isSwitched = await sessionManager.switchAccount(async () => {
    if (await sendSessions(dependencies, { ...account, locale: account.countryCode })) return true;
    // Otherwise the host could hold one account's token with the other's user id. A customer who has
    // logged out meanwhile stays logged out.
    if (sessionManager.getNetworkSession()?.token) {
      await sendSessions(dependencies, previous);
      // The app has emptied its cart at the change of customer.
      requestCart();
    }
    return false;
  });
  if (isSwitched) {
    profileEvents.emitOnAccountSwitchingSave();
    return actions.switchToAccountSuccess();
  }

  showGenericErrorToast(dependencies);
  return actions.switchToAccountFailure();
};

const switchToAccountEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(actions.switchToAccount.match),
    // A second switch would take half-switched sessions for the ones to roll back to.
    exhaustMap(({ payload: userId }) => switchAccount(dependencies, userId)),
  );

export const accountSwitchingEpics = combineEpics(
  loadAccountSwitchingDataEpic,
  deleteAccountSwitchingDataEpic,
  enableAccountSwitchingEpic,
  switchToAccountEpic,
);
