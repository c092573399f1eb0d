import type { ReactElement, Ref } from 'react';

export interface ZoomViewProps {
  /** A square that stands in the middle. */
  children: ReactElement;
  contentSize: number;
  /** One that no longer shows shrinks back. */
  isShown: boolean;
  onPress?: () => void;
  onZoomChange: (isZoomed: boolean) => void;
  keysRef?: Ref<ZoomKeys>;
}

/** In the browser one can zoom by keyboard. */
export interface ZoomKeys {
  /** Tells whether the key meant something. */
  press: (key: string) => boolean;
}
