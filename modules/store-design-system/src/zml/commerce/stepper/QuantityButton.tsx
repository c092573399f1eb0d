/*
 * Wraps a sign's icon in a touchable that takes its spoken label from quantitySpeech.
 */
import { memo } from 'react';
import { Touchable } from '../../../layout';
import { quantitySpeech, type Sign } from './quantitySpeech';
import { SignIcon } from './SignIcon';

interface Props {
  sign: Sign;
  color?: string;
  size: number;
  onPress: () => void;
  testID: string;
}

const hitSlop = { horizontal: 8, vertical: 8 };

/**
 * The memo helps only while onPress stays the same function, which is why the container keeps its
 * handlers between counts.
 */
export const QuantityButton = memo(({ color, onPress, sign, size, testID }: Props) => (
  <Touchable
    accessibilityLabel={quantitySpeech.buttonLabel(sign)}
    borderRadius={8}
    hitSlop={hitSlop}
    onPress={onPress}
    testID={testID}
  >
    <SignIcon color={color} sign={sign} size={size} />
  </Touchable>
));
