/*
 * Opens server-driven pages in the shopping root and handles that root's events. Deep links,
 * product events and the profile mini-app come together in `openServerPage`, which builds the
 * props, assigns a fresh view id and pushes the screen. That view id is how a page later
 * identifies itself when it asks to be closed or replaced. Sample launches build the same props,
 * but with fixed view ids or, for the home tab, none.
 */
import * as v from 'valibot';
import { dateString, JsonObject, maybe, maybeNumber, maybeString, nonEmptyString } from '../bridge';
import type { HostApi } from '../hostApi';
import type { Launch, MiniApp } from '../MiniApp';
import { type Props, popScreens } from '../navigation';

const root = 'VezoveZezudShoppingMiniApp';

type PresentationMode = 'NAVIGATION_STACK' | 'MODAL_FULL_SCREEN' | 'MODAL_OVER_CONTEXT';

// Read once, because new props would remount the shop tab. Node.js has no window.
const { innerWidth = 375, innerHeight = 812 } = globalThis as Partial<
  Record<'innerWidth' | 'innerHeight', number>
>;

/** The basket's icon, in the middle of the tab bar. */
export const basketPosition = { x: innerWidth / 2, y: innerHeight - 50 };

/**
 * Leaves out the view id, which the callers add where they need one. The feature flags are read at
 * the time of the call, so an open page keeps the flags it was opened with.
 */
const pageProps = (
  host: HostApi,
  pageId: string,
  requestParams?: Props | string,
  presentationMode?: PresentationMode,
) => ({
  state: 'LUMTOR_PAGE',
  pageId,
  requestParams,
  presentationMode,
  basketPosition,
  featureFlags: host.featureFlags(),
});

/**
 * A full-screen modal gets false for both: it covers the tab bar and hides the view below. Screens
 * that don't keep the tab bar are also dropped, not kept for later, when another tab is selected.
 */
const screenOptions = (mode: PresentationMode) => ({
  keepsTabBar: mode === 'NAVIGATION_STACK',
  transparent: mode === 'MODAL_OVER_CONTEXT',
});

export const openServerPage = (
  host: HostApi,
  pageId: string,
  requestParams?: Props | string,
  mode: PresentationMode = 'NAVIGATION_STACK',
) =>
  host.openRoot(
    root,
    { ...pageProps(host, pageId, requestParams, mode), viewId: host.nextViewId() },
    screenOptions(mode),
  );

/** Tells a page that it gained or lost the focus. */
export const emitPageVisibility = (host: HostApi, viewId: string, isVisible: boolean) =>
  host.api('shoppingapi').emit(isVisible ? 'onPageAppear' : 'onPageDisappear', viewId);

/**
 * Zero, negative numbers and infinity are refused, so a `popCount` that passes is above zero.
 */
const positive = v.pipe(v.number(), v.finite(), v.gtValue(0));

const ArticleId = v.object({ articleId: nonEmptyString });
const Deeplink = v.object({ viewId: maybeString, target: nonEmptyString, method: maybeString });
const Dismiss = v.object({
  viewId: maybeString,
  link: maybeString,
  popCount: maybe(positive),
  popToId: maybeString,
});
const CalendarEntry = v.object({ windowStart: maybe(dateString), windowEnd: maybe(dateString) });
const Toast = v.object({ message: nonEmptyString, duration: maybeNumber });
const Snackbar = v.object({ ...Toast.entries, pageId: maybeString, params: maybe(JsonObject) });

const connectNavigation = (host: HostApi) => {
  const { on } = host.api('shoppingapi');
  const openProduct = (id?: string) => openServerPage(host, 'product', { id });
  const openAlternatives = (id?: string) =>
    openServerPage(host, 'alternatives', { id }, 'MODAL_OVER_CONTEXT');

  host.onLink(/^product\/([\w-]+)$/, ([, id]) => openProduct(id));
  host.onLink(/^alternatives\/([\w-]+)$/, ([, id]) => openAlternatives(id));
  // `sheet/meal?id=3` opens `meal` as a sheet with the raw string `id=3` as its parameters. For
  // `page/`, the undefined mode makes the default of `openServerPage` apply.
  host.onLink(/^(page|sheet)\/([\w-]+)(?:\?(.*))?$/, ([, kind, pageId = '', query]) =>
    openServerPage(host, pageId, query, kind === 'sheet' ? 'MODAL_OVER_CONTEXT' : undefined),
  );

  on('openDeeplink', Deeplink, ({ viewId, target, method }) => {
    // With any other method the sending view stays open beneath whatever the link opens.
    if (method === 'REPLACE') host.closeView(viewId);
    host.openLink(target);
  });
  on('showPdp', ArticleId, ({ articleId }) => openProduct(articleId));
  on('showAlternatives', ArticleId, ({ articleId }) => openAlternatives(articleId));
  // With view-1, view-2 and view-3 open, a dismissal of view-3 with a `popCount` of 2 leaves
  // view-1. Without a count, one view closes.
  on('onPageDismiss', Dismiss, ({ viewId, link, ...options }) => {
    host.shown.update((state) => popScreens(state, viewId, options));
    // Follows the pop on purpose: `popToId` removes everything above its target, which would
    // include a page that the link had just opened. Without a link this does nothing.
    host.openLink(link);
  });
  on('onAddToCalendar', CalendarEntry, ({ windowStart, windowEnd }) => {
    const { locale } = host.sessions.get();
    // Formats both ends of the window in the customer's language and the browser's time zone. An
    // end that is missing stays missing.
    const [from, to] = [windowStart, windowEnd].map(
      (time) =>
        time && new Date(time).toLocaleString(locale, { dateStyle: 'full', timeStyle: 'short' }),
    );
    host.openPage({ kind: 'calendar', details: { from, to } });
  });
  // The duration counts as seconds here, and a toast without one gets the default of 5.
  on('onShowToast', Toast, ({ message, duration }) => host.showToast(message, duration));
  // Here the duration becomes `dismissTimeout`, which is in milliseconds.
  on('onShowSnackbar', Snackbar, ({ message, pageId, params, duration }) =>
    host.showSnackbar({ message, pageId, pageParams: params, dismissTimeout: duration }),
  );
  on('onHideSnackbar', v.unknown(), host.hideSnackbar);
};

const pageLaunch = (
  title: string,
  pageId: string,
  requestParams?: Props,
  mode: PresentationMode = 'NAVIGATION_STACK',
): Launch => ({
  root,
  title,
  // A function, so that the feature flags are read at launch and not when the list is built. The
  // page id doubles as the view id, so two launches of one page share an id.
  props: (host) => ({ ...pageProps(host, pageId, requestParams, mode), viewId: pageId }),
  ...screenOptions(mode),
});

export const shopping: MiniApp = {
  title: 'Shopping',
  launches: [
    { root, title: 'Home page', tab: 'shop', props: (host) => pageProps(host, 'home') },
    pageLaunch('Category page', 'category', { id: 'fruit' }),
    pageLaunch('Offers page', 'offers', undefined, 'MODAL_FULL_SCREEN'),
    pageLaunch('Product page', 'product', { id: 'strawberries' }),
    pageLaunch('Recipe sheet', 'meal', { id: 'stir-fry' }, 'MODAL_OVER_CONTEXT'),
    pageLaunch('Alternatives sheet', 'alternatives', { id: 'asparagus' }, 'MODAL_OVER_CONTEXT'),
    pageLaunch('Page of 1,000 tiles', 'all-products', { count: 1000 }),
    pageLaunch('1,000 tiles in one document', 'all-products', { count: 1000, whole: true }),
    pageLaunch('Page of mistakes', 'mistakes'),
  ],

  connect(host) {
    connectNavigation(host);
  },
};
