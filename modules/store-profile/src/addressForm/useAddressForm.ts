import {
  type Address,
  type FormInputRule,
  type TextKey,
  useAutoFocus,
  useFormInput,
  useLocalization,
  validators,
} from 'lumtor-store-core';
import {
  accessibilityAnnouncement,
  announceError,
  type TextInputProps,
  useAccessibilitySettings,
  useLatestCallback,
} from 'lumtor-store-design-system';
import { useEffect, useRef } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { fieldError } from '../formParts/fieldError';

type FieldName = 'postcode' | 'houseNumber' | 'addition' | 'street' | 'city';

/** What differs between the countries, apart from the looks. */
export interface AddressFormRules {
  /** The mandatory fields in reading order. The first one has the focus on mount. */
  required: readonly [FieldName, ...FieldName[]];
  /** With a screen reader, a rejected address clears these fields and announces this text. */
  onRejected: { clear: readonly FieldName[]; announcement: TextKey };
  upperCasePostcode?: boolean;
}

export interface AddressFormInputs {
  initialValue?: Address;
  isAddressInvalid: boolean;
  checkAddress: (address: Address) => void;
}

const useField = (
  name: 'Postcode' | 'Housenumber' | 'Addition' | 'Street' | 'City',
  initialValue: string | number | undefined,
  rules: FormInputRule<string>[] = [],
) => {
  const { l10n } = useLocalization();
  const ref = useRef<TextInput>(null);
  const [{ errors, value }, setValue, validate] = useFormInput(String(initialValue ?? ''), rules);
  const inputProps = {
    blurOnSubmit: false,
    errors: errors.slice(0, 1),
    label: l10n(`Entry.AddressCheck.Form.${name}.COPY`),
    onChangeText: setValue,
    ref,
    testID: `Entry.AddressCheck.Form.${name}`,
    value,
  } satisfies TextInputProps;
  const focus = () => ref.current?.focus();
  return { focus, hasErrors: errors.length > 0, inputProps, ref, setValue, validate, value };
};

export type AddressField = ReturnType<typeof useField>;

const requiredRule = (name: 'Postcode' | 'HouseNumber' | 'Street' | 'City') => ({
  validator: validators.required,
  error: fieldError(`Generic.InputField.${name}InputField.HelperEmpty`),
});

export const useAddressForm = (
  { onRejected, required, upperCasePostcode }: AddressFormRules,
  { checkAddress, initialValue, isAddressInvalid }: AddressFormInputs,
) => {
  const { l10n } = useLocalization();
  const { isScreenReaderEnabled } = useAccessibilitySettings();

  const fields: Record<FieldName, AddressField> = {
    postcode: useField('Postcode', initialValue?.postcode, [requiredRule('Postcode')]),
    houseNumber: useField('Housenumber', initialValue?.houseNumber, [
      requiredRule('HouseNumber'),
      {
        validator: validators.houseNumber,
        error: fieldError('Generic.InputField.HouseNumberInputField.HelperInvalid'),
      },
    ]),
    addition: useField('Addition', initialValue?.houseNumberExt),
    street: useField('Street', initialValue?.street, [requiredRule('Street')]),
    city: useField('City', initialValue?.city, [requiredRule('City')]),
  };
  const firstField = fields[required[0]];
  useAutoFocus(firstField.ref);

  const startOver = useLatestCallback(() => {
    for (const name of onRejected.clear) fields[name].setValue('');
    firstField.focus();
    accessibilityAnnouncement(l10n(onRejected.announcement), false);
  });
  useEffect(() => {
    if (isAddressInvalid && isScreenReaderEnabled) startOver();
    else Keyboard.dismiss();
  }, [isAddressInvalid, isScreenReaderEnabled, startOver]);

  const validateForm = () => {
    const results = required.map((name) => ({ name, ...fields[name].validate() }));
    for (const { errors, name } of results) {
      if (!errors[0]) continue;
      if (!isScreenReaderEnabled) Keyboard.dismiss();
      fields[name].focus();
      announceError(errors[0].message);
      return;
    }

    const address: Address = Object.fromEntries(results.map(({ name, value }) => [name, value]));
    const addition = fields.addition.validate().value;
    if (addition) address.houseNumberExt = addition;
    if (upperCasePostcode) address.postcode = address.postcode?.toUpperCase();
    checkAddress(address);
  };

  return { ...fields, validateForm };
};
