/*
 * Lets the customer enter a coupon code and shows what became of it. A submit validates locally
 * first and passes the code to `onSubmit` only if it is valid; the answer comes back through the
 * `couponSubmission` prop, which drives the spinner, the haptics, the field error and the error
 * dialog. Editing the text or leaving the screen resets that submission, so an old answer does not
 * stay beside a new code.
 */
import { hapticUtils, useHeaderTitle, useOnChange } from 'lumtor-store-app-kit';
import {
  useAutoFocus,
  useFormInput,
  useLocalization,
  ValidationStatus,
  validators,
} from 'lumtor-store-core';
import {
  announceError,
  Body1,
  KeyboardAwareContentContainer,
  TextInput,
} from 'lumtor-store-design-system';
import { useEffect, useRef, useState } from 'react';
import type { TextInput as NativeTextInput } from 'react-native';
import { GenericErrorDialog, SaveButton, ScreenHeader } from '../../components';
import type { SetHeaderOptions } from '../../navigation/routes';
import { type RemoteData, remoteValue } from '../../RemoteData';
import type { Coupon } from '../repository/checkoutSchemas';

interface CouponFormScreenProps {
  couponSubmission: RemoteData<Coupon>;
  initialCouponCode?: string;
  onNavigationSetOptionsRequest: SetHeaderOptions;
  onReset: () => void;
  onSubmit: (code: string) => void;
  onValidCouponCode: () => void;
}

const EMPTY = 'Checkout.EnterCoupon.CouponInputField.HelperEmpty';
const INVALID = 'Checkout.ExtendedCheckout.EnterCoupon.HelperInvalid';

export const CouponFormScreen = ({
  couponSubmission,
  initialCouponCode = '',
  onNavigationSetOptionsRequest,
  onReset,
  onSubmit,
  onValidCouponCode,
}: CouponFormScreenProps) => {
  const { l10n } = useLocalization();
  const [isErrorVisible, setIsErrorVisible] = useState(false);
  const [code, setCode, validate] = useFormInput(initialCouponCode, [
    { validator: validators.required, error: { message: l10n(`${EMPTY}.COPY`), testID: EMPTY } },
  ]);
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n('Checkout.ExtendedCheckout.EnterCoupon.Title.COPY'),
  });

  const input = useRef<NativeTextInput>(null);
  useAutoFocus(input);
  // Resets on unmount, so the next visit does not start with this visit's result. The effect
  // depends on `onReset`, so its identity must stay stable: a new function on a rerender would run
  // the cleanup and reset a running submission.
  useEffect(() => () => void onReset(), [onReset]);

  // Has three values: undefined while there is no answer, otherwise true or false. The field error
  // below therefore compares with `false` and stays hidden before the first answer.
  const isValid = remoteValue(couponSubmission)?.valid;
  useOnChange(couponSubmission, ({ state }) => {
    // The states 'default' and 'pending' need no feedback. A rejected code arrives as 'success'
    // with `valid` false: it gives the error haptic and the field error, but no dialog, which is
    // kept for 'error'.
    if (state !== 'success' && state !== 'error') return;
    hapticUtils.trigger(isValid ? 'notificationSuccess' : 'notificationError');
    if (isValid) onValidCouponCode();
    setIsErrorVisible(state === 'error');
  });

  const submit = () => {
    const { errors, status, value } = validate();
    if (status === ValidationStatus.Valid) {
      onSubmit(value);
    } else {
      hapticUtils.trigger('notificationError');
      // The error is announced as well as shown, since a failed local check changes nothing in
      // `couponSubmission`.
      announceError(errors[0]?.message);
    }
  };

  const serverErrors =
    isValid === false ? [{ message: l10n(`${INVALID}.COPY`), testID: INVALID }] : [];

  return (
    <>
      <KeyboardAwareContentContainer
        footerContent={
          <SaveButton isLoading={couponSubmission.state === 'pending'} onPress={submit} />
        }
        isFooterContentSticky
        mainContent={
          <>
            <ScreenHeader marginBottom={24} spacing={8} title={title}>
              <Body1>{l10n('Checkout.ExtendedCheckout.EnterCoupon.Subtitle.COPY')}</Body1>
            </ScreenHeader>
            <TextInput
              autoCorrect={false}
              blurOnSubmit={false}
              errors={code.errors.length > 0 ? code.errors : serverErrors}
              label={l10n('Checkout.EnterCoupon.CouponInputField.Placeholder.COPY')}
              onChangeText={(text) => {
                setCode(text);
                // Clears the server's verdict, which belonged to the text before this edit.
                onReset();
              }}
              onSubmitEditing={submit}
              ref={input}
              value={code.value}
            />
          </>
        }
        scrollOffset={scrollOffset}
      />
      <GenericErrorDialog isVisible={isErrorVisible} onDismiss={() => setIsErrorVisible(false)} />
    </>
  );
};
