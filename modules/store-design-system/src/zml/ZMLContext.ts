import type { AvailabilityStatus } from 'lumtor-store-core';
import { createContext, type RefObject, useContext } from 'react';
import type { View } from 'react-native';
import type { ImageLoadEvent } from '../image';

export enum ZMLContextEntryType {
  Callbacks = 'CALLBACKS',
  References = 'REFERENCES',
  SellingUnit = 'SELLING_UNIT',
  Unavailability = 'UNAVAILABILITY',
}

export interface ZMLImageLoadEvent extends ImageLoadEvent {
  /**
   * Starts an animated image, and returns a function that stops it. Does nothing after the image
   * has unmounted.
   */
  animateImage: () => (() => void) | undefined;
}

/** Values that JSON cannot carry, provided by the screen that shows the document. */
export interface ZMLContextEntries {
  /** With `onImageLoad`, animated images stand still until `animateImage` is called. */
  CALLBACKS?: { onImageLoad?: (event: ZMLImageLoadEvent) => void };
  /** Each ref is attached to the REFERENCE_CONTAINER with that id. */
  REFERENCES?: { references?: Record<string, RefObject<View | null>> };
  /** The tile's product, and the id of the ANIMATION_CONTAINER that follows its cart state. */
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
  // The id comes from the server: "constructor" must not resolve to an inherited property.
  return references && referenceId !== undefined && Object.hasOwn(references, referenceId)
    ? references[referenceId]
    : undefined;
};
