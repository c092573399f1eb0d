export { ActivityIndicator } from './ActivityIndicator';
export { AnimatedHeaderTitle } from './AnimatedHeaderTitle';
export { listenToKeyboard } from './listenToKeyboard';
export { OffsetAwareScrollView, useOffsetAwareContext } from './OffsetAwareScrollView';
export { useAccessibilityFocus } from './useAccessibilityFocus';
export { useBackButton } from './useBackButton';
export { KeyboardState, useKeyboard } from './useKeyboard';
export { useLatestCallback } from './useLatestCallback';
