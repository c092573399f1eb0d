import { TransitionPresets } from '@react-navigation/stack';
import {
  createAppStack,
  flatHeaderOptions,
  headerBackButton,
  navigateOrPop,
  useCloseRoot,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { Keyboard, Platform } from 'react-native';
import type { AppInput } from '../launchProperties';

import { COMPLETE_DEBT_PAYMENT_DEEPLINK_PARAMS } from '../navigation/returnUrls';
import { getPaymentOptionCreationRoute, type NavigationRef, RouteName } from '../navigation/routes';
import { emitDismiss, emitNavigationGestureSet } from '../PaymentsApi';
import {
  BrandSelectionScreenContainer,
  CardFormScreenContainer,
  DirectDebitFormScreenContainer,
  PaymentSettingsScreenContainer,
} from '../paymentMethods';
import type { PaymentMethod } from '../paymentProfile/PaymentProfile';
import {
  DebtDetailsScreenContainer,
  TransactionDetailsScreenContainer,
} from './details/detailsContainers';
import { WalletOverviewScreenContainer } from './overview/WalletOverviewScreenContainer';
import type { WalletTransaction } from './repository/walletSchemas';

type WalletRoutes = {
  [RouteName.WalletOverview]: undefined;
  [RouteName.TransactionDetails]: { transaction: WalletTransaction };
  [RouteName.DebtDetails]: { deliveryId: string };
  [RouteName.PaymentSettings]: undefined;
  [RouteName.CardForm]: undefined;
  [RouteName.DirectDebitForm]: undefined;
  [RouteName.BrandSelection]: { paymentMethod: PaymentMethod };
};

const Stack = createAppStack<WalletRoutes>();

interface WalletNavigatorProps {
  appInput: AppInput;
  navigationRef: NavigationRef;
}

export const WalletNavigator = ({
  appInput: { deeplink = '', viewId = '' },
  navigationRef,
}: WalletNavigatorProps) => {
  const { l10n } = useLocalization();
  const close = useCloseRoot(() => emitDismiss());

  const navigate = <Name extends keyof WalletRoutes>(name: Name, params?: WalletRoutes[Name]) => {
    Keyboard.dismiss();
    navigateOrPop(navigationRef.current, name, params);
  };
  const goBack = () => {
    Keyboard.dismiss();
    if (navigationRef.current?.canGoBack()) navigationRef.current.goBack();
  };
  const openSettings = () => navigate(RouteName.PaymentSettings);
  const openDebt = (deliveryId: string) => navigate(RouteName.DebtDetails, { deliveryId });
  const openForm = (paymentMethod: PaymentMethod) => {
    const route = getPaymentOptionCreationRoute(paymentMethod);
    if (route) navigate(route.name, route.params);
  };

  return (
    <Stack.Navigator
      // The host's own back gesture would close the whole wallet.
      screenListeners={{ state: ({ data }) => emitNavigationGestureSet(data.state.index === 0) }}
      screenOptions={{
        ...flatHeaderOptions,
        ...headerBackButton(goBack),
        ...(Platform.OS === 'android' && TransitionPresets.FadeFromBottomAndroid),
        headerBackAccessibilityLabel: l10n('Generic.Action.Back.ACCESSIBILITY.LABEL'),
      }}
    >
      <Stack.Screen name={RouteName.WalletOverview} options={headerBackButton(close)}>
        {({ navigation }) => (
          <WalletOverviewScreenContainer
            isDebtPaymentCompleted={deeplink.includes(COMPLETE_DEBT_PAYMENT_DEEPLINK_PARAMS)}
            onDebtPress={openDebt}
            onNavigationSetOptionsRequest={navigation.setOptions}
            onPaymentMethodsItemPress={openSettings}
            onTransactionPress={(transaction) =>
              navigate(RouteName.TransactionDetails, { transaction })
            }
            viewId={viewId}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.TransactionDetails}>
        {({ navigation, route }) => (
          <TransactionDetailsScreenContainer
            onDebtDetailsButtonPress={openDebt}
            onNavigationSetOptionsRequest={navigation.setOptions}
            transaction={route.params.transaction}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.DebtDetails}>
        {({ navigation, route }) => (
          <DebtDetailsScreenContainer
            deliveryId={route.params.deliveryId}
            onNavigationSetOptionsRequest={navigation.setOptions}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.PaymentSettings}>
        {({ navigation }) => (
          <PaymentSettingsScreenContainer
            onCreatePaymentOptionWithFollowUp={openForm}
            onFinish={() => navigate(RouteName.WalletOverview)}
            onNavigationSetOptionsRequest={navigation.setOptions}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.CardForm}>
        {({ navigation }) => (
          <CardFormScreenContainer
            onNavigationSetOptionsRequest={navigation.setOptions}
            onSuccess={openSettings}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.DirectDebitForm}>
        {({ navigation }) => (
          <DirectDebitFormScreenContainer
            onNavigationSetOptionsRequest={navigation.setOptions}
            onSuccess={openSettings}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.BrandSelection}>
        {({ navigation, route }) => (
          <BrandSelectionScreenContainer
            onNavigationSetOptionsRequest={navigation.setOptions}
            onSuccess={openSettings}
            paymentMethod={route.params.paymentMethod}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
