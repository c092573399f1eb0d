/*
 * Asks for a business name and registration number and passes them on trimmed. Input is first
 * checked locally; only if both fields are valid does `useSubmit` call `saveBusinessDetails`. The
 * outcome comes back through the `state` prop, which drives the button's spinner and the error
 * under the number field.
 */
import { isError, isLoading, useSubmit } from 'lumtor-store-app-kit';
import {
  type BusinessDetails,
  trimBusiness,
  useAutoFocus,
  useFormInput,
  useLocalization,
  validators,
} from 'lumtor-store-core';
import {
  dismissKeyboard,
  ScreenContentContainer,
  TextInput,
  useOnUnmount,
} from 'lumtor-store-design-system';
import { fieldError } from 'lumtor-store-profile';
import { StyleSheet, View } from 'react-native';
import { announceFirstError, areValid, keepFocusOnSubmit, useFieldRef } from '../components/fields';
import { Subtitle, Title } from '../components/texts';
import type { FormState } from './formStates';
import { NextButton } from './NextButton';

interface Props {
  state: FormState;
  /**
   * Runs when the form goes away, whether or not anything was saved.
   */
  onComponentWillUnmount: () => void;
  /**
   * Optional because the next step may be decided elsewhere: the activation passes none and lets
   * its stream of missing fields choose the next screen.
   */
  onFinish?: () => void;
  saveBusinessDetails: (details: BusinessDetails) => void;
}

export const BusinessDetailsForm = ({
  onComponentWillUnmount,
  onFinish,
  saveBusinessDetails,
  state,
}: Props) => {
  const { l10n } = useLocalization();
  const nameInput = useFieldRef();
  const numberInput = useFieldRef();
  const nameError = fieldError('Generic.InputField.BusinessNameInputField.HelperEmpty');
  const numberError = fieldError('Generic.InputField.BusinessNumberInputField.HelperEmpty');
  const [name, setName, validateName] = useFormInput<string>('', [
    { validator: validators.required, error: nameError },
  ]);
  const [number, setNumber, validateNumber] = useFormInput<string>('', [
    { validator: validators.required, error: numberError },
  ]);

  useAutoFocus(nameInput);
  useOnUnmount(onComponentWillUnmount);
  // The first element is skipped since the rendering below relies on the `state` prop.
  const [, save] = useSubmit(state, saveBusinessDetails, { onSuccess: () => onFinish?.() });

  const submit = () => {
    // Both validators run before the check, so two empty fields show their errors at once. Joining
    // the calls with `&&` would stop at the name. The order matches the screen, which decides what
    // counts as the first error.
    const fields = [validateName(), validateNumber()];
    if (areValid(...fields)) {
      // Trimming happens on the way out, so the inputs keep the text as it was typed.
      save(trimBusiness({ businessName: name.value, businessRegistrationNumber: number.value }));
    } else {
      dismissKeyboard();
      announceFirstError(...fields);
    }
  };

  // The keyboard leads through the form: "next" on the name focuses the number, and "done" there
  // submits just like the button. An error `state` puts `numberError` under the number field in
  // place of the local errors, while the name field shows only its own.
  return (
    <ScreenContentContainer
      footerContent={
        <NextButton
          isLoading={isLoading(state)}
          onPress={submit}
          title={l10n('Entry.BusinessRegistration.NextButton.Title.COPY')}
        />
      }
      isFooterContentSticky
      mainContent={
        <View style={styles.form}>
          <Title>{l10n('Entry.BusinessRegistration.Header.Title.COPY')}</Title>
          <Subtitle style={styles.subtitle}>
            {l10n('Entry.BusinessRegistration.Header.Subtitle.COPY')}
          </Subtitle>
          <TextInput
            {...keepFocusOnSubmit}
            autoCapitalize="sentences"
            errors={name.errors}
            label={l10n('Generic.InputField.BusinessNameInputField.Title.COPY')}
            onChangeText={setName}
            onSubmitEditing={() => numberInput.current?.focus()}
            ref={nameInput}
            returnKeyType="next"
            testID="Generic.InputField.BusinessNameInputField"
            textContentType="organizationName"
            value={name.value}
          />
          <TextInput
            {...keepFocusOnSubmit}
            autoCorrect={false}
            errors={isError(state) ? [numberError] : number.errors}
            label={l10n('Generic.InputField.BusinessNumberInputField.Title.COPY')}
            onChangeText={setNumber}
            onSubmitEditing={submit}
            ref={numberInput}
            returnKeyType="done"
            testID="Generic.InputField.BusinessNumberInputField"
            value={number.value}
          />
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  form: { gap: 16, paddingTop: 8 },
  subtitle: { marginBottom: 8 },
});
