import { type Translate, useLocalization } from 'lumtor-store-core';
import { Color, RichText, Subtitle2, TextType, Touchable } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { formatAmount, getTransactionMethodName, inRed } from '../formatting';
import { type DeliveryDebt, WalletTransactionMethod } from '../repository/walletSchemas';

const PAYMENT_LINK = 'debtPaymentUrl';

const getInDebtTransactionStatus = (
  [failed, ...others]: DeliveryDebt['transactionsInDebt'],
  l10n: Translate,
) => {
  if (!failed || others.length > 0) return l10n('Wallet.DebtGenericFailedTransactionStatus.COPY');
  return failed.transactionMethod === WalletTransactionMethod.DirectDebit
    ? l10n('Wallet.DebtDirectDebitFailedTransactionStatus.COPY')
    : l10n(
        'Wallet.DebtSpecificFailedTransactionStatus.COPY',
        getTransactionMethodName(failed.transactionMethod, l10n),
      );
};

const getInDebtTransactionPrompt = (
  amountInCents: number,
  leadsToDetails: boolean,
  isAmountVisible: boolean,
  l10n: Translate,
) => {
  if (leadsToDetails) return l10n('Wallet.DebtDeliveryInfoPrompt.COPY');
  const amount = formatAmount(amountInCents).replace(' ', '\u00a0');
  return isAmountVisible
    ? l10n('Wallet.DebtSpecificPaymentPrompt.COPY', inRed(amount))
    : l10n('Wallet.DebtGenericPaymentPrompt.COPY');
};

interface DebtAlertProps {
  debt: Pick<DeliveryDebt, 'amountInCents' | 'pendingTransactions' | 'transactionsInDebt'>;
  hasContainer?: boolean;
  isAmountVisible?: boolean;
  /** With several failed transactions, the button then opens the debt's details instead. */
  canPaymentBeDisabled?: boolean;
  onPaymentButtonPress: () => void;
  onDebtDetailsButtonPress?: () => void;
}

export const DebtAlert = ({
  canPaymentBeDisabled = false,
  debt,
  hasContainer = true,
  isAmountVisible = true,
  onDebtDetailsButtonPress,
  onPaymentButtonPress,
}: DebtAlertProps) => {
  const { l10n } = useLocalization();
  const style = [styles.content, hasContainer && styles.box];

  if (debt.pendingTransactions.length > 0) {
    const onLinkPress = (target: string) => {
      if (target === PAYMENT_LINK) onPaymentButtonPress();
    };
    return (
      <View style={style}>
        <RichText
          markdown={l10n('Wallet.DebtPendingTransactionDescription.COPY', PAYMENT_LINK)}
          markdownOnLinkPressConfig={{ type: 'DYNAMIC', onLinkPress }}
          textType={TextType.Body2}
        />
      </View>
    );
  }

  const leadsToDetails = canPaymentBeDisabled && debt.transactionsInDebt.length > 1;
  const status = getInDebtTransactionStatus(debt.transactionsInDebt, l10n);
  const prompt = getInDebtTransactionPrompt(
    debt.amountInCents,
    leadsToDetails,
    isAmountVisible,
    l10n,
  );

  return (
    <View style={style}>
      <RichText markdown={`${status} ${prompt}`} textType={TextType.Body2} />
      <View style={styles.buttonRow}>
        <Touchable
          accessibilityHint={l10n('Generic.Action.Confirm.ACCESSIBILITY.HINT')}
          onPress={leadsToDetails ? onDebtDetailsButtonPress : onPaymentButtonPress}
          testID="DebtAlert.Button"
        >
          <View style={styles.button}>
            <Subtitle2 style={styles.label}>
              {l10n(
                leadsToDetails
                  ? 'Wallet.DebtDeliveryInfoButtonLabel.COPY'
                  : 'Wallet.DebtPaymentButtonLabel.COPY',
              )}
            </Subtitle2>
          </View>
        </Touchable>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', backgroundColor: Color.Grey1, borderRadius: 8, padding: 12 },
  button: {
    backgroundColor: Color.Red1,
    borderRadius: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  buttonRow: { flexDirection: 'row' },
  content: { gap: 12 },
  label: { color: Color.White },
});
