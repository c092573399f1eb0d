import { useEffect, useState } from 'react';
import {
  AccessibilityInfo,
  type KeyboardAvoidingViewProps,
  KeyboardAvoidingView as PlatformKeyboardAvoidingView,
  StyleSheet,
} from 'react-native';

interface Props
  extends Pick<
    KeyboardAvoidingViewProps,
    'behavior' | 'children' | 'contentContainerStyle' | 'keyboardVerticalOffset'
  > {
  /** Disables keyboard avoidance when the system's "reduce motion" setting is on. */
  disableWithReducedMotion?: boolean;
}

export const KeyboardAvoidingView = ({
  behavior = 'padding',
  disableWithReducedMotion = false,
  ...props
}: Props) => {
  const [isEnabled, setIsEnabled] = useState(true);
  useEffect(() => {
    if (!disableWithReducedMotion) return;
    AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => setIsEnabled(!isReduced));
  }, [disableWithReducedMotion]);

  return (
    <PlatformKeyboardAvoidingView
      {...props}
      behavior={behavior}
      enabled={isEnabled}
      style={styles.screen}
    />
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
