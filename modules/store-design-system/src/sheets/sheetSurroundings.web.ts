import type { ViewStyle } from 'react-native';

/**
 * What a browser may scroll, it scrolls as soon as something in a sheet takes the focus while the
 * sheet is on its way up: the sheet then stays too high.
 */
export const sheetSurroundings = { overflowX: 'clip', overflowY: 'clip' } as ViewStyle;
