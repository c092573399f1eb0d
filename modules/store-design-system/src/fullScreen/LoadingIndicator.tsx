/*
 * Draws a spinner centred in the space its parent gives it, with a look chosen per platform at
 * load time and a localized label for screen readers.
 */
import { useLocalization } from 'lumtor-store-core';
import { ActivityIndicator, type ActivityIndicatorProps, Platform, StyleSheet } from 'react-native';
import { Color } from '../theme';

/** Only iOS has a look of its own that suits the app. */
const look = Platform.select<ActivityIndicatorProps>({
  ios: {},
  default: { color: Color.Red1, size: 'large' },
});

export const LoadingIndicator = () => {
  const { l10n } = useLocalization();
  // The look is spread first, so it cannot override the label or the style.
  return (
    <ActivityIndicator
      {...look}
      accessibilityLabel={l10n('Generic.State.Loading.Value.ACCESSIBILITY.LABEL')}
      style={styles.spinner}
    />
  );
};

const styles = StyleSheet.create({
  spinner: { alignItems: 'center', flex: 1, justifyContent: 'center' },
});
