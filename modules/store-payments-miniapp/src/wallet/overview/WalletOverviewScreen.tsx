import {
  LoadErrorView,
  useAppStateStatus,
  useHeaderTitle,
  useOnChange,
} from 'lumtor-store-app-kit';
import { type TextKey, type User, useLocalization } from 'lumtor-store-core';
import {
  ListItemSeparator,
  LoadingIndicator,
  ScreenContentContainer,
  ToastProvider,
  useLatestCallback,
  useScrollAnimation,
} from 'lumtor-store-design-system';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ListHeaderText, ScreenHeader } from '../../components';
import type { SetHeaderOptions } from '../../navigation/routes';
import type { PaymentProfilePreview } from '../../paymentProfile/paymentProfileSelectors';
import { type RemoteData, remoteValue } from '../../RemoteData';
import { DebtPaymentLayer } from '../components/DebtPaymentLayer';
import {
  type PayableDebt,
  type WalletTransaction,
  WalletTransactionStatus,
} from '../repository/walletSchemas';
import {
  DebtItem,
  PaymentProfilePreviewItem,
  PlaceholderRows,
  WalletTransactionItem,
} from './rows';
import { SaldoSection } from './SaldoSection';
import type { WalletOverviewState } from './walletOverviewSlice';

const debtPaymentToasts: Partial<Record<WalletTransactionStatus, TextKey>> = {
  [WalletTransactionStatus.Failed]: 'Wallet.DebtPaymentFailedLabel.COPY',
  [WalletTransactionStatus.Paid]: 'Wallet.DebtPaymentSuccessfulLabel.COPY',
};

/** The year to show above a row, if it starts one. The current year gets none at the top. */
const getYearHeading = (row: WalletTransaction, previous: WalletTransaction | undefined) => {
  const year = new Date(row.timestamp).getFullYear();
  const startsYear = previous
    ? year !== new Date(previous.timestamp).getFullYear()
    : year < new Date().getFullYear();
  return startsYear ? String(year) : undefined;
};

interface WalletOverviewScreenProps
  extends Omit<WalletOverviewState, 'walletTransactions' | 'walletTransactionsPageSize'> {
  featureFlags: NonNullable<User['featureToggles']>;
  isDebtPaymentCompleted: boolean;
  isInitializationPending: boolean;
  isSaldoInWalletEnabled: boolean;
  isWalletDebtsEnabled: boolean;
  paymentProfilePreview?: PaymentProfilePreview;
  viewId: string;
  walletTransactions?: WalletTransaction[];
  onComponentDidMount: (isWalletDebtsEnabled: boolean, isDebtPaymentCompleted: boolean) => void;
  onDebtPaymentButtonPress: (debt: PayableDebt) => void;
  onDebtPress: (deliveryId: string) => void;
  onForeground: () => void;
  onFurtherWalletTransactionsRequest: () => void;
  onNavigationSetOptionsRequest: SetHeaderOptions;
  onPaymentMethodsItemPress: () => void;
  onTransactionPress: (transaction: WalletTransaction) => void;
}

export const WalletOverviewScreen = (props: WalletOverviewScreenProps) => {
  const {
    debtsRetrieval,
    debtTransactionStatusRetrieval,
    isDebtPaymentCompleted,
    isWalletDebtsEnabled,
    onComponentDidMount,
    onNavigationSetOptionsRequest,
    paymentProfilePreview,
    walletTransactions: rows,
    walletTransactionsRetrieval,
  } = props;
  const { l10n } = useLocalization();
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n('Wallet.WalletTitle.COPY'),
  });
  const onScroll = useScrollAnimation(scrollOffset);
  const onTransactionPress = useLatestCallback(props.onTransactionPress);

  const load = useCallback(
    () => onComponentDidMount(isWalletDebtsEnabled, isDebtPaymentCompleted),
    [isDebtPaymentCompleted, isWalletDebtsEnabled, onComponentDidMount],
  );
  // The flags arrive with the shared data, so this runs a second time when debts are enabled.
  useEffect(load, [load]);

  // The customer may come back from the bank's page without the return link.
  useOnChange(useAppStateStatus(), (status) => {
    if (status === 'active') props.onForeground();
  });

  // That second pass asks for the status again. The same outcome is announced only once.
  const debtPaymentStatus = remoteValue(debtTransactionStatusRetrieval);
  const announcedStatus = useRef<WalletTransactionStatus>(undefined);
  useOnChange(debtPaymentStatus, (status) => {
    const toast = status && debtPaymentToasts[status];
    if (!toast || status === announcedStatus.current) return;
    announcedStatus.current = status;
    ToastProvider.getInstance().show(l10n(toast));
  });

  const requestNextPage = () => {
    if (!props.isWalletTransactionsEndReached && walletTransactionsRetrieval.state === 'default')
      props.onFurtherWalletTransactionsRequest();
  };

  const debts = remoteValue(debtsRetrieval)?.deliveryDebts ?? [];
  const header = (
    <>
      <ScreenHeader marginBottom={20} title={title} />
      {props.isSaldoInWalletEnabled && (
        <SaldoSection featureFlags={props.featureFlags} viewId={props.viewId} />
      )}
      {paymentProfilePreview && (
        <PaymentProfilePreviewItem
          onPress={props.onPaymentMethodsItemPress}
          paymentProfilePreview={paymentProfilePreview}
        />
      )}
      {debts.length > 0 && (
        <ListHeaderText>{l10n('Wallet.DebtsOverviewLabel.COPY')}</ListHeaderText>
      )}
      {debts.map((debt) => (
        <DebtItem
          debt={debt}
          key={debt.deliveryId}
          onItemPress={() => props.onDebtPress(debt.deliveryId)}
          onPaymentButtonPress={() => props.onDebtPaymentButtonPress(debt)}
        />
      ))}
      {!!rows?.length && (
        <ListHeaderText>{l10n('Wallet.PaymentsOverview.PaymentOverviewLabel.COPY')}</ListHeaderText>
      )}
    </>
  );

  const renderItem = ({ index, item }: ListRenderItemInfo<WalletTransaction>) => {
    const year = getYearHeading(item, rows?.[index - 1]);
    return (
      <>
        {!!year && <ListItemSeparator text={year} />}
        <WalletTransactionItem onPress={onTransactionPress} transaction={item} />
      </>
    );
  };

  const list = rows && (
    <Animated.FlatList
      data={rows}
      initialNumToRender={20}
      ListFooterComponent={
        walletTransactionsRetrieval.state === 'pending' ? (
          <View style={styles.loading}>
            <LoadingIndicator />
          </View>
        ) : null
      }
      ListHeaderComponent={header}
      maxToRenderPerBatch={60}
      onEndReached={requestNextPage}
      onScroll={onScroll}
      renderItem={renderItem}
      showsVerticalScrollIndicator={false}
      testID="Wallet.List"
      updateCellsBatchingPeriod={100}
      windowSize={30}
    />
  );

  const requests = [
    props.sharedDataRetrieval,
    debtsRetrieval,
    debtTransactionStatusRetrieval,
    walletTransactionsRetrieval,
  ];
  const failedRequest = requests.findLast(({ state }) => state === 'error');
  const [dismissedFailure, setDismissedFailure] = useState<RemoteData<unknown, unknown>>();

  const renderContent = () => {
    if (props.isInitializationPending) {
      return (
        <ScreenContentContainer
          isMainContentScrollDisabled
          mainContent={
            <>
              <ScreenHeader marginBottom={20} title={title} />
              <PlaceholderRows />
            </>
          }
          paddingHorizontal={16}
        />
      );
    }
    if (!rows && walletTransactionsRetrieval.state === 'error') {
      return (
        <LoadErrorView
          hasNoMessage={dismissedFailure !== failedRequest}
          kind={walletTransactionsRetrieval.error}
          onRetry={load}
        />
      );
    }
    return (
      <ScreenContentContainer
        isMainContentScrollDisabled
        mainContent={list}
        paddingHorizontal={16}
      />
    );
  };

  return (
    <>
      {renderContent()}
      <DebtPaymentLayer
        hasFailed={!!failedRequest && failedRequest !== dismissedFailure}
        onFailureDismiss={() => setDismissedFailure(failedRequest)}
      />
    </>
  );
};

const styles = StyleSheet.create({
  loading: { flexDirection: 'row', paddingVertical: 32 },
});
