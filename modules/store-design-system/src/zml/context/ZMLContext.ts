import type { AvailabilityStatus } from 'lumtor-store-core';
import { createContext, type RefObject, useContext } from 'react';
import type { View } from 'react-native';
import type { ImageLoadEvent } from '../../image';

export const ZMLContextEntryType = {
  Callbacks: 'CALLBACKS',
  References: 'REFERENCES',
  SellingUnit: 'SELLING_UNIT',
  Unavailability: 'UNAVAILABILITY',
} as const;
export type ZMLContextEntryType = (typeof ZMLContextEntryType)[keyof typeof ZMLContextEntryType];

export interface ZMLImageLoadEvent extends ImageLoadEvent {
  /** Plays the image's animation, for as long as the image is shown. */
  animateImage: () => void;
}

/** What a document cannot carry: given by the place that shows it, read by the views in need. */
export interface ZMLContextEntries {
  CALLBACKS?: { onImageLoad?: (event: ZMLImageLoadEvent) => void };
  /** Each holder receives the view of the reference container with its id. */
  REFERENCES?: { references?: Record<string, RefObject<View | null>> };
  /** The product of the tile, and the animation container that follows its place in the cart. */
  SELLING_UNIT?: { id: string; animatedLabelContainerReference?: string };
  UNAVAILABILITY?: {
    selector?: (sellingUnitIds: readonly string[]) => AvailabilityStatus | undefined;
    onUnavailabilityChange?: (status: AvailabilityStatus) => void;
  };
}

export const ZMLContext = createContext<ZMLContextEntries>({});

export const useCallbacksContext = () => useContext(ZMLContext)[ZMLContextEntryType.Callbacks];

export const useSellingUnitContext = () => useContext(ZMLContext)[ZMLContextEntryType.SellingUnit];

export const useUnavailabilityContext = () =>
  useContext(ZMLContext)[ZMLContextEntryType.Unavailability];

export const useReferencesContext = (referenceId?: string): RefObject<View | null> | undefined => {
  const references = useContext(ZMLContext)[ZMLContextEntryType.References]?.references;
  // The id comes from a document: "constructor" must not find what every object inherits.
  return references && referenceId !== undefined && Object.hasOwn(references, referenceId)
    ? references[referenceId]
    : undefined;
};
