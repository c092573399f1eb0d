import { debounceTime, defer, map, type Observable, pairwise, startWith, tap } from 'rxjs';
import type { PresentationalComponent } from '../document';

export const ANALYTICS_VIEW_TRACKING_DEBOUNCE = 250;

/** What one block's list shows at the moment. */
export interface VisibleItemsReport {
  /** Whether the block is the root of the page's body. */
  isRoot: boolean;
  component: PresentationalComponent;
  visibleItems: readonly PresentationalComponent[];
}

export interface VisibleComponent {
  component: PresentationalComponent;
  /** By identity: a component that new page data rebuilt is seen for the first time. */
  wasPreviouslyVisible: boolean;
}

/** Emits all visible components of a page, nested ones too, each time its lists come to rest. */
export const createVisiblePageComponentsObservable = (
  reports$: Observable<VisibleItemsReport>,
  debounce = ANALYTICS_VIEW_TRACKING_DEBOUNCE,
): Observable<VisibleComponent[]> =>
  defer(() => {
    let rootId: string | undefined;
    const visibilityOwnership = new Map<string, readonly PresentationalComponent[]>();

    // `ancestors` ends the walk in a page that gives a block and its child the same id.
    const visibleIn = (id: string, ancestors: string[]): PresentationalComponent[] => {
      const items = ancestors.includes(id) ? undefined : visibilityOwnership.get(id);
      return items?.flatMap((item) => [item, ...visibleIn(item.id, [...ancestors, id])]) ?? [];
    };

    return reports$.pipe(
      tap(({ isRoot, component, visibleItems }) => {
        if (isRoot) rootId = component.id;
        visibilityOwnership.set(component.id, visibleItems);
      }),
      debounceTime(debounce),
      map(() => (rootId === undefined ? [] : visibleIn(rootId, []))),
      startWith([]),
      pairwise(),
      map(([previous, current]) => {
        const seen = new Set(previous);
        return current.map((component) => ({
          component,
          wasPreviouslyVisible: seen.has(component),
        }));
      }),
    );
  });
