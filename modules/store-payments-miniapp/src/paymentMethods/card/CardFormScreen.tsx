/*
 * Lets the customer enter a new card in three vault fields and save it as a payment option. Saving
 * first validates the fields together with the server's earlier denials, then dispatches an action
 * without card data. The outcome returns through the props: denials appear at their fields,
 * invalid details as a message below them, and an unsupported card or a generic failure as a
 * dialog.
 */
import { useIsFocused } from '@react-navigation/native';
import { useHeaderTitle } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  announceError,
  ConfirmationDialogModal,
  ErrorMessage,
  Stack,
  VerticalSpacer,
} from 'lumtor-store-design-system';
import { VaultFieldType, type VaultFormHandle } from 'lumtor-store-platform';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppAssets } from '../../assets';
import { GenericErrorDialog, SaveButton, ScreenHeader, useDismissButton } from '../../components';
import { type AvailablePaymentMethod, PaymentMethod } from '../../paymentProfile/PaymentProfile';
import {
  FormContainer,
  FormFooter,
  type FormScreenProps,
  useRemoteSubmit,
  useReset,
  withHaptics,
} from '../forms';
import { CardInput, CardVaultForm, useCardValidation } from './CardInput';
import type { CardFormState } from './cardForm';
import type { FieldErrors } from './enrollmentErrors';

const CARD = 'Checkout.ExtendedCheckout.PaymentMethodCard';

/**
 * Passed to the vault form, which gets an image for each of two brands and one for a number whose
 * brand is unknown.
 */
const cardIcons = {
  masterCard: AppAssets.mc,
  unknown: AppAssets.cardDefault,
  visa: AppAssets.visa,
};

interface CardFormScreenProps extends CardFormState, FormScreenProps {
  availablePaymentMethod?: AvailablePaymentMethod;
  isKeyboardAwareContentContainer?: boolean;
  isPaymentSecureMessageEnabled: boolean;
  onFieldValidation: (errors: FieldErrors) => void;
  /**
   * Takes no arguments, so what was typed does not pass through this callback.
   */
  onSubmit: () => void;
}

export const CardFormScreen = (props: CardFormScreenProps) => {
  const { availablePaymentMethod, cardDetailsSubmissionState, onNavigationSetOptionsRequest } =
    props;
  const { l10n } = useLocalization();
  const isFocused = useIsFocused();
  const form = useRef<VaultFormHandle>(null);
  // One value for both dialogs, so they can't be visible together; undefined hides both.
  const [dialog, setDialog] = useState<'generic' | 'unsupportedCard'>();
  const hideDialog = () => setDialog(undefined);
  const dismissButton = useDismissButton(hideDialog);
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n('Checkout.PaymentMethod.PaymentMethodSection.CardTitle.COPY'),
  });

  const validate = useCardValidation(form, cardDetailsSubmissionState);
  // Serves as condition and text in one: it is the translated message if the flag is set, and
  // otherwise falsy, which renders nothing and announces nothing.
  const invalidCardDetails =
    props.cardDetailsValidationState.invalidCardDetails && l10n(`${CARD}.InvalidCardDetails.COPY`);

  // Clears the slice's state, so that errors of one visit don't greet the customer at the next.
  useReset(props.onReset);
  const [isPending, save] = useRemoteSubmit(
    props.paymentOptionCreation,
    props.onSubmit,
    withHaptics({
      onSuccess: props.onSuccess,
      // A failure and its classification arrive in one render, so a repeated one changes no flag.
      onError: () => {
        // The order decides when several flags are set: an unsupported card wins over a generic
        // error, and just one dialog opens. Invalid details open no dialog, but their message is
        // announced after each failure, because on a second one the text is already on the screen
        // and nothing visible changes. Denials of single fields match no branch and show at the
        // fields.
        if (props.unsupportedCardState) setDialog('unsupportedCard');
        else if (props.genericErrorState) setDialog('generic');
        else if (invalidCardDetails) announceError(invalidCardDetails);
      },
    }),
  );

  // Below the hooks, because React needs them to run in the same order in each render. The vault
  // form can't be set up without the method, whose data holds the vault's id and host.
  if (!availablePaymentMethod) return null;

  // A plain function and not a component: a component defined in here would be a new type at each
  // render, and React would remount the field and lose what was typed. Only the card number takes
  // the focus on opening.
  const renderField = (fieldType: VaultFieldType) => (
    <CardInput
      autofocus={fieldType === VaultFieldType.CardNumber}
      fieldType={fieldType}
      onValidate={(validationErrors) => {
        // The field type is the key, so each field reports on itself alone. If the number and the
        // CVC were both denied, a new card number makes both fields call this with an empty list,
        // each for its own entry. A screen out of focus stays silent, since it may be mounted
        // after its state was reset.
        if (isFocused) props.onFieldValidation({ [fieldType]: { validationErrors } });
      }}
      vgsSubmissionValidationState={cardDetailsSubmissionState[fieldType]}
    />
  );

  return (
    <CardVaultForm cardIcons={cardIcons} cardMethod={availablePaymentMethod} ref={form}>
      <FormContainer
        footerContent={
          <FormFooter
            hasSecureMessage={props.isPaymentSecureMessageEnabled}
            paymentMethod={PaymentMethod.Card}
          >
            <SaveButton isLoading={isPending} onPress={() => validate() && save()} />
          </FormFooter>
        }
        isKeyboardAware={props.isKeyboardAwareContentContainer}
        mainContent={
          <>
            <ScreenHeader marginBottom={16} title={title} />
            {renderField(VaultFieldType.CardNumber)}
            <VerticalSpacer size={16} />
            <Stack axis="HORIZONTAL" distribution="FILL" spacing={16}>
              {renderField(VaultFieldType.ExpDate)}
              {renderField(VaultFieldType.CVC)}
            </Stack>
            {invalidCardDetails && (
              <ErrorMessage
                message={invalidCardDetails}
                style={styles.error}
                testID={`${CARD}.InvalidCardDetails`}
              />
            )}
          </>
        }
        scrollOffset={scrollOffset}
      />
      <ConfirmationDialogModal
        isVisible={dialog === 'unsupportedCard'}
        model={{
          title: l10n(`${CARD}.UnsupportedCardTitle.COPY`),
          body: l10n(`${CARD}.UnsupportedCardDescription.COPY`),
          buttons: [dismissButton],
        }}
        onDismiss={hideDialog}
      />
      <GenericErrorDialog isVisible={dialog === 'generic'} onDismiss={hideDialog} />
    </CardVaultForm>
  );
};

const styles = StyleSheet.create({
  error: { marginTop: 12, paddingHorizontal: 0 },
});
