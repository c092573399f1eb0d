/*
 * Builds the navigation stack of my profile and decides where each press leads. The stack starts
 * with the profile, or with the phone number form if the host launched the app for that. A press
 * opens a screen in this stack or is handed to the host as a native destination, and the screens
 * report back through callbacks that close them or return to an earlier one. The host also
 * receives a phone number to verify and the request to leave the stack.
 */
import type { StackNavigationProp } from '@react-navigation/stack';
import {
  createAppStack,
  getDefaultScreenOptions,
  headerBackButton,
  mapHeaderOptions,
  NavigatorKeyboardAvoiding,
  navigateOrPop,
  transparentCardOptions,
} from 'lumtor-store-app-kit';
import { isFeatureEnabled, useLocalization } from 'lumtor-store-core';
import { KeyboardAvoidingView } from 'lumtor-store-design-system';
import {
  AddressSpecificationFormScreenContainer,
  NativeNavigationDestinationType as Native,
  type NativeNavigationDestination,
} from 'lumtor-store-profile';
import type { ReactElement } from 'react';
import { Keyboard } from 'react-native';
import {
  AddressScreenContainer,
  ProfileAddressSpecificationDetailsScreenContainer,
  ProfileAddressSpecificationScreenContainer,
  ProfileAddressSuggestionScreenContainer,
  ProfileLocationPickerScreenContainer,
} from '../address/addressContainers';
import { EmailScreenContainer } from '../email/EmailScreenContainer';
import { type MyProfileInitData, MyProfileInitState } from '../launchProperties';
import { NameScreenContainer } from '../name/NameScreenContainer';
import type { FullScreenComponentProvider } from '../overlay';
import { PhoneNumberFormScreenContainer } from '../phoneNumber/PhoneNumberFormScreenContainer';
import { ProfilePictureScreenContainer } from '../profilePicture/ProfilePictureScreenContainer';
import { type MyProfileRoutes, MyProfileRoute as Route } from '../routes';
import { MyProfileScreenContainer } from './MyProfileScreenContainer';

interface MyProfileCoordinatorProps {
  initData: MyProfileInitData;
  fullScreenComponentProvider: FullScreenComponentProvider;
  onNativeNavigation: (destination: NativeNavigationDestination) => void;
  /** Hands the number to the host, which verifies it. */
  onPhoneNumberUpdate: (phoneNumber: string) => void;
  /** Leaves this whole stack. */
  onProfileDismiss: () => void;
}

/**
 * Only what the helpers below need, so they accept the navigation object of different screens
 * without knowing the current route.
 */
type Navigation = Pick<StackNavigationProp<MyProfileRoutes>, 'dispatch' | 'goBack' | 'isFocused'>;

const Stack = createAppStack<MyProfileRoutes>();

/** A screen that is already closing must not take the one below with it. */
const goBack = (navigation: Navigation) => () => {
  // Focus is checked when the callback runs and not when it is created, because the screen can
  // start closing in between, for example when a save succeeds just after the user went back.
  if (navigation.isFocused()) navigation.goBack();
};

/**
 * The returned callback drops the arguments of its event, so it suits routes that need no
 * parameters. Where a screen needs an address or a user, navigateOrPop is called directly with
 * them.
 */
const goTo = (navigation: Navigation, route: Route) => () => navigateOrPop(navigation, route);

/**
 * For the form screens. The screens below that render KeyboardAvoidingView themselves do not go
 * through this helper.
 */
const avoidKeyboard = (screen: ReactElement) => (
  <NavigatorKeyboardAvoiding disableWithReducedMotion>{screen}</NavigatorKeyboardAvoiding>
);

/**
 * Fills callbacks that the address specification screen takes but that lead nowhere in this stack.
 */
const ignore = () => {};

export const MyProfileCoordinator = ({
  fullScreenComponentProvider,
  initData: { initData, state },
  onNativeNavigation,
  onPhoneNumberUpdate,
  onProfileDismiss,
}: MyProfileCoordinatorProps) => {
  const { l10n } = useLocalization();
  // True if the host opened the app just for the phone number. It decides the first route, the
  // form's back button, its initial values and what happens after saving.
  const isPhoneNumberLaunch = state === MyProfileInitState.PhoneNumber;
  // The launch data reaches the form only in that case. When the form is opened from the profile,
  // both values are undefined and the form has to find them elsewhere.
  const phoneNumberLaunch = isPhoneNumberLaunch ? initData : undefined;
  // Leaves the whole stack instead of one screen. The phone number form gets it only when it is
  // the first screen, with nothing below it to return to; opened from the profile, it keeps the
  // default back button.
  const dismissButton = headerBackButton(onProfileDismiss);
  // Passes on only the destination's id. The host shows the editor, so this stack does not change.
  const openNative = (id: Native) => () => onNativeNavigation({ id });

  // Given to the stack as a render callback and not as a component. It can therefore use the
  // coordinator's props directly, while an inline component would be a new type on each render and
  // lose the screen's state. The address press depends on the user: with the
  // ADDRESS_AUTOCOMPLETE_PROFILE toggle it opens the search, and without the toggle or without a
  // user it opens the plain form.
  const renderMyProfile = ({ navigation }: { navigation: Navigation }) => (
    <MyProfileScreenContainer
      onAddressPress={(user) =>
        navigateOrPop(
          navigation,
          isFeatureEnabled(user?.featureToggles ?? [], 'ADDRESS_AUTOCOMPLETE_PROFILE')
            ? Route.AddressAutoComplete
            : Route.Address,
        )
      }
      onAddressSpecificationPress={(address) =>
        navigateOrPop(navigation, Route.AddressSpecificationDetails, { address })
      }
      onAvatarPress={goTo(navigation, Route.ProfilePicture)}
      onBusinessEmployeeCountPress={openNative(Native.BusinessEmployeeCount)}
      onBusinessNamePress={openNative(Native.BusinessName)}
      onBusinessRegistrationNumberPress={openNative(Native.BusinessRegistrationNumber)}
      onBusinessSectorPress={openNative(Native.BusinessSector)}
      onEmailPress={goTo(navigation, Route.Email)}
      onHouseholdPress={openNative(Native.Household)}
      onNamePress={goTo(navigation, Route.Name)}
      onPhoneNumberPress={goTo(navigation, Route.PhoneNumber)}
      onPrivacySettingsPress={openNative(Native.PrivacySettings)}
    />
  );

  // The form reports both the saved number and whether verification is on, and the two launch
  // cases need different endings.
  const renderPhoneNumberForm = ({ navigation }: { navigation: Navigation }) =>
    avoidKeyboard(
      <PhoneNumberFormScreenContainer
        fullScreenComponentProvider={fullScreenComponentProvider}
        isPhoneVerificationEnabled={phoneNumberLaunch?.isPhoneVerificationEnabled}
        onPhoneNumberSave={(phoneNumber, isPhoneVerificationEnabled) => {
          // Opened from the profile with verification off, the form is done and just closes. With
          // verification on, or when the host launched this form, the number goes to the host
          // instead; in the launch case there is also no screen below to go back to.
          if (!isPhoneNumberLaunch && !isPhoneVerificationEnabled) return goBack(navigation)();
          // This path does not close the form, so the keyboard would stay up if it were not
          // dismissed before the host takes over.
          Keyboard.dismiss();
          onPhoneNumberUpdate(phoneNumber);
        }}
        phoneNumber={phoneNumberLaunch?.phoneNumber}
      />,
    );

  // The address search leads either to the manual form or to the specification screen. From there
  // the user can move the pin in the location picker, which leads back to the specification, and
  // an address inside the delivery area ends at the profile. The specification form is a
  // transparent modal that draws its own backdrop over the details, so it has no header or
  // animation, and both dismissing and saving close it through the guarded goBack. Its options
  // come after the spread so that they override transparentCardOptions.
  return (
    <Stack.Navigator
      initialRouteName={isPhoneNumberLaunch ? Route.PhoneNumber : Route.Start}
      screenOptions={getDefaultScreenOptions({ l10n })}
    >
      <Stack.Screen name={Route.PhoneNumber} options={isPhoneNumberLaunch ? dismissButton : {}}>
        {renderPhoneNumberForm}
      </Stack.Screen>
      <Stack.Screen name={Route.Start} options={dismissButton}>
        {renderMyProfile}
      </Stack.Screen>
      <Stack.Screen name={Route.ProfilePicture}>
        {() => <ProfilePictureScreenContainer />}
      </Stack.Screen>
      <Stack.Screen name={Route.Address}>
        {({ navigation }) =>
          avoidKeyboard(
            <AddressScreenContainer
              // Also closes the address search, if the form was opened from there.
              onSubmitSuccess={() => navigation.popTo(Route.Start)}
            />,
          )
        }
      </Stack.Screen>
      <Stack.Screen name={Route.Email}>
        {({ navigation }) =>
          avoidKeyboard(
            <EmailScreenContainer
              goBack={goBack(navigation)}
              onSubmitSuccess={goBack(navigation)}
            />,
          )
        }
      </Stack.Screen>
      <Stack.Screen name={Route.Name}>
        {({ navigation }) =>
          avoidKeyboard(<NameScreenContainer onSubmitSuccess={goBack(navigation)} />)
        }
      </Stack.Screen>
      <Stack.Screen
        name={Route.AddressAutoComplete}
        options={{
          headerTitleAlign: 'left',
          headerTitle: l10n('Profile.Address.Header.Title.COPY'),
        }}
      >
        {({ navigation }) =>
          avoidKeyboard(
            <ProfileAddressSuggestionScreenContainer
              onManualAddressInput={goTo(navigation, Route.Address)}
              onSelectedAddress={goTo(navigation, Route.AddressSpecification)}
            />,
          )
        }
      </Stack.Screen>
      <Stack.Screen name={Route.AddressSpecification} options={mapHeaderOptions}>
        {({ navigation }) => (
          <KeyboardAvoidingView disableWithReducedMotion>
            <ProfileAddressSpecificationScreenContainer
              isProfileRoute
              onAddressInsideDeliveryArea={goTo(navigation, Route.Start)}
              onAddressOutsideDeliveryArea={ignore}
              onAdjustPin={goTo(navigation, Route.LocationPicker)}
              onInvalidEmail={ignore}
            />
          </KeyboardAvoidingView>
        )}
      </Stack.Screen>
      <Stack.Screen
        name={Route.AddressSpecificationForm}
        options={{
          ...transparentCardOptions,
          animation: 'none',
          headerShown: false,
          presentation: 'transparentModal',
        }}
      >
        {({ navigation, route }) => (
          <KeyboardAvoidingView disableWithReducedMotion>
            <AddressSpecificationFormScreenContainer
              {...route.params}
              hasBackgroundFooterColor={false}
              onDismiss={goBack(navigation)}
              onSubmitSuccess={goBack(navigation)}
              showBackdrop
            />
          </KeyboardAvoidingView>
        )}
      </Stack.Screen>
      <Stack.Screen name={Route.AddressSpecificationDetails} options={dismissButton}>
        {({ navigation }) => (
          <ProfileAddressSpecificationDetailsScreenContainer
            onSectionPress={(user, editableSection) =>
              navigateOrPop(navigation, Route.AddressSpecificationForm, { editableSection, user })
            }
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={Route.LocationPicker} options={mapHeaderOptions}>
        {({ navigation }) => (
          <ProfileLocationPickerScreenContainer
            onPickerLocationChosen={goTo(navigation, Route.AddressSpecification)}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
