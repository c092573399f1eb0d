import type { ImageStyle } from 'react-native';
import type { AssetKey } from '../assets';
import { Icon } from '../layout';
import { Color } from '../theme';

const icon = (iconKey: AssetKey, size: number, style?: ImageStyle) => () => (
  <Icon iconKey={iconKey} style={{ height: size, width: size, ...style }} />
);

export const SuccessIcon = icon('check', 15, { tintColor: Color.Green1 });
export const ErrorIcon = icon('error', 20);
export const SecureInputVisibleIcon = icon('secureInputVisible', 40);
export const SecureInputObscureIcon = icon('secureInputObscure', 40);
