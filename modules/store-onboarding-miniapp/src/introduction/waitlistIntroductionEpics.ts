/*
 * Loads the intro and the waves in parallel on each `retrieveIntro` and reports a single result.
 * `forkJoin` emits only once both have completed, so the screen never gets one without the other.
 * A new request makes `switchMap` drop the one still running.
 */
import { mapResult } from 'lumtor-store-app-kit';
import { filter, forkJoin, switchMap } from 'rxjs';
import type { AppEpic } from '../store';
import {
  retrieveIntro,
  retrieveIntroFailure,
  retrieveIntroSuccess,
} from './waitlistIntroductionSlice';

export const retrieveWaitlistIntroEpic: AppEpic = (
  action$,
  _state$,
  { repositoryProvider: { waitlistRepository } },
) =>
  action$.pipe(
    filter(retrieveIntro.match),
    switchMap(() =>
      forkJoin({ intro: waitlistRepository.intro(), waves: waitlistRepository.waves() }).pipe(
        mapResult(retrieveIntroSuccess, retrieveIntroFailure),
      ),
    ),
  );
