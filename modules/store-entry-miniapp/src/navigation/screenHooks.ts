import { useNavigation } from '@react-navigation/native';
import { headerCloseButton } from 'lumtor-store-app-kit';
import { useBackButton, useLatestCallback } from 'lumtor-store-design-system';
import { useEffect, useLayoutEffect } from 'react';

/** Replaces the header's back arrow with a close button, which Android's back button also presses. */
export const useCloseButton = (onClose: () => void, isEnabled = true): void => {
  const navigation = useNavigation();
  const close = useLatestCallback(onClose);

  useLayoutEffect(() => {
    if (isEnabled) navigation.setOptions(headerCloseButton(close));
  }, [close, isEnabled, navigation]);

  useBackButton(() => {
    const isHandled = isEnabled && navigation.isFocused();
    if (isHandled) close();
    return isHandled;
  });
};

/** Ignores the back arrow, the back swipe and Android's back button while `isBusy`. */
export const useStayWhile = (isBusy: boolean): void => {
  const navigation = useNavigation();
  // A layout effect, so that the screen can navigate from the effect that handles its result.
  useLayoutEffect(() => {
    if (isBusy) return navigation.addListener('beforeRemove', (event) => event.preventDefault());
  }, [isBusy, navigation]);
};

/** Calls `callback` once each time `flag` becomes true. */
export const useWhen = (flag: boolean, callback: () => void): void => {
  const onTrue = useLatestCallback(callback);
  useEffect(() => {
    if (flag) onTrue();
  }, [flag, onTrue]);
};
