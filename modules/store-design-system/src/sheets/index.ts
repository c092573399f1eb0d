export { BottomSheet, type BottomSheetMethods, type BottomSheetProps } from './BottomSheet';
export { type MenuOption, MenuOptionSheetContent, MenuOptionType } from './MenuOptionSheetContent';
export { SHEET_HANDLE_HEIGHT } from './sheetParts';
export { ToggleBottomSheet } from './ToggleBottomSheet';
