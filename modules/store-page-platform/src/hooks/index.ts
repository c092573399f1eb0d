export { useUnavailabilityState } from '../state';
export { isRunningAutomatically, runAutomatically } from './automaticActions';
export { useOnMount, useOnPageFocus } from './componentActionHooks';
export { useDebouncedSafeAreaInsets, useStableValue, useUniqueState } from './stableValueHooks';
export { useKeepAwake } from './useKeepAwake';
export { type PageIsFocusedDependencies, usePageIsFocused } from './usePageIsFocused';
export { useScrollDirectionChange } from './useScrollDirectionChange';
export { useZMLActions } from './useZMLActions';
