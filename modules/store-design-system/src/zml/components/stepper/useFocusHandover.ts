import type { Ref } from 'react';
import type { View } from 'react-native';

/** Native screen readers move the focus by themselves. */
export const useFocusHandover = (): Ref<View> | undefined => undefined;
