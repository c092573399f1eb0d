export { type CartSliceState, cartSlice } from './cartSlice';
export * from './LegacyCart';
export { LegacyCartRepositoryImpl } from './LegacyCartRepositoryImpl';
export {
  getOrderArticleQuantity,
  isOrderArticleAvailable,
  isOrderlineAvailable,
} from './orderFunctions';
