import type { HostPage } from './hostPages';

export const tabIds = ['shop', 'basket', 'profile'] as const;
export type TabId = (typeof tabIds)[number];

export type Props = Record<string, unknown>;

/** An entry of the stack above the tabs: a mini-app's root, or one of the host's own pages. */
export type Screen = {
  viewId: string;
  /** The tab that was selected when it opened. */
  tab: TabId;
  /** The view underneath stays visible, as behind a bottom sheet. */
  transparent?: boolean;
  /** Ends above the tab bar, like a page in a tab's own stack. */
  keepsTabBar?: boolean;
  /** Puts the host's back button above a root that has no way out of its own. */
  hasBackBar?: boolean;
} & ({ kind: 'root'; name: string; props: Props } | { kind: 'page'; page: HostPage });

export interface Snackbar {
  viewId: string;
  message: string;
  pageId?: string;
  pageParams?: Props;
  /** In milliseconds. The root has a default. */
  dismissTimeout?: number;
  timestamp: number;
}

export interface NavigationState {
  tab: TabId;
  /** Visited tabs stay mounted, so they keep their state. Empty while nobody is signed in. */
  mountedTabs: readonly TabId[];
  /** A root that is shown instead of the tabs and the tab bar. */
  tabsReplacement?: { name: string; props: Props };
  /** Those of the selected tab. */
  screens: readonly Screen[];
  /** Those that the other tabs keep for the next tap on them. */
  hiddenScreens: readonly Screen[];
  /** A sample launch is being prepared, so the welcome screen must not fill the gap. */
  isLaunching?: boolean;
  /** Part of every view's key: incrementing it remounts them all. */
  generation: number;
  /** Whether the FullScreenOverlay root, which renders dialogs, is mounted. */
  overlay: boolean;
  snackbar?: Snackbar;
  toast?: { message: string; seconds: number };
  /** In cents. Undefined until the app has sent it. */
  badgeTotal?: number;
}

export const noScreens = { screens: [], hiddenScreens: [] };

export const initialNavigationState: NavigationState = {
  tab: 'shop',
  mountedTabs: ['shop'],
  ...noScreens,
  generation: 0,
  overlay: false,
};

/** Goes to the start of a tab. The tab that is left keeps its pages. */
export const selectTab = (state: NavigationState, tab: TabId): NavigationState => ({
  ...state,
  tab,
  mountedTabs: state.mountedTabs.includes(tab) ? state.mountedTabs : [...state.mountedTabs, tab],
  screens: [],
  hiddenScreens: [
    ...state.hiddenScreens,
    ...state.screens.filter(({ keepsTabBar }) => keepsTabBar),
  ].filter((screen) => screen.tab !== tab),
});

/** For a tap on the tab bar: another tab is as the customer left it, the selected one starts anew. */
export const tapTab = (state: NavigationState, tab: TabId): NavigationState => ({
  ...selectTab(state, tab),
  screens: state.hiddenScreens.filter((screen) => screen.tab === tab),
});

export const unmountHiddenTabs = (state: NavigationState): NavigationState => ({
  ...state,
  mountedTabs: state.mountedTabs.filter((tab) => tab === state.tab),
  hiddenScreens: [],
});

export const remountAll = (state: NavigationState): NavigationState => ({
  ...unmountHiddenTabs(state),
  generation: state.generation + 1,
});

export const closeScreens = (
  state: NavigationState,
  predicate: (screen: Screen) => boolean,
): NavigationState => ({
  ...state,
  screens: state.screens.filter((screen) => !predicate(screen)),
  hiddenScreens: state.hiddenScreens.filter((screen) => !predicate(screen)),
});

/** View ids are unique: an open screen with the same id is replaced. */
export const pushScreen = (state: NavigationState, screen: Screen): NavigationState => {
  const others = closeScreens(state, ({ viewId }) => viewId === screen.viewId);
  return { ...others, screens: [...others.screens, screen] };
};

/**
 * Closes a view: with `popCount`, that many from the view downwards; with `popToId`, all above the
 * tab or screen with that id. A view that has already closed changes nothing.
 */
export const popScreens = (
  state: NavigationState,
  viewId: string | undefined,
  { popCount = 1, popToId }: { popCount?: number; popToId?: string },
): NavigationState => {
  const isView = (screen: Screen) => screen.viewId === viewId;
  if (state.hiddenScreens.some(isView)) return closeScreens(state, isView);
  const viewIds = [state.tab, ...state.screens.map((screen) => screen.viewId)];
  const position = viewIds.indexOf(viewId ?? '');
  if (position < 1) return state;
  const target = viewIds.indexOf(popToId ?? '');
  const screens =
    target >= 0 && target < position
      ? state.screens.slice(0, target)
      : state.screens.filter((_, index) => index >= position || index < position - popCount);
  return { ...state, screens };
};

export const focusedViewId = ({ tab, screens }: NavigationState): string =>
  screens.at(-1)?.viewId ?? tab;

/** The topmost opaque view, and the transparent screens above it. */
export const visibleViewIds = ({ tab, screens }: NavigationState): string[] => {
  const topmostOpaque = screens.findLastIndex(({ transparent }) => !transparent);
  return [tab, ...screens.map(({ viewId }) => viewId)].slice(topmostOpaque + 1);
};
