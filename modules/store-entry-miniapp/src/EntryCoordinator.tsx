/*
 * Puts the welcome, country, login, registration and activation screens into one stack. The host's
 * `initData` picks the first screen and is also handed to the flow it was meant for, while the
 * other flows begin in their start state. Single steps between screens go through `goTo`. A flow
 * that ends early or is complete, such as a failed activation or a password reset, goes through
 * `restartAtWelcome`, which replaces the stack's routes.
 */
import { CommonActions, type NavigationContainerRef } from '@react-navigation/native';
import {
  createAppStack,
  getDefaultScreenOptions,
  headerCloseButton,
  modalScreenOptions,
  navigateOrPop,
  useCloseRoot,
} from 'lumtor-store-app-kit';
import { type Locale, supportedCountryForLocale, useLocalization } from 'lumtor-store-core';
import {
  type FullScreenComponentProviderImpl,
  KeyboardAvoidingView,
} from 'lumtor-store-design-system';
import { useReducer } from 'react';
import { ActivationCoordinator } from './activation/ActivationCoordinator';
import { DEFAULT_COUNTRY } from './country/deviceLocale';
import { SelectCountryScreenContainer } from './country/SelectCountryScreenContainer';
import {
  countryForInitData,
  type EntryInitData,
  EntryInitState,
  getAddressAutocompleteEnabledCountries,
  isAccountActivationInitData,
  isLoginInitData,
  isRegistrationInitData,
  LoginInitState,
  RegistrationInitState,
} from './launchProperties';
import { LoginCoordinator } from './login/LoginCoordinator';
import { EntryRoute, LoginRoute } from './navigation/routes';
import { noHeader } from './navigation/screenOptions';
import { RegistrationCoordinator } from './registration/RegistrationCoordinator';
import { WelcomeScreenContainer } from './welcome/WelcomeScreenContainer';

/**
 * Every route has `undefined` params: the screens below get their data from the closures of the
 * coordinator, so a `goTo` to one of them needs only its name.
 */
const Stack = createAppStack<Record<EntryRoute, undefined>>();

/**
 * Looks the route up in a table with one entry per init state. Only `Start` depends on the locale:
 * if `supportedCountryForLocale` finds a country the customer begins at the welcome screen,
 * otherwise they must choose a country first.
 */
const resolveInitialRoute = ({ state }: EntryInitData, initialLocale: Locale): EntryRoute =>
  ({
    [EntryInitState.AccountActivation]: EntryRoute.ActivateAccount,
    [EntryInitState.Login]: EntryRoute.Login,
    [EntryInitState.Registration]: EntryRoute.Registration,
    [EntryInitState.Start]: supportedCountryForLocale(initialLocale)
      ? EntryRoute.Welcome
      : EntryRoute.SelectCountry,
  })[state];

interface Props {
  fullScreenComponentProvider: FullScreenComponentProviderImpl;
  initData: EntryInitData;
  initialLocale: Locale;
  /** The container's ref: its actions go to the focused stack, and bubble up from there. */
  navigation: NavigationContainerRef<object>;
  onBusinessRegistrationFinish: () => void;
  /**
   * Called after a choice on either country screen, the first one or the modal.
   */
  onCountrySelected: () => void;
  onEntryReset: () => void;
  onUserLogin: () => void;
  onUserLogout: () => void;
  onUserRegister: () => void;
}

export const EntryCoordinator = ({
  fullScreenComponentProvider,
  initData,
  initialLocale,
  navigation,
  ...callbacks
}: Props) => {
  // The only host callback that is wrapped before use. Pass this constant on, not
  // `callbacks.onEntryReset`, or the step that `useCloseRoot` adds is lost.
  const onEntryReset = useCloseRoot(callbacks.onEntryReset);
  // Texts are read while rendering, so a new locale needs a re-render of the mounted screens.
  const [, rerender] = useReducer((count: number) => count + 1, 0);

  // `route` is a plain string, so the compiler does not check that a name given here exists in a
  // stack.
  const goTo = (route: string, params?: object) => navigateOrPop(navigation, route, params);
  const changeCountry = () => goTo(EntryRoute.SelectCountryModal);

  /**
   * A reset rather than a `navigate`: when the host opened a flow directly, the finished flow would
   * stay below the welcome screen, whose buttons would then return to its last screen.
   */
  const restartAtWelcome = (...loginRoutes: LoginRoute[]) => {
    // The nested `state` gives the login flow its own history. For example,
    // `restartAtWelcome(LoginRoute.Login, LoginRoute.ForgotPassword)` builds Welcome, then Login
    // holding those two routes, so going back from the last one passes the login form before the
    // welcome screen.
    const login = {
      name: EntryRoute.Login,
      state: { routes: loginRoutes.map((name) => ({ name })) },
    };
    // Without login routes the entry is left out, and the list is just the welcome screen.
    const routes = [{ name: EntryRoute.Welcome }, ...(loginRoutes.length > 0 ? [login] : [])];
    // `index` must point at the last route, which is the one shown: 0 for Welcome alone, 1 when
    // the login flow lies on top of it.
    navigation.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
  };

  // Serves both country routes, which differ only in how they were reached. The modal lies above
  // the screen that opened it and returns there. As the initial route, the screen has nothing
  // below it, so it moves on to Welcome instead.
  const renderSelectCountry = () => (
    <SelectCountryScreenContainer
      onFinish={() => {
        // Comes before the navigation so that the screen being returned to does not keep its old
        // texts. The counter changes with every call, so React never skips the render.
        rerender();
        if (navigation.canGoBack()) navigation.goBack();
        else goTo(EntryRoute.Welcome);
        callbacks.onCountrySelected();
      }}
    />
  );

  // The screens are render functions and not `component` props, so they run again with each render
  // of the coordinator; this is how `rerender` reaches them. Each flow receives the host's init
  // data only if the type guard matches. For activation the country is taken from the init data,
  // then from the locale, and at last from `DEFAULT_COUNTRY`.
  return (
    <KeyboardAvoidingView disableWithReducedMotion>
      <Stack.Navigator
        initialRouteName={resolveInitialRoute(initData, initialLocale)}
        screenOptions={getDefaultScreenOptions(useLocalization())}
      >
        <Stack.Screen name={EntryRoute.Welcome} options={{ ...noHeader, gestureEnabled: false }}>
          {() => (
            <WelcomeScreenContainer
              onChangeCountryPress={changeCountry}
              onLoginButtonPress={() => goTo(EntryRoute.Login)}
              onRegisterButtonPress={() => goTo(EntryRoute.Registration)}
            />
          )}
        </Stack.Screen>
        <Stack.Screen name={EntryRoute.SelectCountry}>{renderSelectCountry}</Stack.Screen>
        <Stack.Screen
          name={EntryRoute.SelectCountryModal}
          options={{ ...modalScreenOptions, ...headerCloseButton(() => navigation.goBack()) }}
        >
          {renderSelectCountry}
        </Stack.Screen>
        <Stack.Screen name={EntryRoute.Login} options={noHeader}>
          {() => (
            <LoginCoordinator
              fullScreenComponentProvider={fullScreenComponentProvider}
              initData={
                isLoginInitData(initData) ? initData.initData : { state: LoginInitState.Start }
              }
              onEntryReset={onEntryReset}
              onPasswordReset={() => restartAtWelcome()}
              onUserLogin={callbacks.onUserLogin}
              onUserLogout={callbacks.onUserLogout}
            />
          )}
        </Stack.Screen>
        <Stack.Screen name={EntryRoute.Registration} options={noHeader}>
          {() => (
            <RegistrationCoordinator
              addressAutocompleteEnabledCountries={getAddressAutocompleteEnabledCountries(initData)}
              fullScreenComponentProvider={fullScreenComponentProvider}
              goTo={goTo}
              initData={
                isRegistrationInitData(initData)
                  ? initData.initData
                  : { state: RegistrationInitState.Start }
              }
              onBusinessRegistrationFinish={callbacks.onBusinessRegistrationFinish}
              onChangeCountryPress={changeCountry}
              onConsentConfirmationClose={() => restartAtWelcome()}
              onUserRegister={callbacks.onUserRegister}
            />
          )}
        </Stack.Screen>
        <Stack.Screen name={EntryRoute.ActivateAccount} options={noHeader}>
          {() => (
            <ActivationCoordinator
              fullScreenComponentProvider={fullScreenComponentProvider}
              initData={{
                country:
                  countryForInitData(initData) ??
                  supportedCountryForLocale(initialLocale) ??
                  DEFAULT_COUNTRY,
                token: isAccountActivationInitData(initData) ? initData.token : '',
              }}
              navigation={navigation}
              onActivationAlreadyDone={() => restartAtWelcome(LoginRoute.Login)}
              onActivationFailed={() =>
                restartAtWelcome(LoginRoute.Login, LoginRoute.ForgotPassword)
              }
              onUserLogout={callbacks.onUserLogout}
            />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </KeyboardAvoidingView>
  );
};
