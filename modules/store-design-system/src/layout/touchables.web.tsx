import { type PropsWithChildren, type RefAttributes, useState } from 'react';
import {
  type AccessibilityProps,
  type Insets,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { buttonRoleRef, nestedControlRef } from '../accessibility';

interface TouchableProps extends PropsWithChildren, AccessibilityProps {
  disabled?: boolean;
  hitSlop?: Insets;
  onPress?: (event?: BrowserEvent) => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

interface BrowserEvent {
  key?: string;
  repeat?: boolean;
  target: unknown;
  currentTarget: unknown;
  preventDefault: () => void;
  stopPropagation: () => void;
}

/** Browsers fire `click` for Enter and Space only on a `<button>`. */
const handleKeyDown = (event: BrowserEvent, onPress: () => void) => {
  if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
  event.stopPropagation();
  event.preventDefault();
  if (!event.repeat) onPress();
};

const buttonDataSet = { button: '' };

/**
 * Given the role "button", react-native-web renders a `<button>`, which must not contain another
 * control. So the view stays a `<div>`, and `buttonRoleRef` gives it the role.
 */
const getButtonProps = (
  disabled?: boolean,
): ViewProps & RefAttributes<View> & { dataSet: object } => ({
  accessibilityRole: undefined,
  dataSet: buttonDataSet,
  ref: buttonRoleRef,
  tabIndex: disabled ? -1 : 0,
});

/**
 * Replaces react-native-web's touchables, which take twice as long to render and, when disabled,
 * also disable every button nested inside them.
 */
const createTouchable =
  <FeedbackProps extends object>(getPressedStyle: (props: FeedbackProps) => ViewStyle) =>
  (props: FeedbackProps & TouchableProps) => {
    const {
      accessibilityRole,
      children,
      disabled,
      hitSlop,
      onPress,
      onPressIn,
      onPressOut,
      style,
    } = props;
    const [isPressed, setIsPressed] = useState(false);
    const isActive = onPress !== undefined && !disabled;
    const isButton = onPress !== undefined && accessibilityRole === 'button';

    const release = () => {
      if (!isPressed) return;
      setIsPressed(false);
      onPressOut?.();
    };
    // Touchables can be nested: stop propagation so that only the innermost one responds.
    const listeners = isActive && {
      onClick(event: BrowserEvent) {
        event.stopPropagation();
        onPress(event);
      },
      onKeyDown: (event: BrowserEvent) => handleKeyDown(event, onPress),
      onPointerCancel: release,
      onPointerDown(event: BrowserEvent) {
        event.stopPropagation();
        setIsPressed(true);
        onPressIn?.();
      },
      onPointerLeave: release,
      onPointerUp: release,
    };

    return (
      <View
        // React does not know of the role that the ref sets, and would leave it behind.
        key={isButton ? 'button' : 'view'}
        {...props}
        {...listeners}
        accessibilityRole={onPress && accessibilityRole}
        aria-disabled={onPress && disabled}
        ref={onPress && nestedControlRef}
        {...(isButton && getButtonProps(disabled))}
        style={[isActive && styles.active, style, isActive && isPressed && getPressedStyle(props)]}
      >
        {isActive && hitSlop && <View style={[styles.hitArea, toNegativeInsets(hitSlop)]} />}
        {children}
      </View>
    );
  };

const toNegativeInsets = ({ bottom = 0, left = 0, right = 0, top = 0 }: Insets): ViewStyle => ({
  bottom: -bottom,
  left: -left,
  right: -right,
  top: -top,
});

export const TouchableOpacity = createTouchable(
  ({ activeOpacity = 0.2 }: { activeOpacity?: number }) => ({ opacity: activeOpacity }),
);

export const TouchableHighlight = createTouchable(
  ({ underlayColor }: { underlayColor: string }) => ({ backgroundColor: underlayColor }),
);

const styles = StyleSheet.create({
  active: {
    cursor: 'pointer',
    touchAction: 'manipulation',
    transitionDuration: '150ms',
    transitionProperty: 'background-color, opacity',
    userSelect: 'none',
  } as ViewStyle,
  hitArea: { position: 'absolute' },
});
