import { useLocalization } from 'lumtor-store-core';
import { buildAccessibilityLabel } from '../accessibility';
import { DimmingTouchable } from '../buttons';
import { pressOnSpace } from './pressOnSpace';
import { SecureInputObscureIcon, SecureInputVisibleIcon } from './textInputIcons';

interface Props {
  /** Of the field. */
  label?: string;
  isSecure: boolean;
  onPress: () => void;
}

/** Shows what was typed, or hides it again. */
export const SecureInputToggle = ({ isSecure, label, onPress }: Props) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      {...pressOnSpace(onPress)}
      accessibilityHint={l10n('Generic.Action.Switch.ACCESSIBILITY.HINT')}
      accessibilityLabel={buildAccessibilityLabel([
        label,
        l10n('Generic.Action.Switch.ACCESSIBILITY.LABEL'),
      ])}
      accessibilityRole="switch"
      accessibilityState={{ checked: !isSecure }}
      onPress={onPress}
    >
      {isSecure ? <SecureInputVisibleIcon /> : <SecureInputObscureIcon />}
    </DimmingTouchable>
  );
};
