/*
 * Builds the back, close, delete and overflow buttons on one private `IconButton`. The caller's
 * props come before a button's texts, icon and test id and so can't replace them; `IconButton`
 * localizes the texts and hands the remaining props to `DimmingTouchable`. The caller's style
 * follows the button's own, and the disabled style follows both.
 */
import { type TextKey, useLocalization } from 'lumtor-store-core';
import { type ImageStyle, StyleSheet } from 'react-native';
import type { AssetKey } from '../assets';
import { Icon } from '../layout';
import { HEADER_BUTTON_MARGIN_BOTTOM, HEADER_BUTTON_MARGIN_LEFT } from '../theme';
import { DimmingTouchable, type DimmingTouchableProps } from './DimmingTouchable';

/**
 * Children are left out because the icon is the only content.
 */
type IconButtonProps = Omit<DimmingTouchableProps, 'children'>;

interface Props extends IconButtonProps {
  iconKey: AssetKey;
  iconStyle: ImageStyle;
  hint: TextKey;
  label: TextKey;
}

/** An icon-only button with a localized accessibility label and hint. */
const IconButton = ({ hint, iconKey, iconStyle, label, style, ...touchable }: Props) => {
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

/** Shared by the buttons in navigation headers, which are smaller than a fingertip. */
const headerButtonHitSlop = { bottom: 8, left: 8, right: 8, top: 8 };
/**
 * With a hit slop of 8 on each side, the 32-wide box takes presses over 8 + 32 + 8 = 48.
 */
const headerButtonStyle = StyleSheet.create({
  button: {
    alignItems: 'center',
    height: 32,
    justifyContent: 'center',
    marginBottom: HEADER_BUTTON_MARGIN_BOTTOM,
    marginLeft: HEADER_BUTTON_MARGIN_LEFT,
    width: 32,
  },
  icon: { height: 24, width: 24 },
});

/**
 * The hit slop stands before the caller's props, so a caller can replace it.
 */
export const BackButton = ({ style, ...props }: IconButtonProps) => (
  <IconButton
    hitSlop={headerButtonHitSlop}
    {...props}
    hint="Generic.Action.Back.ACCESSIBILITY.HINT"
    iconKey="backArrow"
    iconStyle={headerButtonStyle.icon}
    label="Generic.Action.Back.ACCESSIBILITY.LABEL"
    style={[headerButtonStyle.button, style]}
    testID="Generic.Action.Back"
  />
);

interface CloseButtonProps extends IconButtonProps {
  tintColor?: string;
}

/**
 * The icon style is copied before the tint is added, because `BackButton` uses the same object.
 */
export const CloseButton = ({ style, tintColor, ...props }: CloseButtonProps) => (
  <IconButton
    hitSlop={headerButtonHitSlop}
    {...props}
    hint="Generic.Action.CloseScreen.ACCESSIBILITY.HINT"
    iconKey="close"
    iconStyle={{ ...headerButtonStyle.icon, tintColor }}
    label="Generic.Action.CloseScreen.ACCESSIBILITY.LABEL"
    style={[headerButtonStyle.button, style]}
    testID="Generic.Action.CloseScreen"
  />
);

/**
 * Sets no hit slop, so presses count within the 36 by 36 box unless the caller passes one.
 */
export const DeleteButton = ({ style, ...props }: IconButtonProps) => (
  <IconButton
    {...props}
    hint="Generic.Action.Delete.Value.ACCESSIBILITY.HINT"
    iconKey="trash"
    iconStyle={styles.deleteIcon}
    label="Generic.Action.Delete.Value.ACCESSIBILITY.LABEL"
    style={[styles.deleteButton, style]}
    testID="Generic.Action.Delete"
  />
);

export const OverflowButton = ({ style, ...props }: IconButtonProps) => (
  <IconButton
    {...props}
    hint="Generic.Action.More.ACCESSIBILITY.HINT"
    iconKey="overflow"
    iconStyle={styles.overflowButton}
    label="Generic.Action.More.ACCESSIBILITY.LABEL"
    style={[styles.overflowButton, style]}
    testID="Generic.Action.More"
  />
);

/**
 * The overflow style sizes both the button and its icon, so changing it resizes the two together.
 */
const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  deleteButton: { alignItems: 'center', height: 36, justifyContent: 'center', width: 36 },
  deleteIcon: { height: 16, width: 16 },
  overflowButton: { height: 40, width: 40 },
});
