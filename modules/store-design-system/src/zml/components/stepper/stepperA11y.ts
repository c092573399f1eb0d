import type { Ref } from 'react';
import type { View } from 'react-native';

export type Sign = 'minus' | 'plus';

export interface StepperA11y {
  buttonLabel: (sign: Sign) => string | undefined;
  /** Called after a press that changed the quantity. */
  announceQuantity: (quantity: number) => void;
}

/** On phones the tile's accessibility container has the labels and announcements. */
export const stepperA11y: StepperA11y = {
  buttonLabel: () => undefined,
  announceQuantity: () => {},
};

/** Native screen readers move the focus by themselves. */
export const useFocusHandover = (): Ref<View> | undefined => undefined;
