import { isAfterNow } from 'lumtor-store-app-kit';
import { DashedLine, DepositAccordion, ReturnedContainerAccordion } from 'lumtor-store-basket';
import { useLocalization } from 'lumtor-store-core';
import {
  ariaProps,
  Body1,
  buildAccessibilityLabel,
  Color,
  Headline1,
  markupToPlainText,
  PriceView,
  RichText,
  TextType,
  toPriceWithSign,
} from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseItemDetails } from '../../components';
import type { TransactionDetailsListFooterItemViewModel } from '../details/detailsSelectors';
import { formatDay, getAmountA11yLabel } from '../formatting';
import {
  type WalletTransaction,
  WalletTransactionMethod,
  WalletTransactionStatus,
  WalletTransactionType,
} from '../repository/walletSchemas';

const DETAILS = 'Wallet.TransactionDetails';

/** The status line's text, and its colour unless that is the default. */
const useHeaderConfig = ({
  status,
  timestamp,
  transactionType,
}: WalletTransaction): { title: string; color?: string } => {
  const { l10n } = useLocalization();
  const date = formatDay(timestamp, l10n);
  if (status === WalletTransactionStatus.Pending) {
    const label = isAfterNow(timestamp) ? 'Pending' : 'PlainPending';
    return { title: l10n(`${DETAILS}.${label}RoundupLabel.COPY`, date), color: Color.Grey3 };
  }
  if (status !== WalletTransactionStatus.Paid) {
    return { title: l10n(`${DETAILS}.ChargebackRoundupLabel.COPY`), color: Color.Red1 };
  }
  return transactionType === WalletTransactionType.Refund
    ? { title: l10n(`${DETAILS}.RefundedRoundupLabel.COPY`, date), color: Color.Green1 }
    : { title: l10n(`${DETAILS}.PaidRoundupLabel.COPY`, date) };
};

/** Makes a view one accessibility element. */
const groupA11yProps = (...parts: string[]) =>
  ariaProps({
    accessibilityLabel: buildAccessibilityLabel(parts),
    accessibilityRole: 'text',
    accessible: true,
  });

const AmountRow = ({
  amount,
  children,
  label,
}: PropsWithChildren<{ amount: number; label: string }>) => (
  <View
    {...groupA11yProps(label, getAmountA11yLabel(amount, useLocalization().l10n))}
    style={styles.row}
  >
    <View style={styles.rest}>{children}</View>
    <PriceView {...toPriceWithSign(amount)} />
  </View>
);

const TransactionItemDetails = ({ transaction }: { transaction: WalletTransaction }) =>
  transaction.transactionMethod !== WalletTransactionMethod.Unknown && (
    <BaseItemDetails
      hasTinyText
      iconSource={transaction.iconUrl}
      primaryText={transaction.displayName}
      secondaryText={transaction.account}
    />
  );

const Roundup = ({ transaction }: { transaction: WalletTransaction }) => {
  const { l10n } = useLocalization();
  const { account, amountInCents, displayName } = transaction;
  const { color, title } = useHeaderConfig(transaction);

  return (
    <View
      {...groupA11yProps(title, getAmountA11yLabel(amountInCents, l10n), displayName, account)}
      style={styles.roundup}
    >
      <View style={styles.row}>
        <Headline1 style={[styles.rest, styles.status, !!color && { color }]}>{title}</Headline1>
        <PriceView {...toPriceWithSign(amountInCents)} color={color} />
      </View>
      <TransactionItemDetails transaction={transaction} />
    </View>
  );
};

/** What else was charged or refunded, then the transaction's status and method. */
export const TransactionDetailsListFooterItem = ({
  item,
}: {
  item: TransactionDetailsListFooterItemViewModel;
}) => {
  const { deposits, fees, genericRefund, returnedContainers, transaction } = item;
  const refundTitle = useLocalization().l10n(
    'DeliveryOverview.DeliveryDetail.ReturnedSection.UndeliveredTitle.COPY',
  );

  return (
    <View style={styles.footer}>
      {deposits.length > 0 && (
        <>
          <DepositAccordion deposits={deposits} />
          <DashedLine />
        </>
      )}
      {(genericRefund > 0 || returnedContainers.length > 0) && (
        <>
          <View style={styles.refunds}>
            {genericRefund > 0 && (
              <AmountRow amount={genericRefund} label={refundTitle}>
                <Body1>{refundTitle}</Body1>
              </AmountRow>
            )}
            {returnedContainers.length > 0 && (
              <ReturnedContainerAccordion returnedContainers={returnedContainers} />
            )}
          </View>
          <DashedLine />
        </>
      )}
      <View style={styles.totals}>
        {fees.map(({ amount, name }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: fees have no id, and the list never changes
          <AmountRow amount={amount} key={index} label={markupToPlainText(name)}>
            <RichText markdown={name} textType={TextType.Body1} />
          </AmountRow>
        ))}
        <Roundup transaction={transaction} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  footer: { paddingLeft: 16, paddingRight: 8, paddingTop: 40 },
  refunds: { gap: 32 },
  rest: { flex: 1 },
  roundup: { gap: 16 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16 },
  status: { fontSize: 18 },
  totals: { gap: 8, paddingTop: 8 },
});
