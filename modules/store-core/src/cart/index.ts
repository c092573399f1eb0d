export { applyOperations } from './applyOperations';
export { CartRepository } from './CartRepository';
export {
  type CartDifference,
  calculateCartDifference,
  updateCartBasedOnDifference,
} from './cartDifference';
export { deepMergeObservable } from './deepMergeObservable';
export { getSellingUnitUpdatedContextDetails } from './getSellingUnitUpdatedContextDetails';
export { sortByContextType } from './sortByContextType';
