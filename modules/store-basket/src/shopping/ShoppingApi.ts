import {
  createEvents,
  message,
  messageOfFields,
  type ZMLActionOpenMethod,
} from 'lumtor-store-core';
import type { PageDismissOptions } from 'lumtor-store-design-system';
import { bridge } from 'lumtor-store-platform';

interface View {
  viewId: string;
}

interface ArticleChange extends View {
  sellingUnitId: string;
  count: number;
}

interface ArticleChangeOptions {
  /** JSON text of a list, its keys in snake_case. */
  contexts: string;
  orderlineId: string;
}

const ofView = messageOfFields<View>()(['viewId']);
const articleChange = messageOfFields<ArticleChange, ArticleChangeOptions>()(
  ['viewId', 'sellingUnitId', 'count'],
  ['contexts', 'orderlineId'],
);

const events = createEvents(
  bridge,
  { name: 'ShoppingApi', identifier: 'shoppingapi' },
  {
    addAlternativeArticle: messageOfFields<
      View & { sellingUnitId: string; quantity: number; unavailableSellingUnitId: string }
    >()(['viewId', 'sellingUnitId', 'quantity', 'unavailableSellingUnitId']),
    addArticle: articleChange,
    addRecipeSection: messageOfFields<
      View & { recipeId: string; sectionId: string; articlesInfo: string }
    >()(['viewId', 'recipeId', 'sectionId', 'articlesInfo']),
    /** JSON text of the selling units on a page, its keys in snake_case. */
    cacheArticles: message<string>(),
    onAddToCalendar: messageOfFields<View & { windowStart: string; windowEnd: string }>()([
      'viewId',
      'windowStart',
      'windowEnd',
    ]),
    onClearSearch: ofView,
    onHideSnackbar: ofView,
    /** These two carry the view's id alone; the host sends them as well. */
    onPageAppear: message<string>(),
    onPageDisappear: message<string>(),
    onPageDismiss: messageOfFields<View, PageDismissOptions>()(
      ['viewId'],
      ['link', 'intention', 'popCount', 'popToId'],
    ),
    onPageScrollDirectionChange: messageOfFields<View & { direction: 'UP' | 'DOWN' }>()([
      'viewId',
      'direction',
    ]),
    onRefresh: messageOfFields<View & { source: string }, { id: string }>()(
      ['viewId', 'source'],
      ['id'],
    ),
    onSetSelectedSlot: messageOfFields<View & { slotId: string }>()(['viewId', 'slotId']),
    onShowSnackbar: messageOfFields<
      View,
      { message: string; pageId: string; params: unknown; duration: number }
    >()(['viewId'], ['message', 'pageId', 'params', 'duration']),
    onShowToast: messageOfFields<View & { message: string; duration: number }>()([
      'viewId',
      'message',
      'duration',
    ]),
    openDeeplink: messageOfFields<View & { target: string; method: ZMLActionOpenMethod }>()([
      'viewId',
      'target',
      'method',
    ]),
    removeArticle: articleChange,
    removeGroup: messageOfFields<View & { orderLineId: string }>()(['viewId', 'orderLineId']),
    showAlternatives: messageOfFields<View & { articleId: string }>()(['viewId', 'articleId']),
    showPdp: messageOfFields<View & { articleId: string }, { features: string[] }>()(
      ['viewId', 'articleId'],
      ['features'],
    ),
  },
);

const shoppingEvents = {
  ...events,
  /** Text and page stand before the options, though a document may leave them out. */
  emitOnShowSnackbar: (
    viewId: string,
    text?: string,
    pageId?: string,
    options?: { params?: unknown; duration?: number },
  ): void => events.emitOnShowSnackbar(viewId, { message: text, pageId, ...options }),
};

export const ShoppingApi = { events: () => shoppingEvents };
