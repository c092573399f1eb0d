import { useEffect, useState } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { listenToKeyboard } from './listenToKeyboard';

export const KeyboardState = {
  Hidden: 'Hidden',
  Shown: 'Shown',
  Undetermined: 'Undetermined',
} as const;
export type KeyboardState = (typeof KeyboardState)[keyof typeof KeyboardState];

interface Keyboard {
  /** These two drive animated styles; drawing reads the flag. */
  state: SharedValue<KeyboardState>;
  height: SharedValue<number>;
  isKeyboardVisible: boolean;
}

export const useKeyboard = (): Keyboard => {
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
