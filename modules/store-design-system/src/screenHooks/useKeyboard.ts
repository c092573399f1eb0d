import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

interface KeyboardListener {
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
    Keyboard.addListener(`keyboard${phase}Show`, (event) => onShow(event.endCoordinates.height)),
    Keyboard.addListener(`keyboard${phase}Hide`, onHide),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
};

export const KeyboardState = {
  Hidden: 'Hidden',
  Shown: 'Shown',
  Undetermined: 'Undetermined',
} as const;
export type KeyboardState = (typeof KeyboardState)[keyof typeof KeyboardState];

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
