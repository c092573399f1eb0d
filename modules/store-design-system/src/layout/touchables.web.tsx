import { type PropsWithChildren, useState } from 'react';
import {
  type AccessibilityProps,
  type Insets,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { nestedControlRef } from '../accessibility';

interface TouchableProps extends PropsWithChildren, AccessibilityProps {
  disabled?: boolean;
  hitSlop?: Insets;
  onPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

interface BrowserEvent {
  key?: string;
  preventDefault: () => void;
  stopPropagation: () => void;
}

/** Browsers fire `click` for Enter and Space only on buttons; other roles need this handler. */
const handleKeyDown = (event: BrowserEvent, onPress: () => void, isButton: boolean) => {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.stopPropagation();
  if (isButton) return;
  event.preventDefault();
  onPress();
};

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

    const release = () => {
      if (!isPressed) return;
      setIsPressed(false);
      onPressOut?.();
    };
    // Touchables can be nested: stop propagation so that only the innermost one responds.
    const listeners = isActive && {
      onClick(event: BrowserEvent) {
        event.stopPropagation();
        onPress();
      },
      onKeyDown: (event: BrowserEvent) =>
        handleKeyDown(event, onPress, accessibilityRole === 'button'),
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
        {...props}
        {...listeners}
        accessibilityRole={onPress && accessibilityRole}
        aria-disabled={onPress && disabled}
        ref={onPress && nestedControlRef}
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
