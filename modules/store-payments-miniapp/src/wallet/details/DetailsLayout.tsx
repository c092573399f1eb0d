import { LoadErrorView } from 'lumtor-store-app-kit';
import type { ErrorStateKind } from 'lumtor-store-core';
import { FullScreenLoading, ScreenContentContainer } from 'lumtor-store-design-system';
import { type PropsWithChildren, useEffect, useState } from 'react';
import type { SetHeaderOptions } from '../../navigation/routes';
import type { RemoteData } from '../../RemoteData';
import { DebtPaymentLayer } from '../components/DebtPaymentLayer';
import type { PayableDebt } from '../repository/walletSchemas';
import type { DetailsListItem } from './detailsSelectors';

export interface DetailsScreenProps<Data> {
  dataRetrieval: RemoteData<Data, ErrorStateKind>;
  items: DetailsListItem[];
  onComponentDidMount: (id: string) => void;
  onComponentWillUnmount: () => void;
  onDebtPaymentButtonPress: (debt: PayableDebt) => void;
  onNavigationSetOptionsRequest: SetHeaderOptions;
}

/** Loads the details of `id`, and shows its children or the request's state. */
export const DetailsLayout = ({
  children,
  dataRetrieval,
  id,
  onComponentDidMount,
  onComponentWillUnmount,
}: PropsWithChildren<DetailsScreenProps<unknown> & { id: string }>) => {
  const [dismissedFailure, setDismissedFailure] = useState<RemoteData<unknown, unknown>>();
  useEffect(() => {
    onComponentDidMount(id);
    return onComponentWillUnmount;
  }, [id, onComponentDidMount, onComponentWillUnmount]);

  const renderContent = () => {
    if (dataRetrieval.state === 'pending') return <FullScreenLoading />;
    if (dataRetrieval.state === 'error') {
      return (
        <LoadErrorView
          hasNoMessage={dismissedFailure !== dataRetrieval}
          kind={dataRetrieval.error}
          onRetry={() => onComponentDidMount(id)}
        />
      );
    }
    return (
      <ScreenContentContainer
        isMainContentScrollDisabled
        mainContent={children}
        paddingHorizontal={0}
      />
    );
  };

  return (
    <>
      {renderContent()}
      <DebtPaymentLayer
        hasFailed={dataRetrieval.state === 'error' && dataRetrieval !== dismissedFailure}
        onFailureDismiss={() => setDismissedFailure(dataRetrieval)}
      />
    </>
  );
};
