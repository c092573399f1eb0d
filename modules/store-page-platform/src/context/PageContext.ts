import type { AnalyticsRecord } from 'lumtor-store-app-kit';
import type { ZMLAction } from 'lumtor-store-core';
import { createContext, useContext } from 'react';
import type { Observable } from 'rxjs';
import type { PageAnalyticsHelper, VisibleItemsReport } from '../analytics';
import type { AnalyticsContext } from '../document';
import type { ParsePageExpressionInContext } from '../expressions';
import type { TileImageAnimator } from '../tile/TileImageAnimator';

export type PresentationMode =
  'NAVIGATION_STACK' | 'MODAL_FULL_SCREEN' | 'MODAL_OVER_CONTEXT' | 'EMBEDDED' | (string & {});

export type PageErrorStyle = 'DEFAULT' | 'CIRCLES_PLACEHOLDER' | (string & {});

export type ScrollDirection = 'UP' | 'DOWN';

/**
 * Runs an action and tracks it: as the given events, or else as a generic tap. The page's own
 * contexts are put in front of `contexts`. Never throws.
 */
export type OnZMLAction = (
  action: ZMLAction,
  contexts?: readonly AnalyticsContext[],
  analyticsEvents?: AnalyticsRecord | readonly AnalyticsRecord[],
) => void;

/** What every view of a page shares. It keeps its identity when the page's data changes. */
export interface PageContext {
  presentationMode?: PresentationMode;
  featureFlags: readonly { name: string }[];
  errorStyle: PageErrorStyle;
  showLoadingIndicator: boolean;

  analyticsHelper: PageAnalyticsHelper;
  tileImageAnimator: TileImageAnimator;
  /** Replays the current value and emits no repeats. */
  pageIsFocused: Observable<boolean>;
  /** The page's contexts, then the host's. Read it when the event fires. */
  parentAnalyticsContexts: { readonly current: AnalyticsContext[] };
  parsePageExpressionInContext: ParsePageExpressionInContext;

  onZMLAction: OnZMLAction;
  onVisibleItemsChanged: (report: VisibleItemsReport) => void;
  onPageDismiss?: () => void;
  onScrollDirectionChange: (direction: ScrollDirection) => void;
}

const Context = createContext<PageContext | undefined>(undefined);

export const PageContextProvider = Context.Provider;

export const usePageContext = (): PageContext => {
  const context = useContext(Context);
  if (!context) throw new Error('usePageContext must be used inside LumtorPageApp');
  return context;
};
