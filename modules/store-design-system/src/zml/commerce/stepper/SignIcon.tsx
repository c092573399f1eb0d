import { Icon } from '../../../layout';
import type { Sign } from './quantitySpeech';

interface Props {
  sign: Sign;
  color?: string;
  /** Of the square in whose middle the sign stands. */
  size: number;
}

export const SignIcon = ({ color, sign, size }: Props) => (
  <Icon
    iconKey={sign}
    style={{ height: size / 2, margin: size / 4, tintColor: color, width: size / 2 }}
  />
);
