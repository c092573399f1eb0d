import { Icon } from '../../../layout';
import type { Sign } from './quantitySpeech';

interface Props {
  sign: Sign;
  color?: string;
  /** Of the square in whose middle the sign stands. */
  dimension: number;
}

export const SignIcon = ({ color, dimension, sign }: Props) => (
  <Icon
    iconKey={sign}
    style={{
      height: dimension / 2,
      margin: dimension / 4,
      tintColor: color,
      width: dimension / 2,
    }}
  />
);
