import { PreservedStates } from 'lumtor-store-design-system';
import type { PageComponent } from '../document';
import type { InternalState } from './PageData';

const statesByPage = new WeakMap<InternalState, PreservedStates>();

/** What the customer has set the controls of a page view to. Lives as long as the page's own state. */
export const getControlStates = (liveState: InternalState): PreservedStates => {
  const existing = statesByPage.get(liveState);
  if (existing) return existing;
  const created = new PreservedStates();
  statesByPage.set(liveState, created);
  return created;
};

/** Of the component and all its descendants. */
export const getComponentIds = (component: PageComponent): string[] => {
  const children =
    component.type === 'BLOCK' ? component.children : 'child' in component ? [component.child] : [];
  return [
    component.id,
    ...(children ?? []).flatMap((child) => (child ? getComponentIds(child) : [])),
  ];
};
