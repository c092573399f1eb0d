export { BundleOrderline } from './BundleOrderline';
export { MAX_ORDER_LINE_HEIGHT, MINIMUM_HEIGHT_PER_ITEM } from './heights';
export { AdditionalInfoView, AlternativesButton, OriginalPriceView, PromoLabel } from './labels';
export { Orderline, type OrderlineCallbacks } from './Orderline';
export { Stepper } from './Stepper';
export { SubstitutionOrderline } from './SubstitutionOrderline';
export { DELETE_BUTTON_SNAP_X, snapPoint, useSwipeable } from './useSwipeable';
