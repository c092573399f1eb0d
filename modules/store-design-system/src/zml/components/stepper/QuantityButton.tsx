import { memo } from 'react';
import { Icon, Touchable } from '../../../layout';
import { getSignLabel, type Sign } from './stepperA11y';

interface SignIconProps {
  sign: Sign;
  color?: string;
  /** Side of the square in which the icon is centred. */
  size: number;
}

export const SignIcon = ({ color, sign, size }: SignIconProps) => (
  <Icon
    iconKey={sign}
    style={{ height: size / 2, margin: size / 4, tintColor: color, width: size / 2 }}
  />
);

interface QuantityButtonProps {
  sign: Sign;
  color?: string;
  size: number;
  onPress: () => void;
  pressKey?: string;
  testID: string;
}

export const QUANTITY_BUTTON_HIT_SLOP = 8;

const hitSlop = { horizontal: QUANTITY_BUTTON_HIT_SLOP, vertical: QUANTITY_BUTTON_HIT_SLOP };

export const QuantityButton = memo(
  ({ color, onPress, pressKey, sign, size, testID }: QuantityButtonProps) => (
    <Touchable
      accessibilityLabel={getSignLabel(sign)}
      borderRadius={8}
      hitSlop={hitSlop}
      // Whoever goes on tapping "Add" does not mean the minus that appears there.
      needsPause={sign === 'minus'}
      onPress={onPress}
      pressKey={pressKey}
      testID={testID}
    >
      <SignIcon color={color} sign={sign} size={size} />
    </Touchable>
  ),
);
