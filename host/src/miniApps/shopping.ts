import * as v from 'valibot';
import {
  arrayOf,
  JsonObject,
  jsonString,
  maybe,
  maybeNumber,
  maybeString,
  nonEmptyString,
} from '../bridge';
import { type Article, addArticle, removeArticle, removeLine, swapArticle } from '../cart';
import type { HostApi } from '../hostApi';
import type { MiniApp } from '../MiniApp';
import type { Props } from '../navigation';

const root = 'VezoveZezudShoppingMiniApp';

const pageProps = (host: HostApi, viewId: string, pageId: string, requestParams?: Props) => ({
  state: 'LUMTOR_PAGE',
  viewId,
  pageId,
  requestParams,
  featureFlags: host.featureFlags(),
});

export const openServerPage = (host: HostApi, pageId: string, requestParams?: Props) =>
  host.openRoot(root, pageProps(host, host.nextViewId(), pageId, requestParams));

/** Tells a page that it gained or lost the focus. */
export const emitPageVisibility = (host: HostApi, viewId: string, isVisible: boolean) =>
  host.api('shoppingapi').emit(isVisible ? 'onPageAppear' : 'onPageDisappear', viewId);

const positive = v.pipe(v.number(), v.finite(), v.gtValue(0));

const articleFields = {
  sellingUnitId: nonEmptyString,
  orderlineId: maybeString,
  contexts: maybe(jsonString(v.array(v.unknown()))),
};
const ArticleEvent = v.object({ ...articleFields, count: positive });
const AlternativeEvent = v.object({
  ...articleFields,
  quantity: positive,
  unavailableSellingUnitId: nonEmptyString,
});

const toChange = (event: v.InferOutput<typeof ArticleEvent>) => ({
  articleId: event.sellingUnitId,
  count: event.count,
  lineId: event.orderlineId,
  contexts: event.contexts?.filter(Boolean),
});

const CachedArticle = v.object({
  id: nonEmptyString,
  name: maybeString,
  display_price: maybeNumber,
  price: maybeNumber,
  deposit: maybeNumber,
  unit_quantity: maybeString,
  image_id: maybeString,
  image_ids: maybe(v.array(v.string())),
});

const toArticle = (cached: v.InferOutput<typeof CachedArticle>): Article => ({
  id: cached.id,
  name: cached.name ?? cached.id,
  price: cached.display_price ?? cached.price ?? 0,
  deposit: cached.deposit,
  unitText: cached.unit_quantity,
  imageIds: cached.image_ids ?? [cached.image_id ?? cached.id],
});

const connectCart = ({ api, cart }: HostApi) => {
  const { on } = api('shoppingapi');
  on('addArticle', ArticleEvent, (event) =>
    cart.updateLines((lines) => addArticle(lines, toChange(event))),
  );
  on('removeArticle', ArticleEvent, (event) =>
    cart.updateLines((lines) => removeArticle(lines, toChange(event))),
  );
  on('addAlternativeArticle', AlternativeEvent, (event) => {
    const change = toChange({ ...event, count: event.quantity });
    cart.updateLines((lines) => swapArticle(lines, change, event.unavailableSellingUnitId));
  });
  on('removeGroup', v.object({ orderLineId: nonEmptyString }), ({ orderLineId }) =>
    cart.updateLines((lines) => removeLine(lines, orderLineId)),
  );
  on('cacheArticles', jsonString(arrayOf(CachedArticle)), (articles) =>
    cart.cacheArticles(articles.map(toArticle)),
  );
};

const ArticleId = v.object({ articleId: maybeString });
const Dismiss = v.object({ viewId: maybeString, link: maybeString });
const CalendarEntry = v.object({ windowStart: maybeString, windowEnd: maybeString });
const Toast = v.object({ message: nonEmptyString, duration: maybeNumber });
const Snackbar = v.object({ ...Toast.entries, pageId: maybeString, params: maybe(JsonObject) });

const connectNavigation = (host: HostApi) => {
  const { on } = host.api('shoppingapi');
  on('openDeeplink', v.object({ target: maybeString }), ({ target }) => host.openLink(target));
  on('showPdp', ArticleId, ({ articleId }) =>
    host.openPage({ kind: 'product', details: { product: articleId } }),
  );
  on('showAlternatives', ArticleId, ({ articleId }) =>
    host.openPage({ kind: 'alternatives', details: { product: articleId } }),
  );
  on('onPageDismiss', Dismiss, ({ viewId, link }) => {
    host.closeView(viewId);
    host.openLink(link);
  });
  on('onAddToCalendar', CalendarEntry, ({ windowStart, windowEnd }) =>
    host.openPage({ kind: 'calendar', details: { from: windowStart, to: windowEnd } }),
  );
  on('onShowToast', Toast, ({ message, duration }) => host.showToast(message, duration));
  on('onShowSnackbar', Snackbar, ({ message, pageId, params, duration }) =>
    host.showSnackbar({ message, pageId, pageParams: params, dismissTimeout: duration }),
  );
  on('onHideSnackbar', v.unknown(), host.hideSnackbar);
};

export const shopping: MiniApp = {
  title: 'Shopping',
  launches: [{ root, title: 'Home page', props: (host) => pageProps(host, 'home', 'home') }],

  connect(host) {
    connectCart(host);
    connectNavigation(host);
  },
};
