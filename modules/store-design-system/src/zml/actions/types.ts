import type {
  Cart,
  CartOperation,
  SellingUnitContext,
  ZMLAction,
  ZMLActionOpenMethod,
} from 'lumtor-store-core';

/** `input` is passed to the callback of a CALLBACK action; other actions ignore it. */
export type PerformZMLAction = (action: ZMLAction, input?: unknown) => void;

export interface PageDismissOptions {
  link?: string;
  intention?: string;
  popCount?: number;
  popToId?: string;
}

interface ArticleChangeContexts {
  /** Exactly one entry, which is undefined when the event has no context. */
  contexts: (SellingUnitContext | undefined)[];
}

/** The callbacks through which actions reach the app. The view's owner supplies all of them. */
export interface ZMLActionDependencies {
  onOpenDeeplink(viewId: string, target: string, method: ZMLActionOpenMethod): void;
  onPageDismiss(viewId: string, options: PageDismissOptions): void;
  onCopy(text: string): void;
  onHapticFeedback(method: string): void;
  onModifyCart(operations: CartOperation[], operationId: string): void;
  onSetCart(cart: Cart, operationId?: string): void;
  onClearSearch(viewId: string): void;
  onAddToCalendar(viewId: string, windowStart: string, windowEnd: string): void;
  onRefresh(viewId: string, source: string, options: { id?: string }): void;
  onAddArticle(
    viewId: string,
    sellingUnitId: string,
    quantity: number,
    options: ArticleChangeContexts,
  ): void;
  onAddAlternativeArticle(
    viewId: string,
    sellingUnitId: string,
    quantity: number,
    unavailableSellingUnitId: string,
  ): void;
  onRemoveArticle(
    viewId: string,
    sellingUnitId: string,
    quantity: number,
    options: ArticleChangeContexts,
  ): void;
  /** `articlesInfo` is a JSON string. */
  onAddRecipeSection(
    viewId: string,
    recipeId: string,
    sectionId: string,
    articlesInfo: string,
  ): void;
  onSetSelectedSlot(viewId: string, slotId: string): void;
  onShowSnackbar(
    viewId: string,
    message: string | undefined,
    pageId: string | undefined,
    options: { params?: unknown; duration?: number },
  ): void;
  onHideSnackbar(viewId: string): void;
  onShowToast(viewId: string, message: string, duration: number): void;
}
