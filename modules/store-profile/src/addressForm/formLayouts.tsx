import { type FormInputError, useLocalization } from 'lumtor-store-core';
import { TextInput, type TextInputProps } from 'lumtor-store-design-system';
import { type ReactNode, useState } from 'react';
import { Platform } from 'react-native';
import { fieldError } from '../formParts/fieldError';
import { wideLabelStyle } from '../formParts/wideLabelStyle';
import { AddressError, FieldRow, FormFrame, useCompactRow } from './formFrame';
import {
  type AddressField,
  type AddressFormInputs,
  type AddressFormRules,
  useAddressForm,
} from './useAddressForm';

interface FormLayoutProps extends AddressFormInputs {
  header: ReactNode;
  isLoading: boolean;
}

const INVALID_ADDRESS = 'Entry.AddressCheck.ValidationLabel.Invalid';

// `textContentType` drives autofill on iOS, `autoComplete` on Android and the web. On Android, React
// Native takes "address-line1" for the region, and "address-line2" for the town.
const settings = {
  addition: { autoCapitalize: 'none', textContentType: 'sublocality' },
  city: {
    autoComplete: Platform.select({ android: 'postal-address-locality' as const }),
    textContentType: 'addressCity',
  },
  houseNumber: {
    autoComplete: 'off',
    keyboardType: 'number-pad',
    textContentType: 'streetAddressLine2',
  },
  postcode: {
    autoCapitalize: 'characters',
    autoComplete: 'postal-code',
    keyboardType: 'numbers-and-punctuation',
    textContentType: 'postalCode',
  },
  street: {
    autoComplete: Platform.select({
      android: 'street-address' as const,
      default: 'address-line1' as const,
    }),
    textContentType: 'streetAddressLine1',
  },
} satisfies Record<string, TextInputProps>;

const returnKeyFocuses = (field: AddressField): TextInputProps => ({
  onSubmitEditing: field.focus,
  returnKeyType: 'next',
});

/**
 * Names the button that iPhones show above a number pad, which has no return key. The default is in
 * English. Not for inputs with other keyboards: React Native 0.86 reuses native inputs, and one that
 * had a label before shows an empty button above its next number pad.
 */
const useNumberPadButton = (): TextInputProps => ({
  inputAccessoryViewButtonLabel: useLocalization().l10n(
    'Entry.AddressSpecification.NextButton.COPY',
  ),
});

/** For a field that only turns red, because its message is shown under the row or the form. */
const outlineOnly = (field: AddressField, rejection?: FormInputError | false): TextInputProps => ({
  ...field.inputProps,
  ...(rejection && !field.hasErrors && { errors: [rejection] }),
  showErrorMessage: false,
});

const rulesNL: AddressFormRules = {
  onRejected: {
    announcement: `${INVALID_ADDRESS}.ACCESSIBILITY.HINT`,
    clear: ['houseNumber', 'postcode'],
  },
  required: ['postcode', 'houseNumber'],
  upperCasePostcode: true,
};

const completeDutchPostcode = /^\d{4}\s?\w{2}$/;

export const FormLayoutNL = ({ header, isLoading, ...inputs }: FormLayoutProps) => {
  const { addition, houseNumber, postcode, validateForm } = useAddressForm(rulesNL, inputs);
  const numberPadButton = useNumberPadButton();
  const rejection = inputs.isAddressInvalid && fieldError(INVALID_ADDRESS);
  const hasErrors = inputs.isAddressInvalid || postcode.hasErrors || houseNumber.hasErrors;
  const row = useCompactRow();

  const [expectsLetters, setExpectsLetters] = useState(false);
  const onChangePostCodeValue = (text: string) => {
    setExpectsLetters(text.length >= 4);
    postcode.setValue(text.toUpperCase());
    if (completeDutchPostcode.test(text)) houseNumber.focus();
  };

  return (
    <FormFrame header={header} isLoading={isLoading} onSubmit={validateForm}>
      <FieldRow error={hasErrors && `${INVALID_ADDRESS}.COPY`} gap={row.gap} weights={[34, 28, 28]}>
        <TextInput
          {...row.inputProps}
          {...settings.postcode}
          {...outlineOnly(postcode, rejection)}
          {...returnKeyFocuses(houseNumber)}
          {...numberPadButton}
          keyboardType={expectsLetters ? 'default' : 'number-pad'}
          onChangeText={onChangePostCodeValue}
        />
        <TextInput
          {...row.inputProps}
          {...settings.houseNumber}
          {...outlineOnly(houseNumber, rejection)}
          textContentType="streetAddressLine1"
        />
        <TextInput
          {...row.inputProps}
          {...settings.addition}
          {...outlineOnly(addition)}
          autoCorrect={false}
          onSubmitEditing={validateForm}
        />
      </FieldRow>
    </FormFrame>
  );
};

const rulesDE: AddressFormRules = {
  onRejected: {
    announcement: `${INVALID_ADDRESS}.COPY`,
    clear: ['street', 'houseNumber', 'postcode', 'city'],
  },
  required: ['street', 'houseNumber', 'postcode', 'city'],
};

export const FormLayoutDE = ({ header, isLoading, ...inputs }: FormLayoutProps) => {
  const { addition, city, houseNumber, postcode, street, validateForm } = useAddressForm(
    rulesDE,
    inputs,
  );
  const rejection = inputs.isAddressInvalid && fieldError(INVALID_ADDRESS);
  const hasErrors = inputs.isAddressInvalid || postcode.hasErrors || houseNumber.hasErrors;
  const row = useCompactRow();

  return (
    <FormFrame header={header} isLoading={isLoading} onSubmit={validateForm}>
      <TextInput {...settings.street} {...street.inputProps} {...returnKeyFocuses(houseNumber)} />
      <FieldRow error={hasErrors && `${INVALID_ADDRESS}.COPY`} gap={row.gap} weights={[28, 28, 34]}>
        <TextInput
          {...row.inputProps}
          {...settings.houseNumber}
          {...outlineOnly(houseNumber, rejection)}
        />
        <TextInput
          {...row.inputProps}
          {...settings.addition}
          {...outlineOnly(addition)}
          {...returnKeyFocuses(postcode)}
        />
        <TextInput
          {...row.inputProps}
          {...settings.postcode}
          {...outlineOnly(postcode, rejection)}
        />
      </FieldRow>
      <TextInput {...settings.city} {...city.inputProps} onSubmitEditing={validateForm} />
    </FormFrame>
  );
};

const rulesFR: AddressFormRules = {
  onRejected: {
    announcement: `${INVALID_ADDRESS}.COPY`,
    clear: ['postcode', 'addition', 'street', 'city'],
  },
  required: ['houseNumber', 'street', 'postcode', 'city'],
};

const generalError: FormInputError = { message: '', testID: 'Generic.InputField.GeneralError' };

export const FormLayoutFR = ({ header, isLoading, ...inputs }: FormLayoutProps) => {
  const { addition, city, houseNumber, postcode, street, validateForm } = useAddressForm(
    rulesFR,
    inputs,
  );
  const numberPadButton = useNumberPadButton();
  const rejection = inputs.isAddressInvalid && generalError;

  return (
    <FormFrame header={header} isLoading={isLoading} onSubmit={validateForm}>
      <FieldRow
        error={
          (houseNumber.hasErrors || street.hasErrors) &&
          'Generic.InputField.HouseNumberInputField.HelperEmpty.COPY'
        }
        gap="4%"
        weights={[14, 34]}
      >
        <TextInput
          {...settings.houseNumber}
          {...outlineOnly(houseNumber, rejection)}
          {...returnKeyFocuses(street)}
          {...numberPadButton}
        />
        <TextInput
          {...settings.street}
          {...outlineOnly(street, rejection)}
          {...returnKeyFocuses(addition)}
        />
      </FieldRow>
      <FieldRow
        error={postcode.hasErrors && 'Generic.InputField.PostcodeInputField.HelperEmpty.COPY'}
        gap={16}
        weights={[1, 1]}
      >
        <TextInput
          contentStyle={wideLabelStyle}
          {...settings.addition}
          {...outlineOnly(addition, rejection)}
          {...returnKeyFocuses(postcode)}
        />
        <TextInput
          contentStyle={wideLabelStyle}
          {...settings.postcode}
          {...outlineOnly(postcode, rejection)}
          {...returnKeyFocuses(city)}
        />
      </FieldRow>
      <TextInput
        {...settings.city}
        {...outlineOnly(city, rejection)}
        onSubmitEditing={validateForm}
        showErrorMessage={city.hasErrors}
      />
      {inputs.isAddressInvalid && (
        <AddressError
          textKey={
            addition.value
              ? `${INVALID_ADDRESS}.COPY`
              : 'Entry.AddressCheck.ValidationLabel.NoComplement.COPY'
          }
        />
      )}
    </FormFrame>
  );
};
