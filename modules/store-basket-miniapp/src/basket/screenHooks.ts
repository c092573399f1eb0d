import { useHostEvent } from 'lumtor-store-app-kit';
import { useLatestCallback } from 'lumtor-store-design-system';
import { useCallback, useLayoutEffect, useState } from 'react';
import type { ViewToken } from 'react-native';
import { defer, map, type Observable, Subject, tap } from 'rxjs';
import { BasketApi } from '../BasketApi';
import type { BasketItem } from '../viewModel/BasketViewModel';

interface PageLifeCycle {
  emitOnPageAppear: (viewId: string) => void;
  emitOnPageDisappear: (viewId: string) => void;
}

/** Passes on the host's appear and disappear events for this basket view. */
export const useBasketToPageLifeCycleProxy = (viewId: string, page: PageLifeCycle): void => {
  const events = BasketApi.events();
  useHostEvent(events.addOnBasketAppearEventListener, (id) => {
    if (id === viewId) page.emitOnPageAppear(viewId);
  });
  useHostEvent(events.addOnBasketDisappearEventListener, (id) => {
    if (id === viewId) page.emitOnPageDisappear(viewId);
  });
};

/** The ids of the order lines whose delete button is revealed. */
export const useExpandedState = () => {
  const [expandedItems, setExpandedItems] = useState<readonly string[]>([]);
  const addExpandedItem = useCallback(
    (id: string) => setExpandedItems((ids) => (ids.includes(id) ? ids : [...ids, id])),
    [],
  );
  const removeExpandedItem = useCallback(
    (id: string) =>
      setExpandedItems((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : ids)),
    [],
  );
  return { addExpandedItem, expandedItems, removeExpandedItem };
};

/**
 * Lets each item object through once. The items of a changed view model are new objects and count
 * again; those of old carts can be garbage-collected.
 */
export const createVisibleBasketItemObservable = (source: Observable<BasketItem[]>) =>
  defer(() => {
    const seen = new WeakSet<BasketItem>();
    return source.pipe(
      map((items) => items.filter((item) => !seen.has(item))),
      tap((items) => {
        for (const item of items) seen.add(item);
      }),
    );
  });

/** Returns the list's `onViewableItemsChanged`. */
export const useNewlyVisibleItems = (onItemsSeen: (items: BasketItem[]) => void) => {
  const [visibleItems$] = useState(() => new Subject<BasketItem[]>());
  const report = useLatestCallback(onItemsSeen);
  // Subscribes before the list's first layout, so nothing needs replaying.
  useLayoutEffect(() => {
    const subscription = createVisibleBasketItemObservable(visibleItems$).subscribe(report);
    return () => subscription.unsubscribe();
  }, [report, visibleItems$]);

  return useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<BasketItem>[] }) =>
      visibleItems$.next(
        viewableItems.filter(({ isViewable }) => isViewable).map(({ item }) => item),
      ),
    [visibleItems$],
  );
};

/** A basket that opens with 11 to 19 rows renders them in one batch, until that count changes. */
export const useBatchSize = (itemCount: number): number => {
  const [initialCount, setInitialCount] = useState<number | undefined>(itemCount);
  if (initialCount !== undefined && initialCount !== itemCount) setInitialCount(undefined);
  return initialCount !== undefined && initialCount > 10 && initialCount < 20 ? initialCount : 10;
};
