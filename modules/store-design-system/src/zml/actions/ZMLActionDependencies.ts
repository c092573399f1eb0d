import type {
  Cart,
  CartOperation,
  SellingUnitContext,
  ZMLActionOpenMethod,
} from 'lumtor-store-core';

export interface PageDismissOptions {
  link?: string;
  intention?: string;
  popCount?: number;
  popToId?: string;
}

export interface ArticleChangeContexts {
  /** One context; undefined when the document gave none. */
  contexts: (SellingUnitContext | undefined)[];
}

/** What actions need of the app around their view. The host of the view supplies all of it. */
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
  /** The articles come as JSON text. */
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
