import { type FormInputError, useLocalization } from 'lumtor-store-core';
import {
  Color,
  Icon,
  TEXT_INPUT_HEIGHT,
  TEXT_INPUT_PADDING_HORIZONTAL,
  TextInput,
  type TextInputProps,
  Touchable,
  useLatestCallback,
} from 'lumtor-store-design-system';
import {
  type CardIcons,
  useVaultFieldState,
  VaultField,
  VaultFieldType,
  VaultForm,
  type VaultFormHandle,
} from 'lumtor-store-platform';
import { type PropsWithChildren, type Ref, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { AvailablePaymentMethod } from '../../paymentProfile/PaymentProfile';
import { CVCInfoSheet } from './CVCInfoSheet';
import type { FieldErrors } from './enrollmentErrors';

const CARD = 'Checkout.ExtendedCheckout.PaymentMethodCard';

interface CardVaultFormProps extends PropsWithChildren {
  cardIcons: CardIcons;
  cardMethod: AvailablePaymentMethod;
  ref: Ref<VaultFormHandle>;
}

export const CardVaultForm = ({ cardMethod: { data }, ...props }: CardVaultFormProps) => (
  <VaultForm
    {...props}
    environment={data.vaultEnvironment ?? ''}
    hostname={data.vaultHostName ?? ''}
    vaultId={data.vaultId ?? ''}
  />
);

interface VGSFieldPaperInputProps
  extends Pick<TextInputProps, 'label' | 'placeholder' | 'rightIcon'> {
  fieldType: VaultFieldType;
  fieldName: string;
  autofocus?: boolean;
  emptyValidationError: FormInputError;
  invalidValidationError: FormInputError;
  /** The server's denials of this field. */
  vgsSubmissionValidationErrors?: readonly string[];
  /** Called with an empty list to clear the server's denials. */
  onValidate: (errors: string[]) => void;
}

const brandIconSize = { height: 30, width: 40 };

/** A vault field inside the design system's outlined input. */
const VGSFieldPaperInput = ({
  autofocus,
  emptyValidationError,
  fieldName,
  fieldType,
  invalidValidationError,
  onValidate,
  vgsSubmissionValidationErrors: denials,
  ...input
}: VGSFieldPaperInputProps) => {
  const state = useVaultFieldState(fieldType);
  const reportErrors = useLatestCallback(onValidate);

  // The first change is the denial's arrival or the focus, so only the second one clears it.
  const isArmed = useRef(false);
  useEffect(() => {
    if (!state?.hasFocus || !denials?.length || state.validationErrors.length > 0) return;
    if (isArmed.current) reportErrors([]);
    isArmed.current = !isArmed.current;
  }, [denials, reportErrors, state]);

  const hasError = !!state && (state.validationErrors.length > 0 || !!denials?.length);
  const error = state?.isEmpty ? emptyValidationError : invalidValidationError;

  return (
    <TextInput
      {...input}
      autoFocus={autofocus}
      errors={hasError ? [error] : []}
      hasInaccessiblePlaceholder
      render={({ onBlur, onFocus, onLayout, style, ...field }) => (
        // Paper limits the label to the width that `onLayout` reports.
        <View onLayout={onLayout} style={[styles.field, !!input.rightIcon && styles.besideIcon]}>
          <VaultField
            {...field}
            accessibilityLabel={input.label}
            fieldName={fieldName}
            fieldType={fieldType}
            iconSize={fieldType === VaultFieldType.CardNumber ? brandIconSize : undefined}
            // Paper only passes the event on, and the vault gives none.
            onBlur={onBlur as () => void}
            onFocus={onFocus as () => void}
            // Also next to an error: a red sample number looks like one that was typed.
            placeholderTextColor={Color.Grey2}
            style={[style, styles.text, { color: hasError ? Color.Red1 : Color.Black }]}
          />
        </View>
      )}
      // Keeps the label raised.
      value="nonEmptyValue"
    />
  );
};

const fields = {
  [VaultFieldType.CardNumber]: {
    fieldName: 'tokenized_number',
    textName: 'CardNumber',
    placeholder: '0000 0000 0000 0000',
  },
  [VaultFieldType.ExpDate]: {
    fieldName: 'expiration_date',
    textName: 'ExpiryDate',
    placeholder: undefined,
  },
  [VaultFieldType.CVC]: { fieldName: 'tokenized_cvc', textName: 'CVC', placeholder: '123' },
} as const;

const infoHitSlop = { horizontal: 10, vertical: 10 };

interface CardInputProps
  extends Pick<VGSFieldPaperInputProps, 'autofocus' | 'fieldType' | 'onValidate'> {
  vgsSubmissionValidationState?: FieldErrors[VaultFieldType];
}

export const CardInput = ({ vgsSubmissionValidationState, ...props }: CardInputProps) => {
  const { l10n } = useLocalization();
  const [isInfoOpen, setIsInfoOpen] = useState(false);
  const { fieldName, placeholder, textName } = fields[props.fieldType];
  const isCVC = props.fieldType === VaultFieldType.CVC;

  const getError = (kind: 'Empty' | 'Invalid') => ({
    message: l10n(`${CARD}.${kind}${textName}.COPY`),
    testID: `${CARD}.${kind}${textName}`,
  });

  const infoButton = isCVC && (
    <Touchable
      accessibilityHint={l10n(`${CARD}.CVCInfoOpen.ACCESSIBILITY.HINT`)}
      accessibilityLabel={l10n(`${CARD}.CVCInfoOpen.ACCESSIBILITY.LABEL`)}
      hitSlop={infoHitSlop}
      onPress={() => {
        // It would cover the sheet.
        Keyboard.dismiss();
        setIsInfoOpen(true);
      }}
    >
      <Icon iconKey="information" style={styles.info} />
    </Touchable>
  );

  return (
    <View>
      <VGSFieldPaperInput
        emptyValidationError={getError('Empty')}
        fieldName={fieldName}
        invalidValidationError={getError('Invalid')}
        label={l10n(`${CARD}.${textName}InputLabel.COPY`)}
        placeholder={placeholder ?? l10n(`${CARD}.ExpiryDateInputPlaceholder.COPY`)}
        rightIcon={infoButton}
        vgsSubmissionValidationErrors={vgsSubmissionValidationState?.validationErrors}
        {...props}
      />
      {isCVC && <CVCInfoSheet isOpen={isInfoOpen} onClose={() => setIsInfoOpen(false)} />}
    </View>
  );
};

const styles = StyleSheet.create({
  besideIcon: { paddingRight: 40 },
  field: { paddingLeft: TEXT_INPUT_PADDING_HORIZONTAL, paddingRight: 10 },
  info: { height: 18, width: 18 },
  text: {
    fontSize: 16,
    height: TEXT_INPUT_HEIGHT,
    marginRight: 0,
    paddingHorizontal: 0,
    paddingLeft: 0,
    paddingRight: 0,
  },
});
