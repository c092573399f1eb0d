import { isAnyOf } from '@reduxjs/toolkit';
import { combineEpics, mapResult } from 'lumtor-store-app-kit';
import { getAvailableSupportContactItems } from 'lumtor-store-core';
import { filter, switchMap } from 'rxjs';
import { isTwoFactorAuthenticationError } from '../repositories/serverErrors';
import type { AppEpic } from '../store';
import { phoneResetEmailSentSlice } from './phoneResetEmailSentSlice';

const {
  loadSupportContactFailure,
  loadSupportContactSuccess,
  onComponentDidMount,
  sendResetPhoneEmail,
  sendResetPhoneEmailFailure,
  sendResetPhoneEmailSuccess,
} = phoneResetEmailSentSlice.actions;

const resetPhoneNumberEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(isAnyOf(onComponentDidMount, sendResetPhoneEmail)),
    switchMap(() =>
      repositoryProvider.userRepository.resetPhoneNumber().pipe(
        mapResult(
          () => sendResetPhoneEmailSuccess(),
          (failure) =>
            // The rate limit means that a link was sent a moment ago.
            isTwoFactorAuthenticationError(failure.serverError)
              ? sendResetPhoneEmailSuccess()
              : sendResetPhoneEmailFailure(failure),
        ),
      ),
    ),
  );

/** Loads the support contacts. */
const initialize: AppEpic = (action$, _state$, { repositoryProvider, sessionManager }) =>
  action$.pipe(
    filter(onComponentDidMount.match),
    switchMap(() =>
      repositoryProvider.csContactInformationRepository.getPublicCSContactInfo().pipe(
        switchMap(({ contactDetails }) =>
          getAvailableSupportContactItems(contactDetails, sessionManager.getDeviceSession()),
        ),
        mapResult(loadSupportContactSuccess, loadSupportContactFailure),
      ),
    ),
  );

export const phoneResetEpics = combineEpics(resetPhoneNumberEpic, initialize);
