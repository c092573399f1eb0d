import { useHeaderTitle } from 'lumtor-store-app-kit';
import { type TextKey, useLocalization } from 'lumtor-store-core';
import { Body1, Body2, Color } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '../../components';
import { remoteValue } from '../../RemoteData';
import { DebtAlert } from '../components/DebtAlert';
import { ReceiptButton, TransactionDetailsList } from '../components/TransactionDetailsList';
import { formatDay } from '../formatting';
import {
  type DeliveryDebt,
  type WalletTransaction,
  WalletTransactionStatus,
  WalletTransactionType,
} from '../repository/walletSchemas';
import { DetailsLayout, type DetailsScreenProps } from './DetailsLayout';
import type { TransactionDetailsData } from './detailsSlices';

const getTransactionTitle = ({ status, transactionType }: WalletTransaction): TextKey => {
  if (status === WalletTransactionStatus.Chargeback)
    return 'Wallet.TransactionDetails.ChargebackTitle.COPY';
  return transactionType === WalletTransactionType.Payment
    ? 'Wallet.TransactionDetails.PaymentTitle.COPY'
    : 'Wallet.TransactionDetails.RefundTitle.COPY';
};

const DateLabel = ({ timestamp }: { timestamp: number }) => (
  <Body1 style={styles.date}>{formatDay(timestamp, useLocalization().l10n)}</Body1>
);

const DebtResolutionAlert = ({ debtResolution }: { debtResolution: { timestamp: number } }) => {
  const { l10n } = useLocalization();
  const date = formatDay(debtResolution.timestamp, l10n);
  return (
    <View style={styles.resolution}>
      <Body2>{l10n('Wallet.DebtSucceededTransactionStatus.COPY', date)}</Body2>
    </View>
  );
};

interface TransactionDetailsScreenProps extends DetailsScreenProps<TransactionDetailsData> {
  transaction: WalletTransaction;
  debt?: DeliveryDebt;
  debtResolution?: { timestamp: number };
  onDebtDetailsButtonPress: (deliveryId: string) => void;
}

export const TransactionDetailsScreen = (props: TransactionDetailsScreenProps) => {
  const { debt, debtResolution, onNavigationSetOptionsRequest, transaction } = props;
  const { l10n } = useLocalization();
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n(getTransactionTitle(transaction)),
  });
  const data = remoteValue(props.dataRetrieval);

  return (
    <DetailsLayout {...props} id={transaction.id}>
      {data && (
        <TransactionDetailsList
          items={props.items}
          scrollOffset={scrollOffset}
          supportContactItems={data.supportContactItems}
        >
          <View>
            <ScreenHeader marginBottom={16} spacing={4} title={title}>
              <DateLabel timestamp={transaction.timestamp} />
            </ScreenHeader>
            <ReceiptButton deliveryId={data.transactionDetails.deliveryId} />
          </View>
          {debt && (
            <DebtAlert
              canPaymentBeDisabled
              debt={debt}
              onDebtDetailsButtonPress={() => props.onDebtDetailsButtonPress(debt.deliveryId)}
              onPaymentButtonPress={() => props.onDebtPaymentButtonPress(debt)}
            />
          )}
          {debtResolution && <DebtResolutionAlert debtResolution={debtResolution} />}
        </TransactionDetailsList>
      )}
    </DetailsLayout>
  );
};

const styles = StyleSheet.create({
  date: { color: Color.Grey3 },
  resolution: { backgroundColor: Color.Grey1, borderRadius: 8, padding: 12 },
});
