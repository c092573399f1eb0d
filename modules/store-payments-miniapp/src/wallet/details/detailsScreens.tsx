import { useHeaderTitle } from 'lumtor-store-app-kit';
import { type TextKey, useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Body2,
  Color,
  FullScreenLoading,
  ScreenContentContainer,
} from 'lumtor-store-design-system';
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '../../components';
import type { SetHeaderOptions } from '../../navigation/routes';
import { type RemoteData, remoteValue } from '../../RemoteData';
import { DebtAlert } from '../components/DebtAlert';
import { DebtPaymentLayer } from '../components/DebtPaymentLayer';
import { ReceiptButton, TransactionDetailsList } from '../components/TransactionDetailsList';
import { formatDay, getFormattedDate } from '../formatting';
import {
  type DeliveryDebt,
  type WalletTransaction,
  WalletTransactionStatus,
  WalletTransactionType,
} from '../repository/walletSchemas';
import type { DetailsListItem } from './detailsSelectors';
import type { DebtDetailsData, TransactionDetailsData } from './detailsSlices';

interface DetailsScreenProps<Data> {
  dataRetrieval: RemoteData<Data>;
  items: DetailsListItem[];
  onComponentDidMount: (id: string) => void;
  onComponentWillUnmount: () => void;
  onDebtPaymentButtonPress: (deliveryId: string) => void;
  onNavigationSetOptionsRequest: SetHeaderOptions;
}

/** Loads the details of `id`, and shows its children or the request's state. */
const DetailsLayout = ({
  children,
  dataRetrieval,
  id,
  onComponentDidMount,
  onComponentWillUnmount,
}: PropsWithChildren<DetailsScreenProps<unknown> & { id: string }>) => {
  useEffect(() => {
    onComponentDidMount(id);
    return onComponentWillUnmount;
  }, [id, onComponentDidMount, onComponentWillUnmount]);

  return (
    <>
      {dataRetrieval.state === 'pending' ? (
        <FullScreenLoading />
      ) : (
        <ScreenContentContainer
          isMainContentScrollDisabled
          mainContent={children}
          paddingHorizontal={0}
        />
      )}
      <DebtPaymentLayer
        failedRequest={dataRetrieval.state === 'error' ? dataRetrieval : undefined}
      />
    </>
  );
};

const getTransactionTitle = ({ status, transactionType }: WalletTransaction): TextKey => {
  if (status === WalletTransactionStatus.Chargeback)
    return 'Wallet.TransactionDetails.ChargebackTitle.COPY';
  return transactionType === WalletTransactionType.Payment
    ? 'Wallet.TransactionDetails.PaymentTitle.COPY'
    : 'Wallet.TransactionDetails.RefundTitle.COPY';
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
              <Body1 style={styles.date}>{formatDay(transaction.timestamp, l10n)}</Body1>
            </ScreenHeader>
            <ReceiptButton deliveryId={data.transactionDetails.deliveryId} />
          </View>
          {debt && (
            <DebtAlert
              canPaymentBeDisabled
              debt={debt}
              onDebtDetailsButtonPress={() => props.onDebtDetailsButtonPress(debt.deliveryId)}
              onPaymentButtonPress={() => props.onDebtPaymentButtonPress(debt.deliveryId)}
            />
          )}
          {debtResolution && (
            <View style={styles.resolution}>
              <Body2>
                {l10n(
                  'Wallet.DebtSucceededTransactionStatus.COPY',
                  formatDay(debtResolution.timestamp, l10n),
                )}
              </Body2>
            </View>
          )}
        </TransactionDetailsList>
      )}
    </DetailsLayout>
  );
};

export const DebtDetailsScreen = (
  props: DetailsScreenProps<DebtDetailsData> & { deliveryId: string },
) => {
  const { deliveryId, onNavigationSetOptionsRequest } = props;
  const { l10n } = useLocalization();
  const data = remoteValue(props.dataRetrieval);
  const date = data ? getFormattedDate(data.debtDetails.summary.deliveryDate, l10n) : '';
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n('Wallet.DebtTitle.COPY', date),
  });

  return (
    <DetailsLayout {...props} id={deliveryId}>
      {data && (
        <TransactionDetailsList
          items={props.items}
          scrollOffset={scrollOffset}
          supportContactItems={data.supportContactItems}
        >
          <View>
            <ScreenHeader marginBottom={16} title={title} />
            <ReceiptButton deliveryId={deliveryId} />
          </View>
          <DebtAlert
            debt={{
              amountInCents: data.debtDetails.summary.amount,
              pendingTransactions: data.debtDetails.pendingTransactions,
              transactionsInDebt: data.debtDetails.debtTransactionDetails.map(
                ({ transaction }) => transaction,
              ),
            }}
            onPaymentButtonPress={() => props.onDebtPaymentButtonPress(deliveryId)}
          />
        </TransactionDetailsList>
      )}
    </DetailsLayout>
  );
};

const styles = StyleSheet.create({
  date: { color: Color.Grey3 },
  resolution: { backgroundColor: Color.Grey1, borderRadius: 8, padding: 12 },
});
