export {
  AddressSpecificationAccessCodeApartmentType,
  AddressSpecificationAccessCodeHouseType,
} from './accessCodeTypes';
export { type BusinessDetails, getNumberOfEmpleesRange, trimBusiness } from './businessDetails';
export { CustomerType } from './CustomerType';
export { clamp } from './clamp';
export { createSerialQueue } from './createSerialQueue';
export { DecoratorType } from './DecoratorType';
export type { FeatureFlag } from './FeatureFlag';
export { formattedFullName } from './formattedFullName';
export {
  getAvailableSupportContactItems,
  type SupportContactDetails,
} from './getAvailableSupportContactItems';
export { hashCode } from './hashCode';
export { isFeatureEnabled } from './isFeatureEnabled';
export { isFunction } from './isFunction';
export { isPrePaymentMethod } from './isPrePaymentMethod';
export { isRecord } from './isRecord';
export { isUnsafeKey } from './isUnsafeKey';
export { isUserWithAddressId } from './isUserWithAddressId';
export { linkOpener } from './linkOpener';
export { ProxyConfiguration, ProxyType } from './ProxyConfiguration';
export { SeasonalityReason } from './SeasonalityReason';
export {
  AvailableSupportContactItems,
  EmailSupportItem,
  PhoneSupportItem,
  type SupportContactItem,
  SupportContactItemType,
  WhatsAppSupportItem,
} from './supportContactItems';
export {
  DefaultTwoFactorAuthenticationChannel,
  TwoFactorAuthenticationChannel,
} from './TwoFactorAuthenticationChannel';
export { UnavailabilityReason } from './UnavailabilityReason';
export { updateOrMergeValueInObservable } from './updateOrMergeValueInObservable';
