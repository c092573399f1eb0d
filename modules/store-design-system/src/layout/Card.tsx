import type { PropsWithChildren, Ref } from 'react';
import {
  type AccessibilityActionEvent,
  type AccessibilityProps,
  StyleSheet,
  TouchableOpacity,
  View,
} from 'react-native';
import { ariaProps } from '../accessibility';
import { ignoreStrayPress } from '../press';
import { Color } from '../theme';

export interface CardProps
  extends PropsWithChildren,
    Pick<
      AccessibilityProps,
      'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'accessible'
    > {
  /** Accessibility actions, used instead of `onPress` when `accessible` is set. */
  onAccessibilityActivateAction?: () => void;
  onAccessibilityIncrementAction?: () => void;
  onAccessibilityDecrementAction?: () => void;
  onPress?: () => void;
  /** An angle with its unit, such as "-3deg". */
  rotate?: string;
  ref?: Ref<View>;
}

const accessibilityActions = [{ name: 'activate' }, { name: 'increment' }, { name: 'decrement' }];

/** A tile with a white frame and a shadow. */
export const Card = ({
  accessible,
  accessibilityHint,
  accessibilityLabel,
  accessibilityRole,
  children,
  onAccessibilityActivateAction,
  onAccessibilityDecrementAction,
  onAccessibilityIncrementAction,
  onPress,
  ref,
  rotate,
}: CardProps) => {
  const style = [styles.card, rotate !== undefined && { transform: [{ rotate }] }];
  const a11yProps = { accessibilityHint, accessibilityLabel, accessibilityRole };

  if (onPress && !accessible) {
    return (
      <TouchableOpacity
        {...ariaProps({ ...a11yProps, accessibilityRole: accessibilityRole ?? 'button' })}
        activeOpacity={0.6}
        onPress={ignoreStrayPress(onPress)}
        ref={ref}
        style={style}
      >
        {children}
      </TouchableOpacity>
    );
  }

  const handlers: Record<string, (() => void) | undefined> = {
    activate: onAccessibilityActivateAction,
    increment: onAccessibilityIncrementAction,
    decrement: onAccessibilityDecrementAction,
  };
  const onAccessibilityAction = ({ nativeEvent }: AccessibilityActionEvent) =>
    handlers[nativeEvent.actionName]?.();
  return (
    <View
      {...ariaProps({ ...a11yProps, accessibilityActions, accessible, onAccessibilityAction })}
      ref={ref}
      style={style}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignSelf: 'flex-start',
    borderColor: Color.White,
    borderRadius: 12,
    borderStyle: 'solid',
    borderWidth: 12,
    elevation: 12,
    height: '100%',
    shadowColor: Color.Black,
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 0.15,
    shadowRadius: 8,
    width: '100%',
  },
});
