import type { PagePresentationType, ZMLAction, ZMLColor, ZMLPadding } from 'lumtor-store-core';
import type { PageAnalytics, PageComponent, PresentationalComponent } from './PageComponent';

interface HeaderAccessibility {
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

export interface PageHeaderImage<Tree = PresentationalComponent> {
  imageId: string;
  height?: number;
  /** Width and height, joined by "/". */
  aspectRatio?: string;
  overlay?: { position?: 'TOP' | 'BOTTOM'; margin?: number; pageComponent?: Tree };
}

export interface DefaultPageHeader<Tree = PresentationalComponent> extends HeaderAccessibility {
  type: 'DEFAULT';
  title?: string;
  image?: PageHeaderImage<Tree>;
  buttons?: Tree;
  padding?: ZMLPadding;
  isCollapsed?: boolean;
}

export interface ZMLPageHeader<Tree = PresentationalComponent> {
  type: 'ZML';
  component?: Tree;
}

export interface StaticPageHeader extends HeaderAccessibility {
  type: 'STATIC';
  title?: string;
  backgroundColor?: ZMLColor;
}

/**
 * A header of an unknown type is rendered as "DEFAULT". Processing resolves one tree per header;
 * any other reaches the views as it was sent.
 */
export type PageHeader<Tree = PresentationalComponent> =
  DefaultPageHeader<Tree> | ZMLPageHeader<Tree> | StaticPageHeader;

/** "additive" and "maximum" both apply the device's inset. */
export type SafeAreaEdges = Partial<
  Record<'top' | 'right' | 'bottom' | 'left', 'additive' | 'maximum' | (string & {})>
>;

export interface PagePresentation {
  type?: PagePresentationType;
  style?: { opacity?: number; backgroundColor?: ZMLColor; safeAreaEdges?: SafeAreaEdges };
  behavior?: { keepAwake?: boolean };
  /** Full screen only. */
  enableKeyboardHandling?: boolean;
  /** Bottom sheet only: the greatest height of its content. */
  height?: number;
  /** Bottom sheet only; rendered as it was sent. */
  footer?: PresentationalComponent;
  /** Bottom sheet only. */
  onDismiss?: ZMLAction;
}

/** A screen as the server describes it. */
export interface PageDocument<HeaderTree = PageComponent> {
  /** The screen name in analytics. */
  id: string;
  header?: PageHeader<HeaderTree>;
  body: PageComponent;
  presentation?: PagePresentation;
  analytics?: PageAnalytics;
  featureFlags?: unknown[];
}
