/*
 * Provides the two buttons that the overview places on the right of the navigation header. Each
 * one shows only an icon, so its localized label is what a screen reader has to go on. They share
 * their alignment and right margin but differ in size.
 */
import { useLocalization } from 'lumtor-store-core';
import { Color, DimmingTouchable, type DimmingTouchableProps } from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import { Icon } from '../assets';

/**
 * The caller's props are spread last and therefore win: a passed `style` replaces the one set here
 * and isn't merged with it.
 */
export const LogoutButton = (props: DimmingTouchableProps) => {
  const label = useLocalization().l10n('Generic.Dialog.LogOutDialog.Title.COPY');
  return (
    <DimmingTouchable
      accessibilityHint={label}
      accessibilityLabel={label}
      style={styles.logoutButton}
      {...props}
    >
      <Icon iconKey="logout" style={styles.logoutIcon} />
    </DimmingTouchable>
  );
};

export const ProfileButton = (props: DimmingTouchableProps) => {
  const label = useLocalization().l10n('UserMenu.Overview.ProfileButton.Title.COPY');
  return (
    <DimmingTouchable
      accessibilityHint={label}
      accessibilityLabel={label}
      style={styles.profileButton}
      {...props}
    >
      <Icon iconKey="profile" style={styles.profileIcon} />
    </DimmingTouchable>
  );
};

/**
 * `as const` keeps the literal types; as plain strings, `alignItems` and `justifyContent` wouldn't
 * fit the style types.
 */
const button = { alignItems: 'center', justifyContent: 'center', marginRight: 6 } as const;

/**
 * Both sizes leave 6 around the icon: (36 - 24) / 2 and (44 - 32) / 2.
 */
const styles = StyleSheet.create({
  logoutButton: { ...button, height: 36, width: 36 },
  logoutIcon: { height: 24, tintColor: Color.Grey5, width: 24 },
  profileButton: { ...button, height: 44, width: 44 },
  profileIcon: { height: 32, tintColor: Color.Grey5, width: 32 },
});
