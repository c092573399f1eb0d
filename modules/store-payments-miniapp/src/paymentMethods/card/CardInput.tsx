import { type FormInputError, type Translate, useLocalization } from 'lumtor-store-core';
import {
  announceError,
  Color,
  Icon,
  TEXT_INPUT_HEIGHT,
  TEXT_INPUT_PADDING_HORIZONTAL,
  TextInput,
  type TextInputProps,
  Touchable,
} from 'lumtor-store-design-system';
import {
  type CardIcons,
  useVaultFieldState,
  VaultField,
  type VaultFieldState,
  VaultFieldType,
  VaultForm,
  type VaultFormHandle,
} from 'lumtor-store-platform';
import {
  type PropsWithChildren,
  type Ref,
  type RefObject,
  useEffect,
  useRef,
  useState,
} from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { AvailablePaymentMethod } from '../../paymentProfile/PaymentProfile';
import { CVCInfoSheet } from './CVCInfoSheet';
import { type FieldErrors, hasFieldErrors } from './enrollmentErrors';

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

/** `denials` are the server's. */
const getFieldError = (
  l10n: Translate,
  fieldType: VaultFieldType,
  state: VaultFieldState | undefined,
  denials: readonly string[] = [],
): FormInputError | undefined => {
  if (!state || state.validationErrors.length + denials.length === 0) return undefined;
  const kind = state.isEmpty ? 'Empty' : 'Invalid';
  const testID = `${CARD}.${kind}${fields[fieldType].textName}` as const;
  return { message: l10n(`${testID}.COPY`), testID };
};

/**
 * Returns a function that is true when the card data can be sent. Otherwise it announces the first
 * error, which may have been there before.
 */
export const useCardValidation = (
  form: RefObject<VaultFormHandle | null>,
  denials: FieldErrors,
): (() => boolean) => {
  const { l10n } = useLocalization();
  return () => {
    if (!hasFieldErrors(denials) && form.current?.validateFields()) return true;
    const errors = Object.values(VaultFieldType).map((type) =>
      getFieldError(l10n, type, form.current?.getFieldState(type), denials[type]?.validationErrors),
    );
    announceError(errors.find(Boolean)?.message);
    return false;
  };
};

interface VGSFieldPaperInputProps
  extends Pick<TextInputProps, 'label' | 'placeholder' | 'rightIcon'> {
  fieldType: VaultFieldType;
  fieldName: string;
  autofocus?: boolean;
  /** The server's denials of this field. */
  vgsSubmissionValidationErrors?: readonly string[];
  /** Called with an empty list to clear the server's denials. */
  onValidate: (errors: string[]) => void;
}

const brandIconSize = { height: 30, width: 40 };

/** A vault field inside the design system's outlined input. */
const VGSFieldPaperInput = ({
  autofocus,
  fieldName,
  fieldType,
  onValidate,
  vgsSubmissionValidationErrors: denials,
  ...input
}: VGSFieldPaperInputProps) => {
  const { l10n } = useLocalization();
  const state = useVaultFieldState(fieldType);

  // An edit clears the field's denials. So does another card number, since they were about the old.
  const watched = [state, useVaultFieldState(VaultFieldType.CardNumber)];
  const previous = useRef(watched);
  useEffect(() => {
    const isEdited = watched.some((field, index) => {
      const before = previous.current[index];
      // A field that only gains or loses the focus gets a new state too.
      return (
        field !== before &&
        field?.hasFocus &&
        before?.hasFocus &&
        field.validationErrors.length === 0
      );
    });
    previous.current = watched;
    if (isEdited && denials?.length) onValidate([]);
  });

  const error = getFieldError(l10n, fieldType, state, denials);

  return (
    <TextInput
      {...input}
      autoFocus={autofocus}
      errors={error && [error]}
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
            style={[style, styles.text, { color: error ? Color.Red1 : Color.Black }]}
          />
        </View>
      )}
      // Keeps the label raised.
      value="nonEmptyValue"
    />
  );
};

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
        fieldName={fieldName}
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
