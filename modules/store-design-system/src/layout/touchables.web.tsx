import { type PropsWithChildren, useState } from 'react';
import {
  type AccessibilityProps,
  type Insets,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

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

/** The browser makes clicks of mouse, finger and keys; of keys, though, for buttons alone. */
const pressByKey = (event: BrowserEvent, onPress: () => void, isButton: boolean) => {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.stopPropagation();
  if (isButton) return;
  event.preventDefault();
  onPress();
};

/**
 * In place of the library's own touchables, which take twice as long to draw, and of which one
 * without anything to call disables every button inside it.
 */
const createTouchable =
  <Look extends object>(pressedStyleOf: (look: Look) => ViewStyle) =>
  (props: Look & TouchableProps) => {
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
    // One touchable may stand within another, which must not feel its presses.
    const listeners = isActive && {
      onClick(event: BrowserEvent) {
        event.stopPropagation();
        onPress();
      },
      onKeyDown: (event: BrowserEvent) =>
        pressByKey(event, onPress, accessibilityRole === 'button'),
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
        style={[isActive && styles.active, style, isActive && isPressed && pressedStyleOf(props)]}
      >
        {isActive && hitSlop && <View style={[styles.hitArea, outsideOf(hitSlop)]} />}
        {children}
      </View>
    );
  };

const outsideOf = ({ bottom = 0, left = 0, right = 0, top = 0 }: Insets): ViewStyle => ({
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
