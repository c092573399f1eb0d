export { EventActionType, HTTPMethod, ZMLActionOpenMethod, ZMLActionType } from './actionTypes';
export {
  type AvailabilityStatus,
  AvailabilityStatusType,
  type Cart,
  type CartOperation,
  CartOperationType,
  type CartSellingUnit,
  type SellingUnitContext,
  type SellingUnitContextEntry,
  type UnavailableStatus,
} from './Cart';
export type * from './layout';
export {
  PagePresentationType,
  PresentationalComponentType,
  ReservedGlobalStateKeys,
} from './pageTypes';
export {
  FontStyle,
  FontWeight,
  TextType,
  ZMLFontWeight,
  ZMLTextAlignment,
  ZMLTextButtonStyle,
} from './textTypes';
export {
  ZMLImageResizeMode,
  ZMLPresentationBehaviorType,
  ZMLUnavailabilityPresentationStyle,
} from './viewTypes';
export type * from './ZMLAction';
export type * from './ZMLComponentModel';
export { ZMLComponentType } from './ZMLComponentType';
export type * from './ZMLRoot';
