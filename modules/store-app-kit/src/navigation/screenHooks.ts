import { useFocusEffect, useNavigation } from '@react-navigation/native';
import {
  useAccessibilityFocus,
  useBackButton,
  useLatestCallback,
} from 'lumtor-store-design-system';
import { useLayoutEffect } from 'react';
import type { HostInstance } from 'react-native';
import { headerCloseButton } from './stack';

/** Consumes Android's back press, unless another screen is on top of this one. */
export const useFocusedBackButton = (onPress: () => void, isEnabled = true): void => {
  const navigation = useNavigation();
  useBackButton(() => {
    const isHandled = isEnabled && navigation.isFocused();
    if (isHandled) onPress();
    return isHandled;
  });
};

/** Replaces the header's back arrow with a close button, which Android's back button also presses. */
export const useCloseButton = (onClose: () => void, isEnabled = true): void => {
  const navigation = useNavigation();
  const close = useLatestCallback(onClose);

  useLayoutEffect(() => {
    if (isEnabled) navigation.setOptions(headerCloseButton(close));
  }, [close, isEnabled, navigation]);
  useFocusedBackButton(close, isEnabled);
};

/** Ignores the back arrow, the back swipe and Android's back button while `isBusy`. */
export const useStayWhile = (isBusy: boolean): void => {
  const navigation = useNavigation();
  // A layout effect, so that the screen can navigate from the effect that handles its result.
  useLayoutEffect(() => {
    if (isBusy) return navigation.addListener('beforeRemove', (event) => event.preventDefault());
  }, [isBusy, navigation]);
};

/** Returns a ref for the view that screen readers move to whenever the screen gains focus. */
export const useInitialA11yFocus = <View extends HostInstance>() => {
  const [view, focus] = useAccessibilityFocus<View>();
  useFocusEffect(focus);
  return view;
};
