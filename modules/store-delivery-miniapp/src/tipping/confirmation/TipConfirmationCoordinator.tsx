/*
 * Hosts the confirmation as the single screen of its own stack, for use without the tip selection.
 * No store is read here: the runner comes from `initData`, and `isTipAdded` is fixed to true.
 */
import { createAppStack, flatHeaderOptions, useCloseRoot } from 'lumtor-store-app-kit';
import type { OnClose } from '../../DeliveryApi';
import type { DeliveryInitData } from '../../launchProperties';
import { TipConfirmationRoute } from '../../routes';
import { TipConfirmationScreen } from './TipConfirmationScreen';

const Stack = createAppStack<{ [TipConfirmationRoute.TipConfirmation]: undefined }>();

interface Props {
  initData: DeliveryInitData;
  onClose: OnClose;
}

/** For a tip that was paid after the feedback root had gone. */
export const TipConfirmationCoordinator = ({ initData, onClose }: Props) => {
  // Wrapped so that `onClose` gets no arguments, whatever `useCloseRoot` passes to its callback.
  const close = useCloseRoot(() => onClose());
  return (
    <Stack.Navigator screenOptions={flatHeaderOptions}>
      <Stack.Screen name={TipConfirmationRoute.TipConfirmation}>
        {() => <TipConfirmationScreen isTipAdded onDismiss={close} runner={initData.runner} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
