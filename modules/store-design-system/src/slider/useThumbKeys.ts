import type { Scale } from './trackGeometry';

export interface ThumbKeysOptions extends Scale {
  disabled: boolean;
  value?: number;
  /** Takes the thumb that many steps further. */
  moveBy: (steps: number) => void;
}

export interface ThumbKeys {
  /** For the view that can be dragged. */
  thumbProps: object;
  onSettled: (value: number) => void;
}

const none: ThumbKeys = { onSettled: () => {}, thumbProps: {} };

/** Phones have no keys for a thumb. */
export const useThumbKeys = (_options: ThumbKeysOptions): ThumbKeys => none;
