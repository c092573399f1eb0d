import { createStore } from '../store';
import { type HostPage, pageForLink } from './hostPages';
import {
  closeScreens,
  initialNavigationState,
  type NavigationState,
  type Props,
  pushScreen,
  type Screen,
  type Snackbar,
  selectTab,
  type TabId,
  tapTab,
} from './navigationState';

const defaultToastSeconds = 5;

type LinkHandler = (match: RegExpExecArray) => void;

/** The tabs, the screen stack, the toast and the snackbar. No views: `phone/` renders the state. */
export const createNavigation = () => {
  const shown = createStore(initialNavigationState);
  const linkHandlers: { pattern: RegExp; handler: LinkHandler }[] = [];
  let lastId = 0;
  const nextViewId = () => `view-${++lastId}`;

  const closeWhere = (predicate: (screen: Screen) => boolean) =>
    shown.update((state) => closeScreens(state, predicate));

  const openPage = (page: HostPage) =>
    shown.update((state) =>
      pushScreen(state, { kind: 'page', viewId: nextViewId(), tab: state.tab, page }),
    );

  return {
    /** What is on screen. */
    shown,
    nextViewId,
    openPage,

    /** Pushes a root and returns its view id, which is `props.viewId` if there is one. */
    openRoot(
      name: string,
      props: Props,
      {
        hasBackBar,
        keepsTabBar,
        transparent,
      }: Pick<Screen, 'hasBackBar' | 'keepsTabBar' | 'transparent'> = {},
    ): string {
      const viewId = String(props.viewId ?? nextViewId());
      const options = { hasBackBar, keepsTabBar, transparent };
      shown.update((state) =>
        pushScreen(state, { ...options, kind: 'root', viewId, tab: state.tab, name, props }),
      );
      return viewId;
    },

    /** Does nothing for a tab or an unknown id. */
    closeView: (viewId: string | undefined) => closeWhere((screen) => screen.viewId === viewId),

    /** For mini-apps whose events carry no view id. */
    closeRoot: (name: string) =>
      closeWhere((screen) => screen.kind === 'root' && screen.name === name),

    selectTab: (tab: TabId) => shown.update((state) => selectTab(state, tab)),
    tapTab: (tab: TabId) => shown.update((state) => tapTab(state, tab)),

    /** Undefined brings the tabs back. */
    replaceTabs: (tabsReplacement: NavigationState['tabsReplacement']) =>
      shown.update((state) => ({ ...state, tabsReplacement })),

    /** Claims the deep links that match the pattern. */
    onLink(pattern: RegExp, handler: LinkHandler) {
      linkHandlers.push({ pattern, handler });
    },

    /** A link that no mini-app has claimed opens a placeholder page. */
    openLink(link: string | undefined): void {
      if (!link) return;
      for (const { pattern, handler } of linkHandlers) {
        const match = pattern.exec(link);
        if (!match) continue;
        handler(match);
        return;
      }
      openPage(pageForLink(link));
    },

    showToast: (message: string, seconds = defaultToastSeconds) =>
      shown.update((state) => ({ ...state, toast: { message, seconds } })),
    hideToast: () => shown.update((state) => ({ ...state, toast: undefined })),

    showSnackbar(content: Omit<Snackbar, 'viewId' | 'timestamp'>) {
      const snackbar = { ...content, viewId: nextViewId(), timestamp: lastId };
      shown.update((state) => ({ ...state, snackbar }));
    },
    hideSnackbar: () => shown.update((state) => ({ ...state, snackbar: undefined })),
  };
};
