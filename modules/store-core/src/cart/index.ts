export { CartRepository } from './CartRepository';
export type { CartDifference } from './cartDifference';
export { deepMergeObservable } from './deepMergeObservable';
export { getSellingUnitUpdatedContextDetails } from './getSellingUnitUpdatedContextDetails';
export { sortByContextType } from './sortByContextType';
