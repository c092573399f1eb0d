import type { Ref } from 'react';
import type { View } from 'react-native';

/** Phones find the next element by themselves. */
export const useFocusHandover = (): Ref<View> | undefined => undefined;
