import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';
import { distinctUntilChanged, type Observable } from 'rxjs';

const TAG = 'LumtorPage';

/** The view that keeps the screen on. There is one switch for all pages. */
let holder: object | undefined;
/** The calls are asynchronous, and a release must not overtake its activation. */
let lastCall = Promise.resolve();

/** A browser may refuse, and Android fails without an activity. The screen then just sleeps. */
const ignoreFailure = () => {};

const setHolder = (next: object | undefined): void => {
  if (next === holder) return;
  holder = next;
  // Android forgets the switch with its activity, but expo-keep-awake only sets it again after a release.
  lastCall = lastCall.then(() => deactivateKeepAwake(TAG)).catch(ignoreFailure);
  if (next) lastCall = lastCall.then(() => activateKeepAwakeAsync(TAG)).catch(ignoreFailure);
};

/** Keeps the screen on while the page is focused and asks for it; otherwise lets it sleep. */
export const useKeepAwake = (pageIsFocused: Observable<boolean>, keepAwake: boolean): void => {
  useEffect(() => {
    const view = {};
    const subscription = pageIsFocused
      .pipe(distinctUntilChanged())
      .subscribe((isFocused) => setHolder(isFocused && keepAwake ? view : undefined));
    return () => {
      subscription.unsubscribe();
      if (holder === view) setHolder(undefined);
    };
  }, [pageIsFocused, keepAwake]);
};
