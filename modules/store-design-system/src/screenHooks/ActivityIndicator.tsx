/*
 * Wraps the platform's spinner, passing other props through and filling in a translated label when
 * the caller gives none.
 */
import { useLocalization } from 'lumtor-store-core';
import {
  type ActivityIndicatorProps,
  ActivityIndicator as PlatformActivityIndicator,
} from 'react-native';

/** React Native's spinner with a localized accessible name. */
export const ActivityIndicator = ({ accessibilityLabel, ...props }: ActivityIndicatorProps) => {
  const { l10n } = useLocalization();
  // `props` no longer holds the label, so the spread cannot undo the fallback.
  return (
    <PlatformActivityIndicator
      accessibilityLabel={
        accessibilityLabel ?? l10n('Generic.State.Loading.Value.ACCESSIBILITY.LABEL')
      }
      {...props}
    />
  );
};
