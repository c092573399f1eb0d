/*
 * Turns an asset key and two text keys into a pressable icon. The localized texts are set after
 * the caller's props, so they replace any accessibility label or hint found there.
 */
import { type TextKey, useLocalization } from 'lumtor-store-core';
import { type ImageStyle, StyleSheet } from 'react-native';
import type { AssetKey } from '../assets';
import { Icon } from '../layout';
import { DimmingTouchable, type DimmingTouchableProps } from './DimmingTouchable';

/**
 * Children are left out because the icon is the button's only content.
 */
export type IconButtonProps = Omit<DimmingTouchableProps, 'children'>;

interface Props extends IconButtonProps {
  iconKey: AssetKey;
  iconStyle: ImageStyle;
  hint: TextKey;
  label: TextKey;
}

/** A button whose icon speaks for itself, and its texts for the icon. */
export const IconButton = ({ hint, iconKey, iconStyle, label, style, ...touchable }: Props) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      {...touchable}
      accessibilityHint={l10n(hint)}
      accessibilityLabel={l10n(label)}
      style={[style, touchable.disabled && styles.disabled]}
    >
      <Icon iconKey={iconKey} style={iconStyle} />
    </DimmingTouchable>
  );
};

/**
 * Comes last in the style list, so it wins over an opacity in the caller's style.
 */
const styles = StyleSheet.create({ disabled: { opacity: 0.5 } });
