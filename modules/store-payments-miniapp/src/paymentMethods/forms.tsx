/*
 * Holds what the payment method forms have in common: resetting on leaving, following a request
 * kept in the store, haptics and layout. A form passes its RemoteData and its callbacks to
 * useRemoteSubmit, usually wrapped by withHaptics, and gets back a pending flag and a submit
 * function. FormContainer and FormFooter then lay out the fields and the button.
 */
import {
  type AsyncState,
  failure,
  hapticUtils,
  idle,
  isLoading,
  loading,
  NavigatorKeyboardAvoiding,
  success,
  useSubmit,
} from 'lumtor-store-app-kit';
import {
  KeyboardAwareContentContainer,
  ScreenContentContainer,
  type ScreenContentContainerProps,
} from 'lumtor-store-design-system';
import { type PropsWithChildren, useEffect, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SecureMessage } from '../components';
import type { SetHeaderOptions } from '../navigation/routes';
import type { PaymentMethod } from '../paymentProfile/PaymentProfile';
import type { RemoteData } from '../RemoteData';

export interface FormScreenProps {
  onNavigationSetOptionsRequest: SetHeaderOptions;
  onReset: () => void;
  onSuccess: () => void;
}

/**
 * The effect does nothing on mount; its cleanup resets the store when the form is left. The
 * cleanup also runs if onReset changes, so pass a stable function, or the form's state is reset
 * while it is in use.
 */
export const useReset = (onReset: () => void): void =>
  useEffect(() => () => void onReset(), [onReset]);

/**
 * The keys are the states of RemoteData, so a new state there needs an entry here.
 */
const toAsyncState = { default: idle, error: failure, pending: loading, success };

/** `useSubmit` for a request that the store keeps as `RemoteData`. */
export const useRemoteSubmit = <Args extends unknown[]>(
  submission: RemoteData<unknown, unknown>,
  onSubmit: (...args: Args) => void,
  handlers: Record<'onError' | 'onSuccess', () => void>,
): [isPending: boolean, submit: (...args: Args) => void] => {
  // Depends on the submission object and not on its state string: the value is kept while the
  // store holds the same object and converted again once an action replaces it.
  const storeState: AsyncState = useMemo(() => toAsyncState[submission.state](), [submission]);
  const [state, submit] = useSubmit(storeState, onSubmit, handlers);
  return [isLoading(state), submit];
};

/** Adds the haptics of the outcome. */
export const withHaptics = ({
  onError,
  onSuccess,
}: Record<'onError' | 'onSuccess', () => void>) => ({
  // Inside a method, the name onError still means the parameter, so this calls the given handler
  // and not itself.
  onError() {
    hapticUtils.trigger('notificationError');
    onError();
  },
  onSuccess() {
    hapticUtils.trigger('notificationSuccess');
    onSuccess();
  },
});

/** On the narrowest phones, the default padding would cut an IBAN short. */
export const useFormPadding = (): number | undefined =>
  useWindowDimensions().width < 360 ? 16 : undefined;

/** The checkout's forms are modals, in which the navigator's keyboard offset would be wrong. */
export const FormContainer = ({
  isKeyboardAware,
  ...props
}: ScreenContentContainerProps & { isKeyboardAware?: boolean }) => {
  // Undefined leaves the choice to the container: a width of 359 gives 16, a width of 360 its
  // default.
  const paddingHorizontal = useFormPadding();
  return isKeyboardAware ? (
    <KeyboardAwareContentContainer {...props} paddingHorizontal={paddingHorizontal} />
  ) : (
    <NavigatorKeyboardAvoiding disableWithReducedMotion>
      <ScreenContentContainer {...props} paddingHorizontal={paddingHorizontal} />
    </NavigatorKeyboardAvoiding>
  );
};

interface FormFooterProps extends PropsWithChildren {
  hasSecureMessage: boolean;
  paymentMethod: PaymentMethod;
}

export const FormFooter = ({ children, hasSecureMessage, paymentMethod }: FormFooterProps) => (
  <View style={styles.footer}>
    {hasSecureMessage && <SecureMessage paymentMethod={paymentMethod} />}
    {children}
  </View>
);

/**
 * The gap applies between children, so a footer without the secure message has no empty space
 * above the button.
 */
const styles = StyleSheet.create({
  footer: { gap: 16 },
});
