/*
 * Tells the customer that the password request went through, with a looping email animation and a
 * single OK button that hands control back through `onFinish`.
 */
import { useLocalization } from 'lumtor-store-core';
import { FilledButton, ScreenContentContainer, VectorAnimation } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { resolveAsset } from '../assets/AppAssets';
import { Subtitle, Title } from '../components/texts';

/**
 * Keeps no state and sends no request. The button calls `onFinish` without passing on the press
 * event.
 */
export const ForgotPasswordConfirmationScreen = ({ onFinish }: { onFinish: () => void }) => {
  const { l10n } = useLocalization();
  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          onPress={() => onFinish()}
          testID="Generic.Action.Ok.Button"
          title={l10n('Generic.Action.Ok.Value.COPY')}
        />
      }
      isFooterContentSticky
      mainContent={
        <View style={styles.content}>
          <VectorAnimation loop source={resolveAsset('email')} style={styles.animation} />
          <Title>{l10n('Entry.ForgotPasswordConfirmation.Header.Title.COPY')}</Title>
          <Subtitle>{l10n('Entry.ForgotPasswordConfirmation.Content.Subtitle.COPY')}</Subtitle>
        </View>
      }
    />
  );
};

/**
 * The bottom padding of 48 shrinks the area in which the content is centred, so it sits 24 above
 * the true middle.
 */
const styles = StyleSheet.create({
  animation: { alignSelf: 'center', height: 140, width: 131 },
  content: { flex: 1, gap: 16, justifyContent: 'center', paddingBottom: 48 },
});
