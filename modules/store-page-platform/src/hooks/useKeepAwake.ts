import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';
import { distinctUntilChanged, type Observable } from 'rxjs';

const TAG = 'LumtorPage';

/** The view that keeps the screen on. There is one switch for all pages. */
let holder: object | undefined;
/** The calls are asynchronous, and a release must not overtake its activation. */
let lastCall = Promise.resolve();

const setHolder = (next: object | undefined): void => {
  const hasChanged = Boolean(next) !== Boolean(holder);
  holder = next;
  if (!hasChanged) return;
  lastCall = lastCall
    .then(() => (next ? activateKeepAwakeAsync(TAG) : deactivateKeepAwake(TAG)))
    // A browser may refuse, and Android fails without an activity. The screen then just sleeps.
    .catch(() => {});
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
