export {
  getArticleQuantityInBasket,
  getShoppingDecorator,
  isTargetShoppingDecorator,
} from './decorators';
export { mapLegacyCartToCart } from './mapLegacyCartToCart';
export {
  flattenCartOrderLines,
  getOrderLineDecoratorsMap,
  getSellingUnitContextsMap,
} from './orderLines';
export { syncCartState } from './syncCartState';
export { totalBeforeFees, totalDeposit } from './totals';
