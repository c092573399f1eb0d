import { createAppStack, modalScreenOptions, transparentCardOptions } from 'lumtor-store-app-kit';
import { useMemo } from 'react';
import type { AppInput } from '../launchProperties';
import { type NavigationRef, RouteName } from '../navigation/routes';
import {
  type CheckoutNavigation,
  createCheckoutNavigation,
  MAIN_STACK,
} from './checkoutNavigation';
import { MainStackNavigator } from './MainStackNavigator';
import type { CheckoutOverviewNavigation } from './overview/CheckoutOverviewScreen';
import { CheckoutOverviewScreenContainer } from './overview/CheckoutOverviewScreenContainer';

const Stack = createAppStack<{
  [RouteName.CheckoutOverview]: { cancelCheckout?: boolean } | undefined;
  [MAIN_STACK]: undefined;
}>();

const createOverviewNavigation = ({
  handleZMLAction,
  navigateMain,
  navigateToPaymentOptionCreationScreen,
}: CheckoutNavigation): CheckoutOverviewNavigation => ({
  onChangeAddressSpecificationDetails: (user) =>
    navigateMain(RouteName.AddressSpecificationDetails, { user }),
  onChangeCouponPress: () => navigateMain(RouteName.CouponForm),
  onChangeNamePress: () => navigateMain(RouteName.NameForm),
  onChangePaymentMethodPress: () => navigateMain(RouteName.PaymentSettings),
  onCreateAddressSpecification: (user) =>
    navigateMain(RouteName.AddressSpecificationForm, { user }),
  onCVCError: () => navigateMain(RouteName.CardCVCForm),
  onFollowUpPaymentOptionCreation: navigateToPaymentOptionCreationScreen,
  onSelectBrandPress: () => navigateMain(RouteName.BrandSelection, {}),
  onZMLAction: handleZMLAction,
});

// Transparent, so that the overview stays visible under the building details' sheet.
const screenOptions = {
  ...modalScreenOptions,
  ...transparentCardOptions,
  gestureEnabled: false,
  headerShown: false,
  presentation: 'transparentModal',
} as const;

interface CheckoutNavigatorProps {
  appInput: AppInput;
  navigationRef: NavigationRef;
}

/** The overview, and above it one stack with every form that it opens. */
export const CheckoutNavigator = ({ appInput, navigationRef }: CheckoutNavigatorProps) => {
  const navigation = useMemo(() => createCheckoutNavigation(navigationRef), [navigationRef]);
  const overviewNavigation = useMemo(() => createOverviewNavigation(navigation), [navigation]);

  return (
    <Stack.Navigator screenOptions={screenOptions}>
      <Stack.Screen name={RouteName.CheckoutOverview}>
        {({ route }) => (
          <CheckoutOverviewScreenContainer
            appInput={appInput}
            cancelCheckout={route.params?.cancelCheckout}
            navigation={overviewNavigation}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={MAIN_STACK}>
        {() => <MainStackNavigator appInput={appInput} navigation={navigation} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
