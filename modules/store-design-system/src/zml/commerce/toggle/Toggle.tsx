import { useEffect, useRef, useState } from 'react';
import { Pressable } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { type A11yProps, ariaProps, getAccessibilityProps } from '../../../accessibility';
import { pressOnSpace } from '../../../forms';
import { Color } from '../../../theme';

export interface ToggleProps extends A11yProps {
  /** A change of it moves the switch, and is not reported. */
  value?: boolean;
  disabled?: boolean;
  width?: number;
  height?: number;
  borderWidth?: number;
  borderColor?: string;
  thumbColor?: string;
  /** Of the track while on. */
  activeBackgroundColor?: string;
  /** Of the track while off. */
  backgroundColor?: string;
  /** Told the new state once a press has moved the switch there. */
  onChange?: (isOn: boolean) => void;
  testID?: string;
}

/** Milliseconds. */
const duration = 200;
const outline = 'rgba(0, 0, 0, 0.1)';
/** How much wider the thumb is under the finger. */
const stretch = 1.2;

export const Toggle = ({
  accessibilityRole = 'switch',
  activeBackgroundColor = Color.Green1,
  backgroundColor = Color.White,
  borderColor = outline,
  borderWidth = 1,
  disabled = false,
  height = 31,
  onChange,
  testID,
  thumbColor = Color.White,
  value = false,
  width = 51,
  ...props
}: ToggleProps) => {
  const [isOn, setIsOn] = useState(value);
  const [isPressed, setIsPressed] = useState(false);
  /** Runs while the thumb moves. */
  const movement = useRef<ReturnType<typeof setTimeout>>(undefined);

  const moveTo = (next: boolean, onArrival?: () => void) => {
    const isMoving = movement.current !== undefined;
    clearTimeout(movement.current);
    setIsOn(next);
    if (next === isOn && !isMoving) return;
    movement.current = setTimeout(() => {
      movement.current = undefined;
      onArrival?.();
    }, duration);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: between its changes a press decides
  useEffect(() => moveTo(value), [value]);
  useEffect(() => () => clearTimeout(movement.current), []);

  const press = () => {
    if (disabled) return;
    // A thumb on its way goes back, or on, to where the switch is off.
    const next = !isOn && movement.current === undefined;
    moveTo(next, () => onChange?.(next));
  };

  const size = height - 2 * borderWidth;
  const thumbWidth = isPressed ? stretch * size : size;
  const translateX = isOn ? width - thumbWidth - 2 * borderWidth : 0;

  return (
    <Pressable
      {...ariaProps({
        ...getAccessibilityProps(props),
        accessibilityRole,
        accessibilityState: { checked: isOn, disabled },
      })}
      {...pressOnSpace(press)}
      onPress={press}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      style={{ borderRadius: height / 2, height, width }}
      testID={testID}
    >
      <Animated.View
        style={[
          styles.track,
          {
            backgroundColor: isOn ? activeBackgroundColor : backgroundColor,
            borderColor,
            borderRadius: height / 2,
            borderWidth,
            height,
            width,
          },
        ]}
      >
        <Animated.View
          style={[
            styles.thumb,
            {
              backgroundColor: thumbColor,
              borderRadius: size / 2,
              height: size,
              transform: [{ translateX }],
              width: thumbWidth,
            },
          ]}
        />
      </Animated.View>
    </Pressable>
  );
};

const styles = css.create({
  thumb: {
    borderColor: outline,
    borderWidth: 1,
    transitionDuration: duration,
    transitionProperty: ['transform', 'width'],
  },
  track: { transitionDuration: duration, transitionProperty: 'backgroundColor' },
});
