import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listenToKeyboard } from '../screenHooks';
import { Color } from '../theme';
import { ScreenContentContainer, type ScreenContentContainerProps } from './ScreenContentContainer';

/** A screen whose footer stands on the keyboard. */
export const KeyboardAwareContentContainer = (props: ScreenContentContainerProps) => {
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(
    () => listenToKeyboard({ onShow: setKeyboardHeight, onHide: () => setKeyboardHeight(0) }),
    [],
  );

  return (
    <View style={[styles.screen, { paddingBottom: keyboardHeight }]}>
      <ScreenContentContainer {...props} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: Color.White, flex: 1 },
});
