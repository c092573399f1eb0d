export { CartRepository } from './CartRepository';
export type { CartDifference } from './cartOperations';
export { deepMergeObservable } from './deepMergeObservable';
export { isPrePaymentMethod } from './isPrePaymentMethod';
export { getSellingUnitUpdatedContextDetails, sortByContextType } from './sellingUnitContexts';
