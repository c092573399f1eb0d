import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useAccessibilityFocus, useBackButton } from 'lumtor-store-design-system';
import type { HostInstance } from 'react-native';

/** Consumes the back press, unless another screen is on top of this one. */
export const useFocusedBackButton = (onPress: () => void): void => {
  const navigation = useNavigation();
  useBackButton(() => {
    if (!navigation.isFocused()) return false;
    onPress();
    return true;
  });
};

/** Returns a ref for the view that screen readers move to whenever the screen gains focus. */
export const useInitialA11yFocus = <View extends HostInstance>() => {
  const [view, focus] = useAccessibilityFocus<View>();
  useFocusEffect(focus);
  return view;
};
