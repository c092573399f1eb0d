import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Body2,
  buildAccessibilityLabel,
  Caption1,
  Chevron,
  Color,
  Divider,
  ListItem,
  Placeholder,
  Pressable,
  Touchable,
} from 'lumtor-store-design-system';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaymentIcon } from '../../components';
import type { PaymentProfilePreview } from '../../paymentProfile/paymentProfileSelectors';
import { DebtAlert } from '../components/DebtAlert';
import { formatAmount, formatDay, getAmountA11yLabel, getFormattedDate } from '../formatting';
import {
  type DeliveryDebt,
  type WalletTransaction,
  WalletTransactionStatus,
  WalletTransactionType,
} from '../repository/walletSchemas';

const getTextStyles = ({ isDebtPayedOff, status, transactionType }: WalletTransaction) => {
  if (status === WalletTransactionStatus.Chargeback) {
    const style = [styles.struck, isDebtPayedOff ? styles.faded : styles.red];
    return { amount: style, date: style };
  }
  return {
    amount: transactionType === WalletTransactionType.Refund ? styles.green : styles.grey,
    date: status === WalletTransactionStatus.Pending && styles.grey,
  };
};

interface WalletTransactionItemProps {
  transaction: WalletTransaction;
  onPress: (transaction: WalletTransaction) => void;
}

export const WalletTransactionItem = memo(function WalletTransactionItem({
  onPress,
  transaction,
}: WalletTransactionItemProps) {
  const { l10n } = useLocalization();
  const { amountInCents, id, status, timestamp, transactionType } = transaction;
  const textStyles = getTextStyles(transaction);
  const sign = transactionType === WalletTransactionType.Refund ? '+ ' : '';

  return (
    <ListItem onPress={() => onPress(transaction)} testID={`Wallet.Transaction.${id}`}>
      <View style={styles.row}>
        <View style={[styles.row, styles.rest, styles.wrapping]}>
          <Body1 style={textStyles.date}>{formatDay(timestamp, l10n)}</Body1>
          {status === WalletTransactionStatus.Pending && (
            <View style={styles.chip}>
              <Caption1 style={styles.chipText}>
                {l10n('Wallet.PaymentsOverview.ExpectedLabel.COPY')}
              </Caption1>
            </View>
          )}
        </View>
        <Body1 style={textStyles.amount}>{sign + formatAmount(amountInCents)}</Body1>
      </View>
    </ListItem>
  );
});

const PaymentOptionCount = ({ value }: { value: number }) => (
  <View style={styles.count}>
    <Body2 allowFontScaling={false} style={styles.chipText}>{`${value}+`}</Body2>
  </View>
);

interface PaymentProfilePreviewItemProps {
  paymentProfilePreview: PaymentProfilePreview;
  onPress: () => void;
}

export const PaymentProfilePreviewItem = ({
  onPress,
  paymentProfilePreview: { highlightedOptions, remainingOptionCount },
}: PaymentProfilePreviewItemProps) => (
  <ListItem onPress={() => onPress()} testID="Wallet.PaymentMethods">
    <View style={styles.row}>
      <Body1 style={styles.rest}>{useLocalization().l10n('Wallet.PaymentMethodLabel.COPY')}</Body1>
      {highlightedOptions.map(({ iconUrl, id }) => (
        <PaymentIcon height={32} key={id} source={iconUrl} width={32} />
      ))}
      {remainingOptionCount > 0 && <PaymentOptionCount value={remainingOptionCount} />}
    </View>
  </ListItem>
);

interface DebtItemProps {
  debt: DeliveryDebt;
  onItemPress: () => void;
  onPaymentButtonPress: () => void;
}

export const DebtItem = ({ debt, onItemPress, onPaymentButtonPress }: DebtItemProps) => {
  const { l10n } = useLocalization();
  const title = l10n('Wallet.DebtTitle.COPY', getFormattedDate(debt.deliveryDate, l10n));

  // The whole row can be pressed, but screen readers reach its title and its button separately.
  return (
    <>
      <Pressable
        accessible={false}
        onPress={onItemPress}
        style={styles.debt}
        tabIndex={-1}
        testID={`Wallet.Debt.${debt.deliveryId}`}
      >
        <Touchable
          accessibilityHint={l10n('Generic.Action.MoreInfo.ACCESSIBILITY.HINT')}
          accessibilityLabel={buildAccessibilityLabel([
            title,
            getAmountA11yLabel(debt.amountInCents, l10n),
          ])}
          activeOpacity={0.6}
          onPress={onItemPress}
        >
          <View style={[styles.row, styles.debtTitle]}>
            {/* On the web, the space keeps the title and the amount from reading as one word. */}
            <Body1 style={[styles.rest, styles.red]}>{`${title} `}</Body1>
            <Body1 style={styles.red}>{formatAmount(debt.amountInCents)}</Body1>
            <Chevron />
          </View>
        </Touchable>
        <DebtAlert
          debt={debt}
          hasContainer={false}
          isAmountVisible={false}
          onPaymentButtonPress={onPaymentButtonPress}
        />
      </Pressable>
      <Divider />
    </>
  );
};

const placeholderWidths = [150, 110, 130, 120, 140, 110];

/** What the overview shows until its first content has loaded. */
export const PlaceholderRows = () => {
  const { l10n } = useLocalization();
  return (
    <View
      accessibilityLabel={l10n('Generic.State.Loading.Value.ACCESSIBILITY.LABEL')}
      accessibilityRole="progressbar"
      accessible
    >
      {placeholderWidths.map((width, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change
        <View key={row} style={styles.placeholder}>
          <Placeholder width={width} />
          <Placeholder width={48} />
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  chip: { backgroundColor: Color.Grey1, borderRadius: 4, paddingHorizontal: 6, paddingVertical: 2 },
  chipText: { color: Color.Grey4 },
  count: {
    alignItems: 'center',
    borderColor: Color.Grey2,
    borderRadius: 4,
    borderWidth: StyleSheet.hairlineWidth,
    height: 24,
    justifyContent: 'center',
    width: 32,
  },
  debt: { gap: 12, paddingVertical: 12 },
  debtTitle: { gap: 16 },
  faded: { color: Color.Grey2 },
  green: { color: Color.Green1 },
  grey: { color: Color.Grey3 },
  placeholder: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 56,
    justifyContent: 'space-between',
  },
  red: { color: Color.Red1 },
  rest: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  struck: { textDecorationLine: 'line-through' },
  wrapping: { flexWrap: 'wrap', rowGap: 0 },
});
