import type { HostPage } from './hostPages';

/** What lies above the tabs: a root of the system, or a page of the host's own. */
export type Screen = { viewId: string } & (
  | { kind: 'root'; name: string; properties: Record<string, unknown> }
  | { kind: 'page'; page: HostPage }
);

export interface Snackbar {
  viewId: string;
  message: string;
  pageId?: string;
  pageParams?: Record<string, unknown>;
  /** In milliseconds; the root has its own idea without it. */
  dismissTimeout?: number;
  timestamp: number;
}

export interface Shown {
  tab: string;
  /** Each tab stays where the customer left it. */
  visited: readonly string[];
  screens: readonly Screen[];
  /** Counts up when all views have to be mounted anew. */
  mounting: number;
  /** The system's dialogs want their root above everything. */
  overlay: boolean;
  snackbar?: Snackbar;
  toast?: { message: string; seconds: number };
  /** In cents; absent until the system has told it. */
  badgeTotal?: number;
}

export const nothingShown: Shown = {
  tab: 'shop',
  visited: ['shop'],
  screens: [],
  mounting: 0,
  overlay: false,
};

export const chooseTab = (shown: Shown, tab: string): Shown => ({
  ...shown,
  tab,
  visited: shown.visited.includes(tab) ? shown.visited : [...shown.visited, tab],
  screens: [],
});

/** Views take their texts once: a tab that nobody sees is mounted when the customer comes back. */
export const forgetHiddenTabs = (shown: Shown): Shown => ({ ...shown, visited: [shown.tab] });

export const mountAnew = (shown: Shown): Shown => ({
  ...forgetHiddenTabs(shown),
  mounting: shown.mounting + 1,
});

/** Every view that is on the phone's display has an id of its own. */
export const openScreen = (shown: Shown, screen: Screen): Shown => ({
  ...shown,
  screens: [...shown.screens.filter(({ viewId }) => viewId !== screen.viewId), screen],
});

/** A tab's view can't be closed, and whoever asks for it is asked nothing. */
export const closeView = (shown: Shown, viewId: string | undefined): Shown => ({
  ...shown,
  screens: shown.screens.filter((screen) => screen.viewId !== viewId),
});

/** The view that the customer looks at. */
export const viewInFront = ({ tab, screens }: Shown): string => screens.at(-1)?.viewId ?? tab;
