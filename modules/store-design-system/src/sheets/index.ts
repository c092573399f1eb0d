export { BottomSheet, type BottomSheetMethods, type BottomSheetProps } from './BottomSheet';
export { type MenuOption, MenuOptionSheetContent, MenuOptionType } from './MenuOptionSheetContent';
export { ToggleBottomSheet } from './ToggleBottomSheet';
