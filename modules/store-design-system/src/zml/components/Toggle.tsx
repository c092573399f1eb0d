import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import Animated, { css } from 'react-native-reanimated';
import {
  type A11yProps,
  ariaProps,
  getAccessibilityProps,
  nestedControlRef,
} from '../../accessibility';
import { pressOnSpace } from '../../forms';
import { Pressable } from '../../press';
import { Color } from '../../theme';

export interface ToggleProps extends A11yProps {
  /** Changing it moves the switch without calling `onChange`. */
  value?: boolean;
  disabled?: boolean;
  width?: number;
  height?: number;
  borderWidth?: number;
  borderColor?: string;
  thumbColor?: string;
  /** Track colour when on. */
  activeBackgroundColor?: string;
  /** Track colour when off. */
  backgroundColor?: string;
  /** Called after a press, once the thumb has stopped moving. */
  onChange?: (isOn: boolean) => void;
  testID?: string;
}

const durationMs = 200;
const outlineColor = 'rgba(0, 0, 0, 0.1)';
const pressedThumbScale = 1.2;

export const Toggle = ({
  accessibilityRole = 'switch',
  activeBackgroundColor = Color.Green1,
  backgroundColor = Color.White,
  borderColor = outlineColor,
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
  /** Set while the thumb is animating. */
  const movement = useRef<{ timer: ReturnType<typeof setTimeout>; finish: () => void }>(undefined);

  const moveTo = (next: boolean, onFinished?: () => void) => {
    const isMoving = movement.current !== undefined;
    clearTimeout(movement.current?.timer);
    setIsOn(next);
    if (next === isOn && !isMoving) return;
    const finish = () => {
      movement.current = undefined;
      onFinished?.();
    };
    movement.current = { finish, timer: setTimeout(finish, durationMs) };
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: syncs only when `value` changes
  useEffect(() => moveTo(value), [value]);
  // A layout effect runs before the page forgets the state of a switch that has been hidden.
  useLayoutEffect(
    () => () => {
      clearTimeout(movement.current?.timer);
      // A change must not get lost because the list has been scrolled on.
      movement.current?.finish();
    },
    [],
  );

  const press = () => {
    if (disabled) return;
    // A press during the animation always switches off.
    const next = !isOn && movement.current === undefined;
    moveTo(next, () => onChange?.(next));
  };

  const size = height - 2 * borderWidth;
  const thumbWidth = isPressed ? pressedThumbScale * size : size;
  const translateX = isOn ? width - thumbWidth - 2 * borderWidth : 0;

  return (
    <Pressable
      {...ariaProps({
        ...getAccessibilityProps(props),
        accessibilityRole,
        accessibilityState: { checked: !!isOn, disabled },
      })}
      {...pressOnSpace(press)}
      onPress={press}
      ref={nestedControlRef}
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
    borderColor: outlineColor,
    borderWidth: 1,
    transitionDuration: durationMs,
    transitionProperty: ['transform', 'width'],
  },
  track: { transitionDuration: durationMs, transitionProperty: 'backgroundColor' },
});
