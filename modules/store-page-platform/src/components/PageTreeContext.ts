import { createContext, use } from 'react';
import type { OnZMLAction } from '../context';
import type { ComponentExpressionPaths } from '../data';
import type { ParsePageExpression } from '../expressions';
import type { TriggerUnavailabilityChangeAnalytics } from '../tile';

/** What the components of one tree share. A page has one each for its header, body and footer. */
export interface PageTree {
  componentExpressionPaths: ComponentExpressionPaths;
  parsePageExpression: ParsePageExpression;
  onZMLAction: OnZMLAction;
  onPullToRefresh?: () => void;
  triggerUnavailabilityChangeAnalytics: TriggerUnavailabilityChangeAnalytics;
}

export const PageTreeContext = createContext<PageTree | undefined>(undefined);

export const usePageTree = (): PageTree => {
  const tree = use(PageTreeContext);
  if (!tree) throw new Error('usePageTree must be used inside PageTreeView');
  return tree;
};
