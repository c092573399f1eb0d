import type { SyntheticEvent } from 'react';
import type { ViewProps } from 'react-native';

const stopPropagation = (event: SyntheticEvent) => event.stopPropagation();

/** On web, touchables press on `click` and show feedback on `pointerdown`. */
export const blockTouchesProps: ViewProps = {
  onClick: stopPropagation,
  onPointerDown: stopPropagation,
} as object;
