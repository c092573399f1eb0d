import { EMPTY, map, type Observable, switchMap, take, timer } from 'rxjs';
import type { AppDependencies } from './store';

/** How long the host may take to launch a payment's completion after the customer's return. */
export const RELAUNCH_TIMEOUT = 1000;

/**
 * Emits once the app is in front. Phones open no other app from the background, and on Android
 * expo-web-browser reports no failure then. Emits false if the customer has come back for another
 * launch, such as the completion of a payment on an earlier provider's page.
 */
export const waitForForeground = ({
  appStateStatus$,
  isLatestLaunch,
}: Pick<AppDependencies, 'appStateStatus$' | 'isLatestLaunch'>): Observable<boolean> =>
  appStateStatus$.pipe(
    switchMap((status, index) =>
      status === 'active' ? timer(index === 0 ? 0 : RELAUNCH_TIMEOUT) : EMPTY,
    ),
    take(1),
    map(isLatestLaunch),
  );
