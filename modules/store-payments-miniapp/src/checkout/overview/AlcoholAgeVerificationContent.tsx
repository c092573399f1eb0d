import { useLocalization } from 'lumtor-store-core';
import { Body1, FilledButton, Header2, OutlinedButton } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';

interface AlcoholAgeVerificationContentProps {
  isConfirming: boolean;
  onAlcoholAgeConfirm: () => void;
  onAlcoholAgeVerificationDismiss: () => void;
}

export const AlcoholAgeVerificationContent = ({
  isConfirming,
  onAlcoholAgeConfirm,
  onAlcoholAgeVerificationDismiss,
}: AlcoholAgeVerificationContentProps) => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.content}>
      <Header2 accessibilityRole="header" style={styles.text}>
        {l10n('Checkout.AlcoholAgeVerification.ConfirmationTitle.COPY')}
      </Header2>
      <Body1 style={styles.text}>
        {l10n('Checkout.AlcoholAgeVerification.ConfirmationDescription.COPY')}
      </Body1>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <OutlinedButton
            onPress={onAlcoholAgeVerificationDismiss}
            title={l10n('Generic.Action.No.Value.COPY')}
          />
        </View>
        <View style={styles.button}>
          <FilledButton
            isLoading={isConfirming}
            onPress={onAlcoholAgeConfirm}
            title={l10n('Generic.Action.Yes.Value.COPY')}
          />
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  button: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  content: { gap: 12, padding: 16 },
  text: { textAlign: 'center' },
});
