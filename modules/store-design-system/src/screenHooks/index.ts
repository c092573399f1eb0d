export { ActivityIndicator } from './ActivityIndicator';
export { AnimatedHeaderTitle } from './AnimatedHeaderTitle';
export { OffsetAwareScrollView, useOffsetAwareContext } from './OffsetAwareScrollView';
export { isInFront, RootOrderProvider, useRootOrder } from './RootOrder';
export { useAccessibilityFocus } from './useAccessibilityFocus';
export { useBackButton } from './useBackButton';
export { getKeyboardHeight, KeyboardState, listenToKeyboard, useKeyboard } from './useKeyboard';
export { useLatestCallback } from './useLatestCallback';
export { useOnUnmount } from './useOnUnmount';
