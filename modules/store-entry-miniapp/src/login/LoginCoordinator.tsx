import {
  createAppStack,
  getDefaultScreenOptions,
  headerCloseButton,
  navigateOrPop,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import type { FullScreenComponentProviderImpl } from 'lumtor-store-design-system';
import { DEFAULT_COUNTRY } from '../country/deviceLocale';
import {
  isResetPhoneInitData,
  isUpdatePasswordInitData,
  type LoginInitData,
  LoginInitState,
} from '../launchProperties';
import { LoginRoute } from '../navigation/routes';
import { modalFlowOptions } from '../navigation/screenOptions';
import { ForgotPasswordConfirmationScreen } from '../password/ForgotPasswordConfirmationScreen';
import {
  ForgotPasswordScreenContainer,
  UpdatePasswordScreenContainer,
} from '../password/passwordContainers';
import { PhoneResetCoordinator } from '../phoneReset/PhoneResetCoordinator';
import { PhoneVerificationCoordinator } from '../verification/PhoneVerificationCoordinator';
import { LoginScreenContainer } from './LoginScreenContainer';

const Stack = createAppStack<{
  [LoginRoute.ForgotPassword]: { email?: string } | undefined;
  [LoginRoute.ForgotPasswordConfirmation]: undefined;
  [LoginRoute.Login]: undefined;
  [LoginRoute.PhoneResetFlow]: undefined;
  [LoginRoute.PhoneVerificationFlow]: { is2faIntroRequired: boolean } | undefined;
  [LoginRoute.UpdatePassword]: undefined;
}>();

const initialRoutes = {
  [LoginInitState.ResetPhoneNumber]: LoginRoute.PhoneResetFlow,
  [LoginInitState.Start]: LoginRoute.Login,
  [LoginInitState.TwoFactorAuthentication]: LoginRoute.PhoneVerificationFlow,
  [LoginInitState.UpdatePassword]: LoginRoute.UpdatePassword,
} as const;

interface Props {
  fullScreenComponentProvider: FullScreenComponentProviderImpl;
  initData: LoginInitData;
  onEntryReset: () => void;
  onPasswordReset: () => void;
  onUserLogin: () => void;
  onUserLogout: () => void;
}

export const LoginCoordinator = ({
  fullScreenComponentProvider,
  initData,
  onEntryReset,
  onPasswordReset,
  onUserLogin,
  onUserLogout,
}: Props) => {
  const passwordLink = isUpdatePasswordInitData(initData) ? initData : undefined;

  return (
    <Stack.Navigator
      initialRouteName={initialRoutes[initData.state]}
      screenOptions={getDefaultScreenOptions(useLocalization())}
    >
      <Stack.Screen name={LoginRoute.Login}>
        {({ navigation }) => (
          <LoginScreenContainer
            onForgotPasswordButtonPress={(email) =>
              navigateOrPop(navigation, LoginRoute.ForgotPassword, { email })
            }
            onUserLogin={(is2faRequired, is2faIntroRequired) =>
              is2faRequired
                ? navigateOrPop(navigation, LoginRoute.PhoneVerificationFlow, {
                    is2faIntroRequired,
                  })
                : onUserLogin()
            }
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={LoginRoute.ForgotPassword}>
        {({ navigation, route }) => (
          <ForgotPasswordScreenContainer
            email={route.params?.email}
            onPasswordRequested={() =>
              navigateOrPop(navigation, LoginRoute.ForgotPasswordConfirmation)
            }
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={LoginRoute.ForgotPasswordConfirmation}>
        {() => <ForgotPasswordConfirmationScreen onFinish={onPasswordReset} />}
      </Stack.Screen>
      <Stack.Screen
        name={LoginRoute.UpdatePassword}
        options={{ ...modalFlowOptions, headerShown: true, ...headerCloseButton(onEntryReset) }}
      >
        {() => (
          <UpdatePasswordScreenContainer
            country={passwordLink?.country ?? DEFAULT_COUNTRY}
            onPasswordUpdated={onEntryReset}
            token={passwordLink?.token ?? ''}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={LoginRoute.PhoneVerificationFlow} options={modalFlowOptions}>
        {({ route }) => (
          <PhoneVerificationCoordinator
            onPhoneVerified={onUserLogin}
            onUserLogout={onUserLogout}
            showIntroScreen={route.params?.is2faIntroRequired ?? true}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={LoginRoute.PhoneResetFlow} options={modalFlowOptions}>
        {() => (
          <PhoneResetCoordinator
            fullScreenComponentProvider={fullScreenComponentProvider}
            onClose={onEntryReset}
            onUserLogin={onUserLogin}
            onUserLogout={onUserLogout}
            token={isResetPhoneInitData(initData) ? initData.token : ''}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
