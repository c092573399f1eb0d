import {
  createAppStack,
  getDefaultScreenOptions,
  headerCloseButton,
  mapHeaderOptions,
  NavigatorKeyboardAvoiding,
} from 'lumtor-store-app-kit';
import { CustomerType, useLocalization } from 'lumtor-store-core';
import type { FullScreenComponentProviderImpl } from 'lumtor-store-design-system';
import { type RegistrationInitData, RegistrationInitState } from '../launchProperties';
import { useLoginRequest } from '../navigation/loginRequest';
import { EntryRoute, RegistrationRoute as Route } from '../navigation/routes';
import { transparentHeader } from '../navigation/screenOptions';
import {
  AddressCheckScreenContainer,
  AddressScreenContainer,
  AddressSpecificationScreenContainer,
  RegistrationAddressSuggestionContainer,
  RegistrationLocationPickerContainer,
} from './address/addressContainers';
import { CommercialConsentScreenContainer } from './consent/CommercialConsentScreenContainer';
import { ConsentConfirmationScreen } from './consent/ConsentConfirmationScreen';
import { EmailFormScreenContainer } from './email/EmailFormScreenContainer';
import { InsideDeliveryAreaCelebrationScreen } from './InsideDeliveryAreaCelebrationScreen';
import {
  BusinessDetailsFormContainer,
  CustomerTypeScreenContainer,
  PasswordFormScreenContainer,
  RegistrationBusinessDetailsFormContainer,
  RegistrationPhoneNumberScreenContainer,
} from './registrationContainers';

type RoutesWithParams = {
  [Route.CommercialConsent]: { optInToken: string };
  [Route.ConsentConfirmation]: { isConsentGiven: boolean };
};

const Stack = createAppStack<
  RoutesWithParams & Record<Exclude<Route, keyof RoutesWithParams>, undefined>
>();

const resolveInitialRoute = ({ state }: RegistrationInitData) =>
  state === RegistrationInitState.BusinessRegistration ? Route.BusinessDetails : Route.Email;

interface Props {
  addressAutocompleteEnabledCountries?: readonly string[];
  fullScreenComponentProvider: FullScreenComponentProviderImpl;
  initData: RegistrationInitData;
  /** Returns to the route if it is in the stack, and pushes it otherwise. */
  goTo: (route: EntryRoute.Login | Route, params?: object) => void;
  onBusinessRegistrationFinish: () => void;
  onChangeCountryPress: () => void;
  onConsentConfirmationClose: () => void;
  onUserRegister: () => void;
}

export const RegistrationCoordinator = ({
  addressAutocompleteEnabledCountries,
  fullScreenComponentProvider,
  goTo,
  initData,
  onBusinessRegistrationFinish,
  onChangeCountryPress,
  onConsentConfirmationClose,
  onUserRegister,
}: Props) => {
  useLoginRequest(() => goTo(EntryRoute.Login));

  const addressCallbacks = (householdOnlyRoute: Route) => ({
    onAddressInsideDeliveryArea: (b2bEnabled: boolean) =>
      goTo(b2bEnabled ? Route.CustomerType : householdOnlyRoute),
    onAddressOutsideDeliveryArea: (optInToken: string) =>
      goTo(Route.CommercialConsent, { optInToken }),
    onInvalidEmail: () => goTo(Route.Email),
  });

  const onCustomerOfTypeRegistered = (type: CustomerType) =>
    type === CustomerType.Business ? onBusinessRegistrationFinish() : onUserRegister();

  const renderAddressCheck = () => (
    <AddressCheckScreenContainer
      {...addressCallbacks(Route.InsideDeliveryAreaCelebration)}
      onChangeCountryPress={onChangeCountryPress}
    />
  );

  const renderAddressSuggestions = () => (
    <NavigatorKeyboardAvoiding disableWithReducedMotion>
      <RegistrationAddressSuggestionContainer
        onManualAddressInput={() => goTo(Route.AddressCheck)}
        onSelectedAddress={() => goTo(Route.AddressSpecification)}
        paddingTop={0}
      />
    </NavigatorKeyboardAvoiding>
  );

  const renderPassword = () => (
    <PasswordFormScreenContainer onFinish={() => goTo(Route.PhoneNumber)} />
  );

  return (
    <Stack.Navigator
      initialRouteName={resolveInitialRoute(initData)}
      screenOptions={getDefaultScreenOptions(useLocalization())}
    >
      <Stack.Screen name={Route.Email} options={transparentHeader}>
        {() => <EmailFormScreenContainer onEmailSaved={() => goTo(Route.AddressScreen)} />}
      </Stack.Screen>

      <Stack.Screen name={Route.AddressScreen}>
        {() => (
          <AddressScreenContainer
            addressAutocompleteEnabledCountries={addressAutocompleteEnabledCountries}
            addressCheckScreenRender={renderAddressCheck}
            addressSuggestionScreenRender={renderAddressSuggestions}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={Route.AddressCheck}>{renderAddressCheck}</Stack.Screen>
      <Stack.Screen name={Route.AddressSpecification} options={mapHeaderOptions}>
        {() => (
          <AddressSpecificationScreenContainer
            {...addressCallbacks(Route.Password)}
            onAdjustPin={() => goTo(Route.LocationPicker)}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={Route.LocationPicker} options={mapHeaderOptions}>
        {() => (
          <RegistrationLocationPickerContainer
            onPickerLocationChosen={() => goTo(Route.AddressSpecification)}
          />
        )}
      </Stack.Screen>

      <Stack.Screen name={Route.CustomerType}>
        {() => (
          <CustomerTypeScreenContainer
            onFinish={(type) =>
              goTo(
                type === CustomerType.Business ? Route.RegistrationBusinessDetails : Route.Password,
              )
            }
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={Route.RegistrationBusinessDetails}>
        {() => <RegistrationBusinessDetailsFormContainer onFinish={() => goTo(Route.Password)} />}
      </Stack.Screen>
      <Stack.Screen name={Route.InsideDeliveryAreaCelebration} options={transparentHeader}>
        {() => <InsideDeliveryAreaCelebrationScreen onCelebrationFinished={renderPassword} />}
      </Stack.Screen>
      <Stack.Screen name={Route.Password} options={transparentHeader}>
        {renderPassword}
      </Stack.Screen>
      <Stack.Screen name={Route.PhoneNumber} options={transparentHeader}>
        {() => (
          <RegistrationPhoneNumberScreenContainer
            fullScreenComponentProvider={fullScreenComponentProvider}
            onInvalidAddress={() => goTo(Route.AddressCheck)}
            onInvalidBusinessRegistration={() => goTo(Route.RegistrationBusinessDetails)}
            onInvalidEmail={() => goTo(Route.Email)}
            onUserRegistered={onCustomerOfTypeRegistered}
          />
        )}
      </Stack.Screen>

      <Stack.Screen name={Route.CommercialConsent}>
        {({ route }) => (
          <CommercialConsentScreenContainer
            onConsentSubmitted={(isConsentGiven) =>
              goTo(Route.ConsentConfirmation, { isConsentGiven })
            }
            optInToken={route.params.optInToken}
          />
        )}
      </Stack.Screen>
      <Stack.Screen
        name={Route.ConsentConfirmation}
        options={headerCloseButton(onConsentConfirmationClose)}
      >
        {({ route }) => <ConsentConfirmationScreen isConsentGiven={route.params.isConsentGiven} />}
      </Stack.Screen>

      <Stack.Screen name={Route.BusinessDetails} options={{ headerLeft: () => null }}>
        {() => <BusinessDetailsFormContainer onFinish={onBusinessRegistrationFinish} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
