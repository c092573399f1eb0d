/*
 * Turns a change in the number of an article into an addArticle or removeArticle event. Both
 * methods build their optional fields with the same helper, so their payloads have the same form.
 * No state is kept between calls.
 */
import { convertKeysToSnakeCase } from 'lumtor-store-core';
import { ShoppingApi } from './ShoppingApi';

type Contexts = readonly unknown[];

/** Notifies the host of added and removed articles, serializing their contexts. */
export class ShoppingBridge {
  addSellingUnit(
    viewId: string,
    sellingUnitId: string,
    count: number,
    contexts?: Contexts,
    orderLineId?: string,
  ): void {
    const options = this.changeOptions(contexts, orderLineId);
    ShoppingApi.events().emitAddArticle(viewId, sellingUnitId, count, options);
  }

  removeSellingUnit(
    viewId: string,
    sellingUnitId: string,
    count: number,
    contexts?: Contexts,
    orderLineId?: string,
  ): void {
    const options = this.changeOptions(contexts, orderLineId);
    ShoppingApi.events().emitRemoveArticle(viewId, sellingUnitId, count, options);
  }

  contextsToString(contexts: Contexts): string {
    return JSON.stringify(convertKeysToSnakeCase(contexts));
  }

  private changeOptions(contexts?: Contexts, orderLineId?: string) {
    // An empty list of contexts is truthy and is sent as "[]", while an empty order line id is
    // falsy and is left out, just like a missing one.
    return {
      ...(contexts && { contexts: this.contextsToString(contexts) }),
      ...(orderLineId && { orderlineId: orderLineId }),
    };
  }
}
