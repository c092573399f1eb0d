import { Touchable } from '../../../layout';
import { quantitySpeech, type Sign } from './quantitySpeech';
import { SignIcon } from './SignIcon';

interface Props {
  sign: Sign;
  color?: string;
  dimension: number;
  onPress: () => void;
  testID: string;
}

const hitSlop = { horizontal: 8, vertical: 8 };

export const QuantityButton = ({ color, dimension, onPress, sign, testID }: Props) => (
  <Touchable
    accessibilityLabel={quantitySpeech.buttonLabel(sign)}
    hitSlop={hitSlop}
    onPress={onPress}
    testID={testID}
  >
    <SignIcon color={color} dimension={dimension} sign={sign} />
  </Touchable>
);
