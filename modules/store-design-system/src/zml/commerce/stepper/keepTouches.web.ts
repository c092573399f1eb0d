import type { SyntheticEvent } from 'react';
import type { ViewProps } from 'react-native';

const stop = (event: SyntheticEvent) => event.stopPropagation();

/** The browser's touchables go by clicks, and show a press before. */
export const keepTouches: ViewProps = { onClick: stop, onPointerDown: stop } as object;
