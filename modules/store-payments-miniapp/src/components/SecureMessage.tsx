import { useLocalization } from 'lumtor-store-core';
import { Body2, Color, Icon } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { PaymentMethod } from '../paymentProfile/PaymentProfile';

export const SecureMessage = ({ paymentMethod }: { paymentMethod: PaymentMethod }) => {
  const { l10n } = useLocalization();
  const form = paymentMethod === PaymentMethod.Card ? 'Card' : 'DirectDebit';
  return (
    <View style={styles.box}>
      <Icon iconKey="lock" style={styles.icon} />
      <Body2 style={styles.text}>
        {l10n(`Checkout.ExtendedCheckout.PaymentMethod${form}.SecurePaymentMessage.COPY`)}
      </Body2>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 8,
    flexDirection: 'row',
    gap: 12,
    padding: 12,
  },
  icon: { height: 16, tintColor: Color.Grey4, width: 16 },
  text: { color: Color.Grey4, flex: 1 },
});
