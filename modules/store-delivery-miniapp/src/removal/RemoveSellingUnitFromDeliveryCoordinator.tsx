/*
 * Runs the removal flow as a stack with a single screen. The delivery id reaches that screen
 * through a render callback, not through route params, which is why the route's params are typed
 * as undefined.
 */
import { createAppStack, useCloseRoot } from 'lumtor-store-app-kit';
import type { OnClose } from '../DeliveryApi';
import type { DeliveryInitData } from '../launchProperties';
import type { Id } from '../repositories';
import { RemoveSellingUnitFromDeliveryRoute as Route } from '../routes';
import { firstScreenButton, useTransparentHeader } from '../screenOptions';
import { SellingUnitSelectionScreenContainer } from './SellingUnitSelectionScreenContainer';

const Stack = createAppStack<{ [Route.SellingUnitSelection]: undefined }>();

interface Props {
  deliveryId: Id;
  initData: DeliveryInitData;
  onClose: OnClose;
}

/**
 * Hooks are called inside `screenOptions`, so they must stay unconditional. Where both sets of
 * options share a key, the first-screen button's value wins because it is spread last.
 */
export const RemoveSellingUnitFromDeliveryCoordinator = ({
  deliveryId,
  initData,
  onClose,
}: Props) => (
  <Stack.Navigator
    screenOptions={{
      ...useTransparentHeader(),
      ...firstScreenButton(initData, useCloseRoot(onClose)),
    }}
  >
    <Stack.Screen name={Route.SellingUnitSelection}>
      {() => <SellingUnitSelectionScreenContainer deliveryId={deliveryId} />}
    </Stack.Screen>
  </Stack.Navigator>
);
