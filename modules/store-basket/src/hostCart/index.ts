export { flattenCartOrderLines, getOrderLineDecoratorsMap } from './articles';
export {
  getArticleQuantityInBasket,
  getShoppingDecorator,
  isTargetShoppingDecorator,
} from './decorators';
export { getSellingUnitContextsMap } from './getSellingUnitContextsMap';
export { mapLegacyCartToCart } from './mapLegacyCartToCart';
export { syncCartState } from './syncCartState';
export { totalBeforeFees, totalDeposit } from './totals';
