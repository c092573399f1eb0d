/*
 * Declares the shopping events that go over the bridge to the host and exposes them through one
 * accessor. An entry made with messageOfFields lists its required fields in the order in which the
 * emit method takes them, and its optional fields as keys of a final options object. So addArticle
 * is sent with emitAddArticle(viewId, sellingUnitId, count, options). One emit method is replaced
 * by a wrapper with a different signature, which callers get by going through ShoppingApi.
 */
import {
  createEvents,
  message,
  messageOfFields,
  type ZMLActionOpenMethod,
} from 'lumtor-store-core';
import type { PageDismissOptions } from 'lumtor-store-design-system';
import { bridge } from 'lumtor-store-platform';

interface ViewPayload {
  viewId: string;
}

/**
 * Shared by addArticle and removeArticle. The name of the event tells the direction of the change,
 * so a removal of two also has a count of 2.
 */
interface ArticleChange extends ViewPayload {
  sellingUnitId: string;
  count: number;
}

interface ArticleChangeOptions {
  /** A JSON array with snake_case keys. */
  contexts: string;
  /**
   * Spelled with a small "l", unlike the orderLineId of removeGroup. These names are the keys of
   * the payload, so the two spellings are not interchangeable.
   */
  orderlineId: string;
}

const viewMessage = messageOfFields<ViewPayload>()(['viewId']);
/**
 * The first list fixes the positions of the arguments. Swapping viewId and sellingUnitId here
 * would mix them up at the callers without a type error, as both are strings.
 */
const articleChange = messageOfFields<ArticleChange, ArticleChangeOptions>()(
  ['viewId', 'sellingUnitId', 'count'],
  ['contexts', 'orderlineId'],
);

const events = createEvents(
  bridge,
  { name: 'ShoppingApi', identifier: 'shoppingapi' },
  {
    addAlternativeArticle: messageOfFields<
      ViewPayload & { sellingUnitId: string; quantity: number; unavailableSellingUnitId: string }
    >()(['viewId', 'sellingUnitId', 'quantity', 'unavailableSellingUnitId']),
    addArticle: articleChange,
    addRecipeSection: messageOfFields<
      ViewPayload & { recipeId: string; sectionId: string; articlesInfo: string }
    >()(['viewId', 'recipeId', 'sectionId', 'articlesInfo']),
    /** The selling units on a page, as JSON with snake_case keys. */
    cacheArticles: message<string>(),
    onAddToCalendar: messageOfFields<ViewPayload & { windowStart: string; windowEnd: string }>()([
      'viewId',
      'windowStart',
      'windowEnd',
    ]),
    onClearSearch: viewMessage,
    onHideSnackbar: viewMessage,
    /** The payload of these two is the view id. The host also emits them. */
    onPageAppear: message<string>(),
    onPageDisappear: message<string>(),
    onPageDismiss: messageOfFields<ViewPayload, PageDismissOptions>()(
      ['viewId'],
      ['link', 'intention', 'popCount', 'popToId'],
    ),
    onPageScrollDirectionChange: messageOfFields<ViewPayload & { direction: 'UP' | 'DOWN' }>()([
      'viewId',
      'direction',
    ]),
    onRefresh: messageOfFields<ViewPayload & { source: string }, { id: string }>()(
      ['viewId', 'source'],
      ['id'],
    ),
    onSetSelectedSlot: messageOfFields<ViewPayload & { slotId: string }>()(['viewId', 'slotId']),
    onShowSnackbar: messageOfFields<
      ViewPayload,
      { message: string; pageId: string; params: unknown; duration: number }
    >()(['viewId'], ['message', 'pageId', 'params', 'duration']),
    onShowToast: messageOfFields<ViewPayload & { message: string; duration: number }>()([
      'viewId',
      'message',
      'duration',
    ]),
    openDeeplink: messageOfFields<ViewPayload & { target: string; method: ZMLActionOpenMethod }>()([
      'viewId',
      'target',
      'method',
    ]),
    removeArticle: articleChange,
    removeGroup: messageOfFields<ViewPayload & { orderLineId: string }>()([
      'viewId',
      'orderLineId',
    ]),
    showAlternatives: messageOfFields<ViewPayload & { articleId: string }>()([
      'viewId',
      'articleId',
    ]),
    showPdp: messageOfFields<ViewPayload & { articleId: string }, { features: string[] }>()(
      ['viewId', 'articleId'],
      ['features'],
    ),
  },
);

/**
 * The spread must come first, so that the wrapper replaces the generated emitOnShowSnackbar. The
 * wrapper renames `text` to `message`: ('shop', 'Saved', undefined, { duration: 2500 }) arrives as
 * the view id, the message and the duration.
 */
const shoppingEvents = {
  ...events,
  /** Takes the optional `text` and `pageId` as positional arguments. */
  emitOnShowSnackbar: (
    viewId: string,
    text?: string,
    pageId?: string,
    options?: { params?: unknown; duration?: number },
  ): void => events.emitOnShowSnackbar(viewId, { message: text, pageId, ...options }),
};

/**
 * Every call returns the same object, so nothing is set up again per call.
 */
export const ShoppingApi = { events: () => shoppingEvents };
