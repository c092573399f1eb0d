import { hapticUtils, NavigatorKeyboardAvoiding, useOnChange } from 'lumtor-store-app-kit';
import {
  KeyboardAwareContentContainer,
  ScreenContentContainer,
  type ScreenContentContainerProps,
} from 'lumtor-store-design-system';
import { type PropsWithChildren, useEffect } from 'react';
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

/** Also resets on mount: a request that outlived the last form may have left its failure behind. */
export const useReset = (onReset: () => void): void => {
  useEffect(() => {
    onReset();
    return () => void onReset();
  }, [onReset]);
};

/** Plays the haptic of a submission's outcome and calls back, once per submission. */
export const useSubmissionOutcome = (
  submission: RemoteData,
  { onError, onSuccess }: Record<'onError' | 'onSuccess', () => void>,
): void =>
  useOnChange(submission, ({ state }) => {
    if (state === 'success') {
      hapticUtils.trigger('notificationSuccess');
      onSuccess();
    } else if (state === 'error') {
      hapticUtils.trigger('notificationError');
      onError();
    }
  });

/** On the narrowest phones, the default padding would cut an IBAN short. */
export const useFormPadding = (): number | undefined =>
  useWindowDimensions().width < 360 ? 16 : undefined;

/** The checkout's forms are modals, in which the navigator's keyboard offset would be wrong. */
export const FormContainer = ({
  isKeyboardAware,
  ...props
}: ScreenContentContainerProps & { isKeyboardAware?: boolean }) => {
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

const styles = StyleSheet.create({
  footer: { gap: 16 },
});
