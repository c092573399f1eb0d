import { useEffect, useState } from 'react';
import { Dimensions, Keyboard, type KeyboardEvent, Platform } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

/**
 * How far the keyboard reaches up from the bottom of the screen. On Android its own `height` leaves
 * out the navigation bar below it.
 */
const getCoveredHeight = ({ height, screenY }: KeyboardEvent['endCoordinates']): number =>
  Platform.OS === 'android' ? Dimensions.get('screen').height - screenY : height;

/** For views that mount while the keyboard is open, since no event fires for them. */
export const getKeyboardHeight = (): number => {
  const metrics = Keyboard.isVisible() ? Keyboard.metrics() : undefined;
  return metrics ? getCoveredHeight(metrics) : 0;
};

interface KeyboardListener {
  /** `height` includes the bottom safe-area inset, which the keyboard covers. */
  onShow: (height: number) => void;
  onHide: () => void;
}

/**
 * Uses the "will" events on iOS, so that views move along with the keyboard. Returns the
 * unsubscribe function.
 */
export const listenToKeyboard = ({ onShow, onHide }: KeyboardListener): (() => void) => {
  const phase = Platform.OS === 'ios' ? 'Will' : 'Did';
  const subscriptions = [
    Keyboard.addListener(`keyboard${phase}Show`, ({ endCoordinates }) =>
      onShow(getCoveredHeight(endCoordinates)),
    ),
    Keyboard.addListener(`keyboard${phase}Hide`, onHide),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
};

export enum KeyboardState {
  Hidden = 'Hidden',
  Shown = 'Shown',
  Undetermined = 'Undetermined',
}

interface KeyboardInfo {
  /** Use the shared values in worklets, and `isKeyboardVisible` during render. */
  state: SharedValue<KeyboardState>;
  height: SharedValue<number>;
  isKeyboardVisible: boolean;
}

export const useKeyboard = (): KeyboardInfo => {
  const state = useSharedValue<KeyboardState>(KeyboardState.Undetermined);
  const height = useSharedValue(0);
  const [isKeyboardVisible, setIsKeyboardVisible] = useState(false);

  useEffect(
    () =>
      listenToKeyboard({
        onShow(shownHeight) {
          height.set(shownHeight);
          state.set(KeyboardState.Shown);
          setIsKeyboardVisible(true);
        },
        onHide() {
          height.set(0);
          state.set(KeyboardState.Hidden);
          setIsKeyboardVisible(false);
        },
      }),
    [height, state],
  );

  return { height, isKeyboardVisible, state };
};
