export interface CheckAddressResult {
  /** Present, even if false, for an address inside the delivery area. */
  b2bEnabled?: boolean;
  /** Present for an address outside it. */
  consentOptInToken?: string;
}

export const isInsideDeliveryArea = (
  result: CheckAddressResult,
): result is { b2bEnabled: boolean } => result.b2bEnabled != null;

export const isOutsideDeliveryArea = (
  result: CheckAddressResult,
): result is { consentOptInToken: string } => result.consentOptInToken != null;
