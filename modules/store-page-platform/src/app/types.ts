import type { Position } from 'lumtor-store-basket';
import type { ZMLActionDependencies } from 'lumtor-store-design-system';
import type { PageErrorStyle, PresentationMode, ScrollDirection } from '../context';
import type { AnalyticsContext, PageRequestParams } from '../document';
import type { PageIsFocusedDependencies } from '../hooks';

export interface LumtorPageAppProps {
  /** The host's id of the view; it is part of every message to the host. */
  viewId: string;
  pageId: string;
  /** The page is fetched again when their content changes. */
  requestParams?: PageRequestParams;
  presentationMode?: PresentationMode;
  /** The target of fly-to-basket animations. */
  basketPosition?: Position;
  featureFlags?: readonly { name: string }[];
  errorStyle?: PageErrorStyle;
  showLoadingIndicator?: boolean;
  /**
   * Keeps the page in the store after an unmount, so that its next mount shows it at once. The mini-app
   * dispatches `pageUnmount` itself when it no longer needs the page.
   */
  keepsState?: boolean;
  /** Added behind the page's own contexts in every analytics event. */
  analyticsContexts?: readonly AnalyticsContext[];
  usePageIsFocusedDependencies: PageIsFocusedDependencies;
  zmlActionDependencies: ZMLActionDependencies;
  onScrollDirectionChange?: (direction: ScrollDirection) => void;
  /** Called by the header's back or close button, and when a bottom sheet has closed. */
  onPageDismiss?: () => void;
  /** Called when the page cannot be fetched or rendered. */
  onPageLoadError?: () => void;
  onPageLoadSuccess?: () => void;
}
