import { combineEpics, type Epic, mapResult, showGenericErrorToast } from 'lumtor-store-app-kit';
import { isInvalidDataError, type UserRepository } from 'lumtor-store-core';
import type { ToastProvider } from 'lumtor-store-design-system';
import { filter, switchMap } from 'rxjs';
import { addressSpecificationFormSlice } from './addressSpecificationFormSlice';

interface Dependencies {
  repositoryProvider: { userRepository: Pick<UserRepository, 'updateAddressSpecification'> };
  toastProvider: Pick<ToastProvider, 'show'>;
}

const { actions } = addressSpecificationFormSlice;

export const addressSpecificationFormSubmissionEpic: Epic<unknown, Dependencies> = (
  action$,
  _state$,
  { repositoryProvider, toastProvider },
) =>
  action$.pipe(
    filter(actions.submitAddressSpecification.match),
    // Not `submitMap`: each submission holds all details, also those of the one that it cancels.
    switchMap(({ payload }) =>
      repositoryProvider.userRepository.updateAddressSpecification(payload).pipe(
        mapResult(
          () => [
            actions.submitAddressSpecificationSuccess(),
            actions.fetchAddressSpecificationSuccess(payload),
            actions.setShowOnCheckout(false),
          ],
          ({ serverError }) => {
            if (isInvalidDataError(serverError))
              return actions.submitAddressSpecificationFailure(serverError);
            showGenericErrorToast({ toastProvider });
            return actions.submitAddressSpecificationReset();
          },
        ),
      ),
    ),
  );

export const addressSpecificationFormEpics = combineEpics(addressSpecificationFormSubmissionEpic);
