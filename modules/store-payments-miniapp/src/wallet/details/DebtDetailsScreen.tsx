import { useHeaderTitle } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { View } from 'react-native';
import { ScreenHeader } from '../../components';
import { remoteValue } from '../../RemoteData';
import { DebtAlert } from '../components/DebtAlert';
import { ReceiptButton, TransactionDetailsList } from '../components/TransactionDetailsList';
import { getFormattedDate } from '../formatting';
import { DetailsLayout, type DetailsScreenProps } from './DetailsLayout';
import type { DebtDetailsData } from './detailsSlices';

export const DebtDetailsScreen = (
  props: DetailsScreenProps<DebtDetailsData> & { deliveryId: string },
) => {
  const { deliveryId, onNavigationSetOptionsRequest } = props;
  const { l10n } = useLocalization();
  const data = remoteValue(props.dataRetrieval);
  const debt = data && {
    amountInCents: data.debtDetails.summary.amount,
    deliveryId,
    pendingTransactions: data.debtDetails.pendingTransactions,
    transactionsInDebt: data.debtDetails.debtTransactionDetails.map(
      ({ transaction }) => transaction,
    ),
  };
  const date = data ? getFormattedDate(data.debtDetails.summary.deliveryDate, l10n) : '';
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n('Wallet.DebtTitle.COPY', date),
  });

  return (
    <DetailsLayout {...props} id={deliveryId}>
      {debt && (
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
            debt={debt}
            onPaymentButtonPress={() => props.onDebtPaymentButtonPress(debt)}
          />
        </TransactionDetailsList>
      )}
    </DetailsLayout>
  );
};
