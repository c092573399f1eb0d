import { useNavigationState } from '@react-navigation/native';
import { TransitionPresets } from '@react-navigation/stack';
import {
  createAppStack,
  flatHeaderOptions,
  headerBackButton,
  headerCloseButton,
  transparentCardOptions,
} from 'lumtor-store-app-kit';
import { Color } from 'lumtor-store-design-system';
import {
  AddressSpecificationDetailsScreenContainer,
  AddressSpecificationFormScreenContainer,
} from 'lumtor-store-profile';
import { Platform } from 'react-native';
import type { AppInput } from '../launchProperties';
import { type MainStackRoutes, RouteName } from '../navigation/routes';
import {
  BrandSelectionScreenContainer,
  CardCVCFormScreenContainer,
  CardFormScreenContainer,
  DirectDebitFormScreenContainer,
  PaymentMethodNudgingScreenContainer,
  PaymentSettingsScreenContainer,
} from '../paymentMethods';
import type { CheckoutNavigation } from './checkoutNavigation';
import { CouponFormScreenContainer } from './forms/CouponFormScreenContainer';
import { NameFormScreenContainer } from './forms/NameFormScreenContainer';

const Stack = createAppStack<MainStackRoutes>();

const AddressSpecificationFormRoute = ({
  navigation: { navigateBack, navigateRoot },
  ...params
}: MainStackRoutes[RouteName.AddressSpecificationForm] & { navigation: CheckoutNavigation }) => {
  const isOverDetails = useNavigationState(({ routes }) =>
    routes.some(({ name }) => name === RouteName.AddressSpecificationDetails),
  );
  return (
    <AddressSpecificationFormScreenContainer
      {...params}
      hasBackgroundFooterColor
      onDismiss={isOverDetails ? navigateBack : () => navigateRoot({ cancelCheckout: true })}
      onSubmitSuccess={isOverDetails ? navigateBack : () => navigateRoot()}
      showBackdrop={isOverDetails}
    />
  );
};

interface MainStackNavigatorProps {
  appInput: AppInput;
  navigation: CheckoutNavigation;
}

export const MainStackNavigator = ({ appInput, navigation }: MainStackNavigatorProps) => {
  const { navigateBack, navigateMain, navigateRoot, navigateToPaymentOptionCreationScreen } =
    navigation;
  const close = () => navigateRoot();
  const withCloseButton = headerCloseButton(close);

  return (
    <Stack.Navigator
      screenOptions={{
        ...flatHeaderOptions,
        ...headerBackButton(navigateBack),
        ...(Platform.OS === 'android' && TransitionPresets.FadeFromBottomAndroid),
        // The container's theme is transparent.
        cardStyle: { backgroundColor: Color.White, flex: 1 },
      }}
    >
      <Stack.Screen name={RouteName.AddressSpecificationDetails}>
        {({ route }) => (
          <AddressSpecificationDetailsScreenContainer
            onSectionPress={(user, editableSection) =>
              navigateMain(RouteName.AddressSpecificationForm, { editableSection, user })
            }
            user={route.params.user}
          />
        )}
      </Stack.Screen>
      <Stack.Screen
        name={RouteName.AddressSpecificationForm}
        options={{
          ...transparentCardOptions,
          animation: 'none',
          headerShown: false,
          presentation: 'transparentModal',
        }}
      >
        {({ route }) => <AddressSpecificationFormRoute {...route.params} navigation={navigation} />}
      </Stack.Screen>
      <Stack.Screen name={RouteName.CouponForm} options={withCloseButton}>
        {({ navigation: { setOptions } }) => (
          <CouponFormScreenContainer
            onNavigationSetOptionsRequest={setOptions}
            onValidCouponCode={close}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.NameForm} options={withCloseButton}>
        {() => (
          <NameFormScreenContainer
            onSelectBrandPress={() => navigateMain(RouteName.BrandSelection, {})}
            onSelectPaymentMethodPress={() => navigateMain(RouteName.PaymentSettings)}
            onSubmitSuccess={close}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.BrandSelection}>
        {({ navigation: { setOptions }, route }) => (
          <BrandSelectionScreenContainer
            onSuccess={close}
            paymentMethod={route.params?.paymentMethod}
            onNavigationSetOptionsRequest={setOptions}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.CardCVCForm} options={withCloseButton}>
        {({ navigation: { setOptions } }) => (
          <CardCVCFormScreenContainer
            appInput={appInput}
            onSuccess={close}
            onNavigationSetOptionsRequest={setOptions}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.CardForm}>
        {({ navigation: { setOptions } }) => (
          <CardFormScreenContainer
            isKeyboardAwareContentContainer
            onSuccess={close}
            onNavigationSetOptionsRequest={setOptions}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.DirectDebitForm}>
        {({ navigation: { setOptions } }) => (
          <DirectDebitFormScreenContainer
            isKeyboardAwareContentContainer
            onSuccess={close}
            onNavigationSetOptionsRequest={setOptions}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.PaymentSettings} options={withCloseButton}>
        {({ navigation: { setOptions } }) => (
          <PaymentSettingsScreenContainer
            onCreatePaymentOptionWithFollowUp={navigateToPaymentOptionCreationScreen}
            onFinish={close}
            onNavigationSetOptionsRequest={setOptions}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={RouteName.PaymentMethodNudging} options={withCloseButton}>
        {({ navigation: { setOptions }, route }) => (
          <PaymentMethodNudgingScreenContainer
            imageName={route.params.imageName}
            paymentMethod={route.params.paymentMethod}
            onSetUpPaymentOptionPress={navigateToPaymentOptionCreationScreen}
            onSuccess={close}
            onNavigationSetOptionsRequest={setOptions}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
