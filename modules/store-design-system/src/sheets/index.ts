export { BottomSheet, type BottomSheetMethods, type BottomSheetProps } from './BottomSheet';
export { type MenuOption, MenuOptionType } from './MenuOption';
export { MenuOptionSheetContent } from './MenuOptionSheetContent';
export { ToggleBottomSheet } from './ToggleBottomSheet';
