/*
 * Shows the form for paying by direct debit, with an IBAN field and a checkbox for the agreement,
 * and submits them as a new payment option. Typed text passes through the IBAN filter before it is
 * stored, and both Save and the completion of an IBAN end in the same check, which either submits
 * or announces what is wrong. The request itself lives in the store: its state comes in as a prop
 * and is turned into the loading state, the error dialog or the success callback.
 */
import { hapticUtils, useHeaderTitle, useOnChange } from 'lumtor-store-app-kit';
import {
  type FormInputState,
  type TextKey,
  useFormInput,
  useLocalization,
  ValidationStatus,
  validators,
} from 'lumtor-store-core';
import { announceError, Checkbox, TextInput, VerticalSpacer } from 'lumtor-store-design-system';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { GenericErrorDialog, SaveButton, ScreenHeader } from '../../components';
import { PaymentsTestIDs } from '../../PaymentsTestIDs';
import { type NewPaymentOption, PaymentMethod } from '../../paymentProfile/PaymentProfile';
import {
  FormContainer,
  FormFooter,
  type FormScreenProps,
  useRemoteSubmit,
  useReset,
  withHaptics,
} from '../forms';
import type { OptionCreationState } from '../optionCreation';
import {
  filterIbanInput,
  generatePlaceholderIban,
  getIbanMaxLengthFromInput,
  MAX_IBAN_LENGTH,
  shouldIbanGetValidated,
  validateIban,
} from './iban';

const { Invalid, Valid } = ValidationStatus;

interface DirectDebitFormScreenProps extends FormScreenProps, OptionCreationState {
  isKeyboardAwareContentContainer?: boolean;
  isPaymentSecureMessageEnabled: boolean;
  onSubmit: (option: NewPaymentOption) => void;
}

export const DirectDebitFormScreen = (props: DirectDebitFormScreenProps) => {
  const { onNavigationSetOptionsRequest } = props;
  const { l10n } = useLocalization();
  const [isErrorVisible, setIsErrorVisible] = useState(false);
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n('Checkout.DirectDebitByDefault.NextOrderHeader.Title.COPY'),
  });

  // The test id is the text key without its ending, so a key ending in EmptyIbanMessage.COPY gives
  // an id ending in EmptyIbanMessage.
  const toError = (key: TextKey) => ({ message: l10n(key), testID: key.replace(/\.COPY$/, '') });
  // The order of the rules sets the order of the errors. An empty field breaks both, and the
  // message about emptiness has to come first because the first one is shown and announced.
  const [iban, setIban, checkIban] = useFormInput<string>('', [
    {
      validator: validators.required,
      error: toError('Checkout.ExtendedCheckout.PaymentMethodDirectDebit.EmptyIbanMessage.COPY'),
    },
    {
      validator: validateIban,
      error: toError('Checkout.PaymentMethod.IbanInvalidToast.Title.COPY'),
    },
  ]);
  const agreementLabel = l10n(
    'Checkout.PaymentMethod.PaymentInfoConfirmDirectDebitCell.Title.COPY',
  );
  // The rule has no error text. When the box is left unticked, its own label is announced instead.
  const [agreement, setAgreement, checkAgreement] = useFormInput<boolean>(false, [
    { validator: validators.required },
  ]);

  useReset(props.onReset);
  const [isPending, save] = useRemoteSubmit(
    props.paymentOptionCreation,
    props.onSubmit,
    withHaptics({ onError: () => setIsErrorVisible(true), onSuccess: props.onSuccess }),
  );
  // A valid IBAN needs no more typing, and closing the keyboard uncovers the checkbox and Save.
  useOnChange(iban.status, (status) => {
    if (status === Valid) Keyboard.dismiss();
  });
  // Joining both statuses into one value makes a press of Save that turns both invalid a single
  // change, with one vibration instead of two.
  useOnChange(`${iban.status} ${agreement.status}`, () => {
    if (iban.status === Invalid || agreement.status === Invalid)
      hapticUtils.trigger('notificationError');
  });

  // Both states are passed in because the iban and agreement of this render are still the old ones
  // right after a check; the results of checkIban and checkAgreement are the current ones.
  const submitIfValid = (account: FormInputState<string>, mandate: FormInputState<boolean>) => {
    if (account.status !== Valid || mandate.status !== Valid) {
      // The IBAN's error goes before the agreement. If the IBAN is valid and the agreement has not
      // been checked yet, there is no message to announce.
      announceError(
        account.errors[0]?.message ?? (mandate.status === Invalid ? agreementLabel : undefined),
      );
      return;
    }
    save({
      paymentMethod: PaymentMethod.DirectDebit,
      iban: account.value,
      directDebitAgreed: mandate.value,
    });
  };

  // A refused change and one that leaves the value the same both stop here, so they neither clear
  // an error nor submit again. For a Dutch IBAN, the 17th character is just stored, while the 18th
  // completes it and triggers the check.
  const changeIban = (typed: string) => {
    const value = filterIbanInput(typed, iban.value);
    if (value === undefined || value === iban.value) return;
    // Must come before checkIban, which takes no argument and has to judge the new value.
    setIban(value);
    // The agreement is only valid after a press of Save, which then need not be repeated.
    if (shouldIbanGetValidated(value)) submitIfValid(checkIban(), agreement);
  };

  // The smaller font starts above 22 characters: NL (18) and DE (22) keep the normal size, FR (27)
  // does not. A single letter also has the limit of 34, hence the test for more than one
  // character. The field's maxLength stays at 34 for all countries, because a limit of 18 would
  // cut a German IBAN pasted over a Dutch one before changeIban could see it.
  return (
    <>
      <FormContainer
        footerContent={
          <FormFooter
            hasSecureMessage={props.isPaymentSecureMessageEnabled}
            paymentMethod={PaymentMethod.DirectDebit}
          >
            <SaveButton
              isLoading={isPending}
              onPress={() => submitIfValid(checkIban(), checkAgreement())}
            />
          </FormFooter>
        }
        isKeyboardAware={props.isKeyboardAwareContentContainer}
        mainContent={
          <>
            <ScreenHeader marginBottom={12} spacing={12} title={title} />
            <TextInput
              autoCapitalize="characters"
              autoCorrect={false}
              autoFocus
              contentStyle={
                iban.value.length > 1 &&
                getIbanMaxLengthFromInput(iban.value) > 22 &&
                styles.longIban
              }
              // An empty IBAN is also invalid.
              errors={iban.errors.slice(0, 1)}
              hasInaccessiblePlaceholder
              hasValidityIcon
              label={l10n('Checkout.PaymentMethod.PaymentInfoDirectDebitSection.Title.COPY')}
              maxLength={MAX_IBAN_LENGTH}
              onChangeText={changeIban}
              placeholder={generatePlaceholderIban()}
              status={iban.status}
              testID={PaymentsTestIDs.DirectDebitFormScreen.IBAN}
              value={iban.value}
            />
            <VerticalSpacer size={24} />
            <Checkbox
              isChecked={agreement.value}
              label={agreementLabel}
              onPress={() => setAgreement(!agreement.value)}
              status={agreement.status}
              testID={PaymentsTestIDs.DirectDebitFormScreen.ConfirmationCheck}
            />
          </>
        }
        scrollOffset={scrollOffset}
      />
      <GenericErrorDialog isVisible={isErrorVisible} onDismiss={() => setIsErrorVisible(false)} />
    </>
  );
};

const styles = StyleSheet.create({
  // A French IBAN has 27 characters, which must fit on the smallest phones.
  longIban: { fontSize: 13 },
});
