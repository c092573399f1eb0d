import { createAppStack, getDefaultScreenOptions, navigateOrPop } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import type { FullScreenComponentProviderImpl } from 'lumtor-store-design-system';
import { useLoginRequest } from '../navigation/loginRequest';
import { LoginRoute } from '../navigation/routes';
import { transparentHeader } from '../navigation/screenOptions';
import { PhoneVerificationScreenContainer } from '../verification/verificationContainers';
import { type VerificationData, VerificationMode } from '../verification/verificationData';
import { ResetPhoneNumberScreen } from './ResetPhoneNumberScreen';

const Stack = createAppStack<{
  [LoginRoute.ResetPhoneNumber]: undefined;
  [LoginRoute.ResetPhoneNumberVerification]: VerificationData;
}>();

interface Props {
  fullScreenComponentProvider: FullScreenComponentProviderImpl;
  /** From the link in the reset e-mail. */
  token: string;
  onClose: () => void;
  onUserLogin: () => void;
  onUserLogout: () => void;
}

/** Takes the new phone number and confirms it with a code, which also logs the customer in. */
export const PhoneResetCoordinator = ({
  fullScreenComponentProvider,
  onClose,
  onUserLogin,
  onUserLogout,
  token,
}: Props) => {
  useLoginRequest(onClose);
  return (
    <Stack.Navigator screenOptions={getDefaultScreenOptions(useLocalization())}>
      <Stack.Screen name={LoginRoute.ResetPhoneNumber} options={transparentHeader}>
        {({ navigation }) => (
          <ResetPhoneNumberScreen
            fullScreenComponentProvider={fullScreenComponentProvider}
            onBack={onClose}
            onSubmit={(phoneNumber) =>
              // The second tap of a double tap would set new params, and so send a second code.
              navigation.isFocused() &&
              navigateOrPop(navigation, LoginRoute.ResetPhoneNumberVerification, {
                verificationMode: VerificationMode.PhoneReset,
                phoneNumber,
                token,
              } satisfies VerificationData)
            }
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={LoginRoute.ResetPhoneNumberVerification}>
        {({ navigation, route }) => (
          <PhoneVerificationScreenContainer
            onCloseDialog={() => navigation.goBack()}
            onFinish={onUserLogin}
            onUserLogout={onUserLogout}
            shouldShowCloseButton={false}
            verificationData={route.params}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
