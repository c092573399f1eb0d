/*
 * Renders a full-screen error with an illustration, a title and text that can be left out, and a
 * retry button in the footer. The kind selects an entry of a constant table, which holds text
 * keys, so the wording is looked up through `l10n` on each render. The view keeps no state: a
 * press just calls `onButtonPress`, and its owner has to start the new attempt.
 */
import type { TextKey } from 'lumtor-store-core';
import { useLocalization } from 'lumtor-store-core';
import { StyleSheet, View } from 'react-native';
import { FilledButton } from '../buttons';
import { Icon, ScreenContentContainer, Stack } from '../layout';
import { Body1, Header2 } from '../theme';

export enum ErrorViewKind {
  Network,
  Standard,
}

/**
 * `satisfies` makes the compiler demand an entry for each kind, while `as const` keeps the literal
 * types of the keys.
 */
const errors = {
  [ErrorViewKind.Network]: {
    illustration: 'kolviNetworkError',
    title: 'Generic.Error.ConnectionError.Title.COPY',
    body: 'Generic.Error.ConnectionError.Body.COPY',
  },
  [ErrorViewKind.Standard]: {
    illustration: 'kolviStandardError',
    title: 'Generic.Error.LumtorUnavailableError.Title.COPY',
    body: 'Generic.Error.LumtorUnavailableError.Body.COPY',
  },
} as const satisfies Record<ErrorViewKind, { illustration: string; title: TextKey; body: TextKey }>;

interface ErrorViewProps {
  kind: ErrorViewKind;
  onButtonPress: () => void;
  renderElevatedFooter?: boolean;
  /** While a dialog over the screen says what went wrong. */
  hasNoMessage?: boolean;
}

/** Replaces a screen whose data failed to load. */
export const ErrorView = ({
  hasNoMessage = false,
  kind,
  onButtonPress,
  renderElevatedFooter,
}: ErrorViewProps) => {
  const { l10n } = useLocalization();
  // A number outside the enum, such as 7, has no entry at run time. It gets the standard texts
  // here, where `error.title` would otherwise throw.
  const error = errors[kind] ?? errors[ErrorViewKind.Standard];
  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          accessibilityHint={l10n('Generic.Action.Retry.Value.ACCESSIBILITY.HINT')}
          onPress={onButtonPress}
          title={l10n('Generic.Action.Retry.Value.COPY')}
        />
      }
      mainContent={
        <View style={styles.main}>
          <View>
            <Stack alignment="CENTER" axis="VERTICAL" spacing={8}>
              <Icon iconKey={error.illustration} style={styles.illustration} />
              {!hasNoMessage && (
                <>
                  <Header2 accessibilityRole="header" style={styles.text}>
                    {l10n(error.title)}
                  </Header2>
                  <Body1 style={styles.text}>{l10n(error.body)}</Body1>
                </>
              )}
            </Stack>
          </View>
          <View style={styles.lift} />
        </View>
      }
      renderElevatedFooter={renderElevatedFooter}
    />
  );
};

/**
 * With 200 points to spare, `lift` takes 64 and the other 136 are split above and below, which
 * puts the message 32 above the centre.
 */
const styles = StyleSheet.create({
  // Raises the message above the centre, as far as the screen has room.
  lift: { flexGrow: 1, maxHeight: 64 },
  main: { flex: 1, justifyContent: 'center' },
  illustration: { aspectRatio: 1, height: 200 },
  text: { textAlign: 'center' },
});
