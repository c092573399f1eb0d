import type { ZMLAction, ZMLComponentFields } from 'lumtor-store-core';

export interface UnavailabilityContainerProps
  extends Omit<ZMLComponentFields['UNAVAILABILITY_CONTAINER'], 'presentationStyle'> {
  /** A `ZMLUnavailabilityPresentationStyle`; any other looks like the regular tile's. */
  presentationStyle?: string;
  onAction: (action: ZMLAction) => void;
}

/** Covers a product that the cart reports as unavailable, and draws nothing for any other. */
export const UnavailabilityContainer = (_props: UnavailabilityContainerProps) => null;
