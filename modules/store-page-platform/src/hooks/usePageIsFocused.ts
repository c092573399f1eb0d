import type { ListenerHandle } from 'lumtor-store-platform';
import { useEffect, useMemo, useState } from 'react';
import { BehaviorSubject, distinctUntilChanged, type Observable } from 'rxjs';

/** The host's appear and disappear events. `ShoppingApi.events()` is one. */
export interface PageIsFocusedDependencies {
  addOnPageAppearEventListener(listener: (viewId: string) => void): ListenerHandle;
  addOnPageDisappearEventListener(listener: (viewId: string) => void): ListenerHandle;
  removeOnPageAppearEventListener(handle: ListenerHandle): void;
  removeOnPageDisappearEventListener(handle: ListenerHandle): void;
}

/** True from the first render until the host reports that the view has disappeared. */
export const usePageIsFocused = (
  viewId: string,
  {
    addOnPageAppearEventListener: addAppear,
    addOnPageDisappearEventListener: addDisappear,
    removeOnPageAppearEventListener: removeAppear,
    removeOnPageDisappearEventListener: removeDisappear,
  }: PageIsFocusedDependencies,
): Observable<boolean> => {
  const [subject] = useState(() => new BehaviorSubject(true));

  useEffect(() => {
    const setFocus = (isFocused: boolean) => (reportedViewId: string) => {
      if (reportedViewId === viewId) subject.next(isFocused);
    };
    const appear = addAppear(setFocus(true));
    const disappear = addDisappear(setFocus(false));
    return () => {
      removeAppear(appear);
      removeDisappear(disappear);
    };
  }, [viewId, subject, addAppear, addDisappear, removeAppear, removeDisappear]);

  return useMemo(() => subject.pipe(distinctUntilChanged()), [subject]);
};
