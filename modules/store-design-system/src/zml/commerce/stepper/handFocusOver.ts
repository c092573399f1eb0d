import type { Ref } from 'react';
import type { View } from 'react-native';

/** Phones find the next element by themselves. */
export const handFocusOver: Ref<View> | undefined = undefined;
