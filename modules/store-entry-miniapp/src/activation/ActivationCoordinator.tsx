/*
 * Leads a customer through activating an account. One stream names the next missing field, and
 * `goTo` opens its screen; another reports the activated account. The host then gets
 * `onActivationDone` at once, or after the phone verification if a second factor is required. An
 * invalid token or an account that is already active leaves this stack through the callbacks of
 * the parent.
 */
import { type NavigationContainerRef, StackActions } from '@react-navigation/native';
import { createAppStack, getDefaultScreenOptions, navigateOrPop } from 'lumtor-store-app-kit';
import { CustomerType, useLocalization } from 'lumtor-store-core';
import {
  type FullScreenComponentProviderImpl,
  useLatestCallback,
} from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { EntryEventsProxyImpl } from '../EntryApi';
import { useLoginRequest } from '../navigation/loginRequest';
import { ActivationRoute as Route } from '../navigation/routes';
import { noHeader, transparentHeader } from '../navigation/screenOptions';
import { PhoneVerificationCoordinator } from '../verification/PhoneVerificationCoordinator';
import {
  ActivationBusinessDetailsFormContainer,
  ActivationCustomerTypeScreenContainer,
  ActivationEntryScreenContainer,
  ActivationPasswordFormScreenContainer,
  ActivationPhoneNumberScreenContainer,
} from './activationContainers';
import { type ActivationLink, MissingField } from './activationSlices';
import {
  clearNextMissingField,
  getNextMissingFieldObservable,
  getOnAccountActivateObservable,
} from './activationStreams';

/**
 * Only the verification flow takes params, because its values are known no earlier than the
 * activation's result.
 */
const Stack = createAppStack<
  Record<Exclude<Route, Route.PhoneVerificationFlow>, undefined> & {
    [Route.PhoneVerificationFlow]: { customerType: CustomerType; is2faIntroRequired: boolean };
  }
>();

/**
 * As a `Record` over `MissingField`, this fails to compile if a new field is added without a
 * screen to ask for it.
 */
const routesByField: Record<MissingField, Route> = {
  [MissingField.BusinessRegistrationNumber]: Route.BusinessDetails,
  [MissingField.CustomerType]: Route.CustomerType,
  [MissingField.PhoneNumber]: Route.PhoneNumber,
  [MissingField.Secret]: Route.Password,
};

const entryEvents = new EntryEventsProxyImpl();

interface Props {
  fullScreenComponentProvider: FullScreenComponentProviderImpl;
  initData: ActivationLink;
  navigation: NavigationContainerRef<object>;
  /**
   * Reached in two ways: from the loading screen and from `useLoginRequest`.
   */
  onActivationAlreadyDone: () => void;
  onActivationFailed: () => void;
  onUserLogout: () => void;
}

/**
 * Asks for what an account that was created elsewhere still lacks, one screen per field.
 * `activationStreams.ts` shows how the screens follow each other.
 */
export const ActivationCoordinator = ({
  fullScreenComponentProvider,
  initData,
  navigation,
  onActivationAlreadyDone,
  onActivationFailed,
  onUserLogout,
}: Props) => {
  const goTo = useLatestCallback((route: Route, params?: object) => {
    const current: { name: string } | undefined = navigation.getCurrentRoute();
    // Going back must never lead to the loading screen.
    if (current?.name === Route.Entry) navigation.dispatch(StackActions.replace(route, params));
    else navigateOrPop(navigation, route, params);
  });

  useLoginRequest(onActivationAlreadyDone);
  // Both subscriptions live as long as `goTo` keeps its identity; a new one would tear them down
  // and clear the pending field.
  useEffect(() => {
    const subscription = getNextMissingFieldObservable().subscribe((field) => {
      // An empty value means that there is no screen to open, so the current one stays.
      if (field) goTo(routesByField[field]);
    });
    // Added to the first subscription so that a single `unsubscribe` ends both.
    subscription.add(
      getOnAccountActivateObservable().subscribe((activation) => {
        const { customerType } = activation;
        if (!activation.secondFactorAuthenticationRequired) {
          // Nothing is opened in this case; the event tells the host that the activation is
          // complete.
          return entryEvents.onActivationDone(customerType);
        }
        const is2faIntroRequired = activation.secondFactorAuthenticationIntroRequired;
        // The customer type travels along as a param because `onPhoneVerified` needs it for the
        // same event later.
        goTo(Route.PhoneVerificationFlow, { customerType, is2faIntroRequired });
      }),
    );
    return () => {
      // Comes before the clearing, so nothing that the clearing emits can reach the handlers
      // above.
      subscription.unsubscribe();
      clearNextMissingField();
    };
  }, [goTo]);

  // Most forms get no `onFinish` here since the stream picks the next screen. The customer type is
  // the exception: choosing Business opens the business details directly, while Consumer triggers
  // no navigation of its own. The verification flow disables the back gesture, so a swipe cannot
  // return to forms whose data has already been used.
  return (
    <Stack.Navigator screenOptions={getDefaultScreenOptions(useLocalization())}>
      <Stack.Screen name={Route.Entry}>
        {() => (
          <ActivationEntryScreenContainer
            {...initData}
            onActivationAlreadyDone={onActivationAlreadyDone}
            onInvalidToken={onActivationFailed}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={Route.CustomerType}>
        {() => (
          <ActivationCustomerTypeScreenContainer
            onFinish={(type) => type === CustomerType.Business && goTo(Route.BusinessDetails)}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={Route.BusinessDetails}>
        {() => <ActivationBusinessDetailsFormContainer />}
      </Stack.Screen>
      <Stack.Screen name={Route.Password} options={transparentHeader}>
        {() => <ActivationPasswordFormScreenContainer />}
      </Stack.Screen>
      <Stack.Screen name={Route.PhoneNumber} options={transparentHeader}>
        {() => (
          <ActivationPhoneNumberScreenContainer
            fullScreenComponentProvider={fullScreenComponentProvider}
          />
        )}
      </Stack.Screen>
      <Stack.Screen
        name={Route.PhoneVerificationFlow}
        options={{ ...noHeader, gestureEnabled: false }}
      >
        {({ route: { params } }) => (
          <PhoneVerificationCoordinator
            onPhoneVerified={() => entryEvents.onActivationDone(params.customerType)}
            onUserLogout={onUserLogout}
            showIntroScreen={params.is2faIntroRequired}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
