import { useEffect, useState } from 'react';
import {
  AccessibilityInfo,
  type KeyboardAvoidingViewProps,
  Platform,
  KeyboardAvoidingView as PlatformKeyboardAvoidingView,
  StyleSheet,
} from 'react-native';

interface Props
  extends Pick<
    KeyboardAvoidingViewProps,
    'behavior' | 'children' | 'contentContainerStyle' | 'keyboardVerticalOffset'
  > {
  /**
   * Disables keyboard avoidance on iOS when the system's "reduce motion" setting is on. Android never
   * moves the content by itself, since edge-to-edge windows keep their size.
   */
  disableWithReducedMotion?: boolean;
}

export const KeyboardAvoidingView = ({
  behavior = 'padding',
  disableWithReducedMotion = false,
  ...props
}: Props) => {
  const [isEnabled, setIsEnabled] = useState(true);
  useEffect(() => {
    if (!disableWithReducedMotion || Platform.OS !== 'ios') return;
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
