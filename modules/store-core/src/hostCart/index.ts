export { type CartSliceState, cartSlice } from './cartSlice';
export { DecoratorType, SeasonalityReason, UnavailabilityReason } from './decorators';
export type {
  BasketSection,
  BasketSectionGroup,
  Decorator,
  LegacyCart,
  LegacyDeliverySlot,
  LegacyDeposit,
  LegacyFee,
  LegacyOrderArticle,
  LegacyOrderLine,
  PromoProgress,
} from './LegacyCart';
export {
  CartUpdateType,
  DepositType,
  LastProductContextType,
  PromoType,
  SlotSelectionState,
} from './LegacyCart';
export { LegacyCartRepositoryImpl } from './LegacyCartRepositoryImpl';
export {
  getOrderArticleQuantity,
  isOrderArticleAvailable,
  isOrderlineAvailable,
} from './orderLines';
export { OrderLineSchema } from './parseLegacyCart';
