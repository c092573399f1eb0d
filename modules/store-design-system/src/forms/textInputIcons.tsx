import { useLocalization } from 'lumtor-store-core';
import type { ImageStyle } from 'react-native';
import type { AssetKey } from '../assets';
import { DimmingTouchable } from '../buttons';
import { Icon } from '../layout';
import { Color } from '../theme';
import { pressOnSpace } from './inputProps';

const createIcon = (iconKey: AssetKey, size: number, style?: ImageStyle) => () => (
  <Icon iconKey={iconKey} style={{ height: size, width: size, ...style }} />
);

export const SuccessIcon = createIcon('check', 15, { tintColor: Color.Green1 });
export const ErrorIcon = createIcon('error', 20);
const SecureInputVisibleIcon = createIcon('secureInputVisible', 40);
const SecureInputObscureIcon = createIcon('secureInputObscure', 40);

interface SecureInputToggleProps {
  isSecure: boolean;
  onPress: () => void;
}

/** Toggles password visibility. */
export const SecureInputToggle = ({ isSecure, onPress }: SecureInputToggleProps) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      {...pressOnSpace(onPress)}
      accessibilityHint={l10n('Generic.Action.Switch.ACCESSIBILITY.HINT')}
      accessibilityLabel={l10n('Generic.InputField.ShowPassword.ACCESSIBILITY.LABEL')}
      accessibilityRole="switch"
      accessibilityState={{ checked: !isSecure }}
      onPress={onPress}
    >
      {isSecure ? <SecureInputVisibleIcon /> : <SecureInputObscureIcon />}
    </DimmingTouchable>
  );
};
