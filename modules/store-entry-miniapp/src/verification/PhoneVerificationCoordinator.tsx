/*
 * Runs the second factor as a stack of three screens: an optional intro that shows the masked
 * number, the code entry, and the screen for a reset e-mail when the number is wrong. The intro
 * passes the masked number on in the route params, and the code screen reports success to the
 * parent through onPhoneVerified. Logging out is possible from each of the screens and goes
 * through the same callback.
 */
import { createAppStack, getDefaultScreenOptions, navigateOrPop } from 'lumtor-store-app-kit';
import { TwoFactorAuthenticationChannel, useLocalization } from 'lumtor-store-core';
import { PhoneVerificationRoute as Route } from '../navigation/routes';
import { ResetPhoneNumberEmailSentScreenContainer } from '../phoneReset/ResetPhoneNumberEmailSentScreenContainer';
import {
  PhoneVerificationIntroScreenContainer,
  PhoneVerificationScreenContainer,
} from './verificationContainers';
import { type VerificationData, VerificationMode } from './verificationData';

const Stack = createAppStack<{
  [Route.PhoneVerification]: VerificationData | undefined;
  [Route.PhoneVerificationIntro]: undefined;
  [Route.ResetPhoneNumberEmailSentFlow]: undefined;
}>();

/**
 * Base of the params that the intro sends, and the fallback when the code screen is the first
 * route and has no params. It must stay a constant outside the component: the code screen requests
 * a code for each new verificationData object, so a literal built during rendering would send
 * another code on each render.
 */
const secondFactorBySms: VerificationData = {
  verificationMode: VerificationMode.TwoFactorAuthentication,
  channel: TwoFactorAuthenticationChannel.SMS,
};

interface Props {
  /**
   * Picks the first route, and inversely decides on the close button of the code screen: with an
   * intro, the customer can go back to it, and without one, the close button is the way out.
   */
  showIntroScreen: boolean;
  onPhoneVerified: () => void;
  onUserLogout: () => void;
}

/** The second factor of a login or an activation. */
export const PhoneVerificationCoordinator = ({
  onPhoneVerified,
  onUserLogout,
  showIntroScreen,
}: Props) => (
  <Stack.Navigator
    initialRouteName={showIntroScreen ? Route.PhoneVerificationIntro : Route.PhoneVerification}
    screenOptions={getDefaultScreenOptions(useLocalization())}
  >
    <Stack.Screen name={Route.PhoneVerificationIntro}>
      {({ navigation }) => (
        <PhoneVerificationIntroScreenContainer
          onInvalidPhoneNumberPress={() =>
            navigateOrPop(navigation, Route.ResetPhoneNumberEmailSentFlow)
          }
          onSendCodeButtonPress={(phoneNumber) =>
            // The second tap of a double tap would set new params, and so send a second code.
            navigation.isFocused() &&
            navigateOrPop(navigation, Route.PhoneVerification, {
              ...secondFactorBySms,
              phoneNumber,
            })
          }
          onUserLogout={onUserLogout}
        />
      )}
    </Stack.Screen>
    <Stack.Screen name={Route.PhoneVerification}>
      {({ navigation, route }) => (
        <PhoneVerificationScreenContainer
          onCloseDialog={(mode) =>
            mode === VerificationMode.TwoFactorAuthentication
              ? navigateOrPop(navigation, Route.ResetPhoneNumberEmailSentFlow)
              : navigation.goBack()
          }
          onFinish={onPhoneVerified}
          onUserLogout={onUserLogout}
          shouldShowCloseButton={!showIntroScreen}
          verificationData={route.params ?? secondFactorBySms}
        />
      )}
    </Stack.Screen>
    <Stack.Screen name={Route.ResetPhoneNumberEmailSentFlow}>
      {() => <ResetPhoneNumberEmailSentScreenContainer onUserLogout={onUserLogout} />}
    </Stack.Screen>
  </Stack.Navigator>
);
