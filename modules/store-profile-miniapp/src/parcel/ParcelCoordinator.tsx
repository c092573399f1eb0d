import {
  createAppStack,
  getDefaultScreenOptions,
  headerBackButton,
  NavigatorKeyboardAvoiding,
  navigateOrPop,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  type NativeNavigationDestination,
  NativeNavigationDestinationType,
} from 'lumtor-store-profile';
import { PARCELS_OVERVIEW_PAGE_ID } from '../destinations';
import type { ParcelInitData } from '../launchProperties';
import { ParcelRoute, type ParcelRoutes } from '../routes';
import {
  BarcodeScannerScreenContainer,
  ManualBarcodeEntryScreenContainer,
} from './parcelContainers';

interface ParcelCoordinatorProps {
  initData?: ParcelInitData;
  onNativeNavigation: (destination: NativeNavigationDestination) => void;
  /** The back button of either screen leaves the whole flow. */
  onProfileDismiss: () => void;
}

const Stack = createAppStack<ParcelRoutes>();

export const ParcelCoordinator = ({
  initData,
  onNativeNavigation,
  onProfileDismiss,
}: ParcelCoordinatorProps) => {
  const { l10n } = useLocalization();
  const handlerId = initData ? initData.initData?.handlerId : '';

  const navigateToParcelList = (parcelId: string) =>
    onNativeNavigation({
      id: NativeNavigationDestinationType.Page,
      data: { pageId: PARCELS_OVERVIEW_PAGE_ID, parcelId },
    });

  return (
    <Stack.Navigator
      screenOptions={{
        ...getDefaultScreenOptions({ l10n }),
        ...headerBackButton(onProfileDismiss),
      }}
    >
      <Stack.Screen name={ParcelRoute.BarcodeScanner}>
        {({ navigation }) => {
          const openManualEntry = () =>
            navigateOrPop(navigation, ParcelRoute.ManualBarcodeEntry, { handlerId });
          return (
            <BarcodeScannerScreenContainer
              handlerId={handlerId}
              navigation={navigation}
              onBarcodeSubmitted={navigateToParcelList}
              onEnterManualBarcodePress={openManualEntry}
              onInvalidBarcodeScannedErrorResolution={openManualEntry}
            />
          );
        }}
      </Stack.Screen>
      <Stack.Screen name={ParcelRoute.ManualBarcodeEntry}>
        {({ route }) => (
          <NavigatorKeyboardAvoiding>
            <ManualBarcodeEntryScreenContainer
              handlerId={route.params.handlerId}
              onBarcodeSubmitted={navigateToParcelList}
            />
          </NavigatorKeyboardAvoiding>
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
