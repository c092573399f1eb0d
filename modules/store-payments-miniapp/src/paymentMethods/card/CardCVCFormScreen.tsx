/*
 * Asks for the CVC of a card that is already stored, then confirms the payment with it. The vault
 * field holds what is typed; the store holds only the denials and the progress of the request. A
 * press on the button validates the field and, if that passes, submits the stored option together
 * with the `appInput` needed to pay. Success and failure come back through the store's state,
 * which `useRemoteSubmit` turns into callbacks. Leaving the screen resets that state.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useHeaderTitle } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  FilledButton,
  TEXT_INPUT_HEIGHT,
  TextInput,
} from 'lumtor-store-design-system';
import { VaultFieldType, type VaultFormHandle } from 'lumtor-store-platform';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GenericErrorDialog, Icon, ScreenHeader } from '../../components';
import type { AppInput } from '../../launchProperties';
import {
  type AvailablePaymentMethod,
  PaymentMethod,
  type StoredPaymentOption,
} from '../../paymentProfile/PaymentProfile';
import {
  FormContainer,
  FormFooter,
  type FormScreenProps,
  useRemoteSubmit,
  withHaptics,
} from '../forms';
import { CardInput, CardVaultForm, useCardValidation } from './CardInput';
import type { CardCVCFormState, CVCUpdate } from './cardCVCForm';
import type { FieldErrors } from './enrollmentErrors';

const SCREEN = 'Checkout.ExtendedCheckout.PaymentMethodCard.ConfirmCardCVCScreen';

/**
 * One shared object outside the component, so that each render hands the form the same reference.
 * The card is shown by `StoredCard` here, so the vault form needs no brand icons.
 */
const noIcons = {};

/**
 * Draws the stored card as a disabled input, so that it lines up with the CVC field beside it.
 * Only `mc` and `visa` have an icon of their own; a brand such as `maestro` gets `cardDefault`.
 * The account is cut at its head when space is short, because its last digits identify the card.
 */
const StoredCard = ({ card: { account, brand } }: { card: StoredPaymentOption }) => (
  <TextInput
    disabled
    label={useLocalization().l10n(
      'Checkout.ExtendedCheckout.PaymentMethodCard.CardNumberInputLabel.COPY',
    )}
    render={({ onLayout }) => (
      <View onLayout={onLayout} style={styles.card}>
        <Icon
          iconKey={brand === 'mc' || brand === 'visa' ? brand : 'cardDefault'}
          style={styles.brand}
        />
        <Body1 ellipsizeMode="head" numberOfLines={1} style={styles.account}>
          {account}
        </Body1>
      </View>
    )}
    // Keeps the label raised.
    value="nonEmptyValue"
  />
);

interface CardCVCFormScreenProps extends CardCVCFormState, FormScreenProps {
  appInput: AppInput;
  /**
   * This and `paymentOption` can be undefined, and the screen then renders nothing.
   */
  availablePaymentMethod?: AvailablePaymentMethod;
  paymentOption?: StoredPaymentOption;
  isPaymentSecureMessageEnabled: boolean;
  onFieldValidation: (errors: FieldErrors) => void;
  /**
   * The update names the stored option and the `appInput`. It has no place for the CVC, which
   * therefore stays out of the dispatched action.
   */
  onSubmit: (update: CVCUpdate) => void;
}

export const CardCVCFormScreen = (props: CardCVCFormScreenProps) => {
  const {
    appInput,
    availablePaymentMethod,
    onNavigationSetOptionsRequest,
    onReset,
    paymentOption,
    vgsFormSubmissionState,
  } = props;
  const { l10n } = useLocalization();
  // Tracks the focus of the whole screen in the navigation, not that of the CVC field.
  const isFocused = useIsFocused();
  const form = useRef<VaultFormHandle>(null);
  // Kept apart from the store's `genericErrorState`, so that dismissing the dialog needs no
  // action, and a further failure can open it again while that flag is still true.
  const [isErrorVisible, setIsErrorVisible] = useState(false);
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n(`${SCREEN}.Title.COPY`),
  });

  // Takes the server's denials as well: as long as the store holds one for the CVC, `validate`
  // returns false and nothing is sent, until an edit of the field clears it.
  const validate = useCardValidation(form, vgsFormSubmissionState);

  // On blur, because a closed form stays mounted while it slides out, and must not pay any more.
  useFocusEffect(useCallback(() => () => void onReset(), [onReset]));
  const [isPending, confirm] = useRemoteSubmit(
    props.paymentOptionUpdateState,
    props.onSubmit,
    withHaptics({
      onSuccess: props.onSuccess,
      // Copies the flag instead of setting true: after a denial of the CVC it is false, and the
      // field shows the error without a dialog.
      onError: () => setIsErrorVisible(props.genericErrorState),
    }),
  );

  // Has to stay below the hooks, since React needs the same hooks in each render, whether or not
  // the data is there.
  if (!availablePaymentMethod || !paymentOption) return null;

  const submit = () => {
    // When validation fails it has already announced the first error, so there is nothing left to
    // do here.
    if (validate()) confirm({ appInput, paymentOption });
  };

  return (
    <CardVaultForm cardIcons={noIcons} cardMethod={availablePaymentMethod} ref={form}>
      <FormContainer
        footerContent={
          <FormFooter
            hasSecureMessage={props.isPaymentSecureMessageEnabled}
            paymentMethod={PaymentMethod.Card}
          >
            <FilledButton
              accessibilityHint={l10n(`${SCREEN}.ConfirmAndPayButton.ACCESSIBILITY.HINT`)}
              isLoading={isPending}
              onPress={submit}
              title={l10n(`${SCREEN}.ConfirmAndPayButton.COPY`)}
            />
          </FormFooter>
        }
        isKeyboardAware
        mainContent={
          <>
            <ScreenHeader marginBottom={22} spacing={16} title={title}>
              <Body1>{l10n(`${SCREEN}.Description.COPY`)}</Body1>
            </ScreenHeader>
            <View style={styles.fields}>
              <View style={styles.wide}>
                <StoredCard card={paymentOption} />
              </View>
              <View style={styles.narrow}>
                <CardInput
                  fieldType={VaultFieldType.CVC}
                  onValidate={(validationErrors) => {
                    // A screen that has lost the focus may still be mounted, and must not write
                    // into the state that the blur has just reset. An empty list is what clears
                    // the denials.
                    if (isFocused) props.onFieldValidation({ cvc: { validationErrors } });
                  }}
                  vgsSubmissionValidationState={vgsFormSubmissionState.cvc}
                />
              </View>
            </View>
          </>
        }
        scrollOffset={scrollOffset}
      />
      <GenericErrorDialog isVisible={isErrorVisible} onDismiss={() => setIsErrorVisible(false)} />
    </CardVaultForm>
  );
};

const styles = StyleSheet.create({
  account: { color: Color.Grey3, flex: 1 },
  brand: { height: 22.5, width: 30 },
  card: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 6,
    height: TEXT_INPUT_HEIGHT,
    paddingLeft: 10,
    paddingRight: 2,
  },
  fields: { flexDirection: 'row', gap: 16 },
  narrow: { flex: 3 },
  // The last digits must fit on the smallest phones.
  wide: { flex: 4 },
});
