import {
  combineEpics,
  isSuccess,
  mapResult,
  SchemaUrl,
  showGenericErrorToast,
  submitMap,
} from 'lumtor-store-app-kit';
import { defer, filter, map, switchMap } from 'rxjs';
import type { AppEpic } from '../../store';
import { requireValue } from '../requireValue';
import { commercialConsentSlice } from './commercialConsentSlice';

const { actions } = commercialConsentSlice;

const retrieveCommercialConsentEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.retrieveCommercialConsent.match),
    switchMap(({ payload: { optInToken } }) =>
      defer(() =>
        repositoryProvider.consentRequestRepository.publicConsent(
          ['MISC_COMMERCIAL_EMAILS'],
          'NARROW',
          requireValue(state$.value.registrationSharedState.country, 'country'),
          optInToken,
        ),
      ).pipe(
        mapResult(
          actions.retrieveCommercialConsentSuccess,
          actions.retrieveCommercialConsentFailure,
        ),
      ),
    ),
  );

const updateCommercialConsentEpic: AppEpic = (
  action$,
  state$,
  { analyticsHelper, repositoryProvider, toastProvider },
) =>
  action$.pipe(
    filter(actions.updateCommercialConsent.match),
    submitMap(commercialConsentSlice, ({ payload: { decision, optInToken } }) =>
      defer(() => {
        const { consentState } = state$.value.commercialConsent;
        const consent = requireValue(
          isSuccess(consentState) ? consentState.data[0] : undefined,
          'consent request',
        );
        const declaration = {
          consentRequestLocale: consent.consentTextLocale,
          consentRequestTextId: consent.consentTextId,
          agreement: decision,
        };
        const country = requireValue(state$.value.registrationSharedState.country, 'country');
        return repositoryProvider.consentRequestRepository
          .publicUpdate([declaration], country, optInToken)
          .pipe(map(() => consent));
      }).pipe(
        mapResult(
          ({ consentId, consentTextId }) => {
            const topic = {
              topic_id: consentId,
              text_id: consentTextId,
              established_decision: decision,
            };
            analyticsHelper.trackGenericAction('tap', 'button', [
              { schema: SchemaUrl.Consent, data: { topics: [topic] } },
            ]);
            return actions.updateCommercialConsentSuccess(decision);
          },
          (failure) => {
            showGenericErrorToast({ toastProvider });
            return actions.updateCommercialConsentFailure(failure);
          },
        ),
      ),
    ),
  );

export const commercialConsentEpics = combineEpics(
  retrieveCommercialConsentEpic,
  updateCommercialConsentEpic,
);
