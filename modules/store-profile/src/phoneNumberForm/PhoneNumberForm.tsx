/*
 * Asks for a phone number as a calling code plus the remaining text, and submits the two joined.
 * The chosen country is state beside the text: it comes from the stored number or the locale, and
 * changes through the sheet or a pasted number with a listed code. Validation reads both, so the
 * same text can be valid for one country and not for another. The sheet is rendered by the full
 * screen provider and reports back through callbacks.
 */
import { isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/max';
import {
  type FormInputError,
  useAutoFocus,
  useFormInput,
  useLocalization,
  ValidationStatus,
  validators,
} from 'lumtor-store-core';
import {
  announceError,
  FilledButton,
  type FullScreenComponentProviderImpl,
  ScreenContentContainer,
  TextInput,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { useRef, useState } from 'react';
import { Keyboard, type TextInput as NativeTextInput, StyleSheet } from 'react-native';
import phoneAnimation from '../assets/phoneAnimation.json';
import {
  CountryCallingCodeBottomSheet,
  CountryCallingCodeButton,
  CountryCallingCodeProvider,
  type LocalizedCountryCallingCode,
} from '../countryCallingCodes';
import { findCallingCode } from '../countryCallingCodes/CountryCallingCodeProvider';
import { fieldError } from '../formParts/fieldError';
import { IllustratedHeader } from '../formParts/IllustratedHeader';

export interface PhoneNumberFormProps {
  title: string;
  subtitle: string;
  /** A stored number in international form. It fills the form once, on mount. */
  value?: string;
  /** The errors of the caller's last request, shown while the form has none of its own. */
  errors?: FormInputError[];
  isSubmissionLoading?: boolean;
  /** Shows Save instead of Next. */
  isProfileRoute?: boolean;
  /** Receives the calling code followed by the field's text as it was typed, blanks included. */
  onSubmit: (phoneNumber: string) => void;
  /** Shows the calling code sheet: the root needs `withFullScreenComponents`. */
  fullScreenComponentProvider: Pick<FullScreenComponentProviderImpl, 'hide' | 'show'>;
}

const buttons = {
  next: {
    hint: 'Entry.Generic.NextButton.Title.ACCESSIBILITY.HINT',
    testID: 'Entry.Generic.NextButton',
    title: 'Entry.Generic.NextButton.Title.COPY',
  },
  save: {
    hint: 'Generic.Action.Save.ACCESSIBILITY.HINT',
    testID: 'Entry.Generic.SaveButton',
    title: 'Generic.Action.SaveButton.Value.COPY',
  },
} as const;

/**
 * Parses the joined number, so "6123" with "+31" is checked as "+316123". A text that cannot be
 * parsed gives undefined and counts as invalid. For a country that the library does not support,
 * nothing is checked here and the required check alone remains.
 */
const validateNumber = (text: string, { callingCode, isoCode }: LocalizedCountryCallingCode) =>
  !isSupportedCountry(isoCode) || parsePhoneNumberFromString(callingCode + text, isoCode)?.isValid()
    ? ValidationStatus.Valid
    : ValidationStatus.Invalid;

export const PhoneNumberForm = ({
  errors,
  fullScreenComponentProvider,
  isProfileRoute = false,
  isSubmissionLoading = false,
  onSubmit,
  subtitle,
  title,
  value,
}: PhoneNumberFormProps) => {
  const { l10n } = useLocalization();
  const input = useRef<NativeTextInput>(null);
  useAutoFocus(input);

  // The initializer runs once, so a later change of `value` or of the locale does not replace the
  // user's choice.
  const [country, setCountry] = useState(() =>
    CountryCallingCodeProvider.countryCallingCodeForPhoneNumber(value ?? ''),
  );
  // "+4915112345678" with the German entry leaves "15112345678". If the country came from the
  // locale instead, its code is not in the value and the field starts empty.
  const [field, setText, validate] = useFormInput(
    value?.includes(country.callingCode) ? value.slice(country.callingCode.length) : '',
    [
      {
        validator: validators.required,
        error: fieldError('Generic.InputField.PhoneNumberInputField.HelperEmpty'),
      },
      {
        // Reads the country of the current render, so a number is judged by the country chosen
        // last.
        validator: (text) => validateNumber(text, country),
        error: fieldError('Generic.InputField.PhoneNumberInputField.HelperInvalid'),
      },
    ],
  );

  // Typing one character at a time does not switch the country, not even for a typed "+32". A
  // paste of "+32 470 12 34 56" into the empty field selects Belgium and leaves " 470 12 34 56".
  const handleChangeText = (text: string) => {
    // Several characters at once in an empty field: a paste or autofill of a whole number.
    const pasted = field.value === '' && text.length > 1 ? findCallingCode(text) : undefined;
    if (pasted) setCountry(pasted);
    // The code is a string pattern, so its plus sign is taken literally and the first occurrence
    // is removed. Left in, the code would be submitted twice.
    setText(pasted ? text.replace(pasted.callingCode, '') : text);
  };

  const submit = () => {
    // The returned result is used below, as `field` still holds the values of the current render.
    const result = validate();
    const [error] = result.errors;
    if (error) {
      input.current?.focus();
      announceError(error.message);
    } else {
      // Nothing is normalized: "0612345678" with "+31" is submitted as "+310612345678".
      onSubmit(country.callingCode + result.value);
    }
  };

  const showCallingCodes = () => {
    Keyboard.dismiss();
    // Built when the sheet opens, so the names are in the current language, and outside the render
    // callback, so the sheet gets the same array each time it renders.
    const countryCallingCodes = CountryCallingCodeProvider.all();
    fullScreenComponentProvider.show(() => (
      <CountryCallingCodeBottomSheet
        countryCallingCodes={countryCallingCodes}
        onDismiss={() => fullScreenComponentProvider.hide()}
        onSelectCountryCallingCode={(entry) => {
          // The sheet has a search field of its own, which may have opened the keyboard again.
          Keyboard.dismiss();
          // The number text is left alone and is not validated again until the next submit.
          setCountry(entry);
          fullScreenComponentProvider.hide();
        }}
        selectedCountryCallingCode={country}
      />
    ));
  };

  const button = isProfileRoute ? buttons.save : buttons.next;

  // The form's own first error takes the place of the caller's errors, which return once the form
  // has none.
  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          accessibilityHint={l10n(button.hint)}
          isLoading={isSubmissionLoading}
          onPress={submit}
          testID={button.testID}
          title={l10n(button.title)}
        />
      }
      isFooterContentSticky
      mainContent={
        <>
          <IllustratedHeader
            illustration={<VectorAnimation source={phoneAnimation} style={styles.animation} />}
            subtitle={subtitle}
            testID="Entry.RegistrationPhoneNumber.Header"
            title={title}
          />
          <TextInput
            autoComplete="tel"
            blurOnSubmit={false}
            errors={field.errors.length > 0 ? field.errors.slice(0, 1) : errors}
            keyboardType="phone-pad"
            label={l10n('Entry.Phonenumber.Textfield.Title.COPY')}
            leftComponent={
              <CountryCallingCodeButton countryCallingCode={country} onPress={showCallingCodes} />
            }
            onChangeText={handleChangeText}
            onSubmitEditing={submit}
            ref={input}
            testID="Entry.Phonenumber.Textfield"
            textContentType="telephoneNumber"
            value={field.value}
          />
        </>
      }
    />
  );
};

const styles = StyleSheet.create({ animation: { height: 134, marginTop: 16, width: '100%' } });
