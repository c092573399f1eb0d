/*
 * Runs the side effects behind the waitlist overview: loading, picking a gift, accepting the
 * consent request, logging out and going to the profile. Each epic waits for one slice action,
 * calls a repository or emits an event, and answers with success or failure actions where the
 * state has to change. The waves, the feature flags and the consent request are fetched together
 * and succeed or fail as one result, while the position travels separately. Where a repeated
 * action could do harm, the epic ignores it until the first has finished.
 */
import type { Action } from '@reduxjs/toolkit';
import { combineEpics, mapResult } from 'lumtor-store-app-kit';
import {
  type ConsentRequest,
  type ConsentRequestRepository,
  LumtorError,
  type User,
} from 'lumtor-store-core';
import { giftCampaignContext, giftSelectionContext } from 'lumtor-store-gifts';
import { confirmLogout } from 'lumtor-store-profile';
import {
  concatMap,
  endWith,
  exhaustMap,
  filter,
  forkJoin,
  ignoreElements,
  map,
  type Observable,
  of,
  shareReplay,
  switchMap,
  tap,
} from 'rxjs';
import { consentContext, ScreenName } from '../analytics';
import type { AppEpic, Dependencies } from '../store';
import { isAlreadySelectedError } from '../waitlist/waitlist';
import { selectConsentRequest } from './waitlistOverviewSelectors';
import {
  acceptConsentRequest,
  acceptConsentRequestFailure,
  acceptConsentRequestSuccess,
  logoutUser,
  redirectToMyProfile,
  retrievePosition,
  retrievePositionFailure,
  retrievePositionSuccess,
  retrieveWaitlistData,
  retrieveWaves,
  retrieveWavesFailure,
  retrieveWavesSuccess,
  selectWaitSoftener,
  selectWaitSoftenerFailure,
  selectWaitSoftenerSuccess,
} from './waitlistOverviewSlice';

const COMMERCIAL_EMAILS = 'MISC_COMMERCIAL_EMAILS';

/**
 * Asks for a request only if the decisions are known and the one for these e-mails is false or
 * absent. Unknown decisions give undefined, and so does an empty list from the repository, since
 * only its first entry is taken.
 */
const unsubscribedCommercialConsentRequest = (
  user$: Observable<User>,
  repository: ConsentRequestRepository,
): Observable<ConsentRequest | undefined> =>
  user$.pipe(
    switchMap(({ consentDecisions }) =>
      consentDecisions && !consentDecisions[COMMERCIAL_EMAILS]
        ? repository.consent(COMMERCIAL_EMAILS, 'NARROW').pipe(map(([request]) => request))
        : of(undefined),
    ),
  );

/** Emits exactly one action. */
const fetchWaves = ({ analyticsHelper, repositoryProvider }: Dependencies): Observable<Action> => {
  const { consentRequestRepository, userRepository, waitlistRepository } = repositoryProvider;
  // `forkJoin` below subscribes to the user twice, for the flags and for the consent decisions.
  // Sharing lets one `getUser` call serve both, and `refCount` drops that call when a newer load
  // cancels this one.
  const user$ = userRepository.getUser().pipe(shareReplay({ bufferSize: 1, refCount: true }));

  // Waits until all three sources have completed. An error in one of them fails the whole load, so
  // the screen gets no waves without their flags.
  return forkJoin({
    waves: waitlistRepository.waves(),
    featureFlags: user$.pipe(map(({ featureToggles }) => featureToggles)),
    consentRequest: unsubscribedCommercialConsentRequest(user$, consentRequestRepository),
  }).pipe(
    tap(({ consentRequest }) => {
      // The view is tracked only when there is a request to show, and only after the whole load
      // has succeeded.
      if (!consentRequest) return;
      analyticsHelper.trackScreen(ScreenName.WaitlistOverview, [
        consentContext(consentRequest, false),
      ]);
    }),
    mapResult(retrieveWavesSuccess, retrieveWavesFailure),
  );
};

/**
 * Both actions pass through the reducers, which set their own loading states, before the epics
 * below answer them. The position can therefore fail while the waves still show, and the other way
 * round.
 */
const retrieveWaitlistDataEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(retrieveWaitlistData.match),
    concatMap(() => [retrievePosition(), retrieveWaves()]),
  );

/**
 * A repeated request abandons the one before it, so an older response cannot overwrite a newer
 * one.
 */
const retrievePositionEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(retrievePosition.match),
    switchMap(() =>
      repositoryProvider.waitlistRepository
        .position()
        .pipe(mapResult(retrievePositionSuccess, retrievePositionFailure)),
    ),
  );

const retrieveWavesEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(retrieveWaves.match),
    switchMap(() => fetchWaves(dependencies)),
  );

const selectWaitSoftenerEpic: AppEpic = (action$, _state$, dependencies) => {
  const { analyticsHelper, repositoryProvider, toastProvider, translationProvider } = dependencies;

  /** The customer has picked elsewhere. Reloads in place first, so the carousel closes on that gift. */
  const reloadIfAlreadySelected = (action: Action): Observable<Action> => {
    // A success goes through unchanged.
    if (!selectWaitSoftenerFailure.match(action)) return of(action);
    if (!isAlreadySelectedError(action.payload)) {
      toastProvider.show(LumtorError.generic.getMessage());
      // The error is left out here, so the state holds only the slice's default message. The
      // already-selected failure keeps its payload, which lets a reader of the state tell the two
      // apart.
      return of(selectWaitSoftenerFailure());
    }
    toastProvider.show(
      translationProvider.translate(
        'Onboarding.WaitSoftenerGame.WaitSoftenerAlreadySelectedError.Title.COPY',
      ),
    );
    // Calling `fetchWaves` directly, rather than dispatching `retrieveWaves`, avoids the loading
    // state that would clear the waves from the screen. The failure goes out last, when the
    // reloaded waves are already in the store. Further picks are ignored until then, as this still
    // runs inside `exhaustMap`.
    return fetchWaves(dependencies).pipe(endWith(action));
  };

  return action$.pipe(
    filter(selectWaitSoftener.match),
    // Not `switchMap`: the server may have stored the aborted pick, and would refuse the second.
    exhaustMap(({ payload: { viewedGifts, waitSoftenerId, wave } }) =>
      repositoryProvider.waitlistRepository.setWaitsoftener(wave.id, waitSoftenerId).pipe(
        tap(() =>
          analyticsHelper.trackGenericAction('tap', 'button', [
            giftSelectionContext(wave.articles, waitSoftenerId, viewedGifts),
            giftCampaignContext(wave.id),
          ]),
        ),
        mapResult(
          () => selectWaitSoftenerSuccess({ waveId: wave.id, waitSoftenerId }),
          ({ serverError }) => selectWaitSoftenerFailure(serverError),
        ),
        concatMap(reloadIfAlreadySelected),
      ),
    ),
  );
};

const acceptConsentRequestEpic: AppEpic = (
  action$,
  state$,
  { analyticsHelper, repositoryProvider, toastProvider },
) => {
  // Also serves as the failure mapper of the update, so a missing request and a failed call end in
  // the same toast and the same action.
  const fail = () => {
    const message = LumtorError.generic.getMessage();
    toastProvider.show(message);
    return acceptConsentRequestFailure(message);
  };

  return action$.pipe(
    filter(acceptConsentRequest.match),
    exhaustMap(() => {
      // Read at the moment of the tap. It is undefined while the waves are loading or after they
      // failed to load, and nothing is sent then.
      const request = selectConsentRequest(state$.value);
      if (!request) return of(fail());
      const declaration = {
        consentRequestLocale: request.textLocale,
        agreement: true,
        consentRequestTextId: request.textId,
      };
      return repositoryProvider.consentRequestRepository.update([declaration], false).pipe(
        tap(() =>
          analyticsHelper.trackGenericAction('tap', 'button', [consentContext(request, true)]),
        ),
        mapResult(() => acceptConsentRequestSuccess(), fail),
      );
    }),
  );
};

/**
 * Further logout actions are ignored until the confirmation has run its course, so they cannot
 * start a second one on top.
 */
const logoutEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(logoutUser.match),
    exhaustMap(() =>
      confirmLogout(dependencies, dependencies.onboardingEvents.emitOnUserLogoutRequest),
    ),
  );

/**
 * Without `ignoreElements` the epic would emit the very action it listens for, which would be
 * dispatched again and loop forever.
 */
const redirectToMyProfileEpic: AppEpic = (action$, _state$, { onboardingEvents }) =>
  action$.pipe(
    filter(redirectToMyProfile.match),
    tap(() => onboardingEvents.emitOnMyProfileNavigate()),
    ignoreElements(),
  );

export const waitlistOverviewEpics = combineEpics(
  retrieveWaitlistDataEpic,
  retrievePositionEpic,
  retrieveWavesEpic,
  selectWaitSoftenerEpic,
  acceptConsentRequestEpic,
  logoutEpic,
  redirectToMyProfileEpic,
);
