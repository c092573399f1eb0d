/*
 * Lets the user edit a first and last name and decides what a save means. Each field keeps its own
 * text and validation through `useNameField`, which also picks out the server error meant for it.
 * `submit` validates both fields and then shows errors, reports success without a request, or
 * hands the names to the caller. The caller makes the request and feeds a refusal back through
 * `error`, which ends up under a field or in a toast.
 */
import { showGenericErrorToast, useOnChange } from 'lumtor-store-app-kit';
import {
  type FormInputError,
  type LumtorNetworkError,
  useFormInput,
  useLocalization,
  validators,
} from 'lumtor-store-core';
import {
  announceError,
  FilledButton,
  Image,
  KeyboardAwareContentContainer,
  ScreenContentContainer,
  TextInput,
  ToastProvider,
  useAccessibilitySettings,
  useOnUnmount,
} from 'lumtor-store-design-system';
import { useRef } from 'react';
import { type TextInput as NativeTextInput, StyleSheet, View } from 'react-native';
import { Assets } from '../assets/AppAssets';
import { fieldError } from '../formParts/fieldError';
import { IllustratedHeader } from '../formParts/IllustratedHeader';

export interface NameFormProps {
  /** The stored names. They fill the fields once, on mount. */
  firstname?: string;
  lastname?: string;
  isSubmitting?: boolean;
  /** The last request's invalid-data error, shown under the field that it names. */
  error?: LumtorNetworkError;
  isKeyboardAwareContentContainer?: boolean;
  /** Receives changed, valid names, untrimmed. */
  onSubmit: (name: { firstname: string; lastname: string }) => void;
  /** Called instead of `onSubmit` when neither name has changed. */
  onSubmitSuccess: () => void;
  onComponentWillUnmount: () => void;
}

/**
 * The keys are compared with `details.field` of a server error, so they must keep the server's
 * spelling. A prefix starts both the message keys and the test ids of the errors.
 */
const fields = {
  first_name: { prefix: 'Generic.InputField.FirstNameInputField', validator: validators.firstName },
  last_name: { prefix: 'Generic.InputField.LastNameInputField', validator: validators.lastName },
} as const;

/**
 * Joins the local validation of one field with the server's verdict on it. A missing stored name
 * becomes an empty text, which the required check refuses on save.
 */
const useNameField = (
  field: keyof typeof fields,
  initialValue = '',
  error?: LumtorNetworkError,
) => {
  const { prefix, validator } = fields[field];
  const ref = useRef<NativeTextInput>(null);
  const [state, onChangeText, validate] = useFormInput(initialValue, [
    { validator: validators.required, error: fieldError(`${prefix}.HelperEmpty`) },
    { validator, error: fieldError(`${prefix}.HelperMaxCharacter`) },
  ]);

  // Needs both a matching field and a message. With either missing there is no server error here,
  // `isRefused` stays false and the form falls back to the toast.
  const message = error?.details?.field === field && error.details.localized_message;
  const serverErrors: FormInputError[] = message
    ? [{ message, testID: `${prefix}.ValidationError` }]
    : [];
  // Local errors hide the server's, which shows again once they are gone if `error` is still set.
  const errors = state.errors.length > 0 ? state.errors : serverErrors;
  return {
    inputProps: { errors, onChangeText, ref, value: state.value },
    isRefused: serverErrors.length > 0,
    ref,
    validate,
  };
};

export const NameForm = ({
  error,
  firstname,
  isKeyboardAwareContentContainer = false,
  isSubmitting = false,
  lastname,
  onComponentWillUnmount,
  onSubmit,
  onSubmitSuccess,
}: NameFormProps) => {
  const { l10n } = useLocalization();
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  const firstField = useNameField('first_name', firstname, error);
  const lastField = useNameField('last_name', lastname, error);

  useOnUnmount(onComponentWillUnmount);
  // Tied to a change of `error`, so that rerenders while typing do not repeat the toast. Clearing
  // the error shows nothing.
  useOnChange(error, () => {
    // Neither field can show this refusal.
    if (error && !firstField.isRefused && !lastField.isRefused) {
      showGenericErrorToast({ toastProvider: ToastProvider.getInstance() });
    }
  });

  const submit = () => {
    // Both fields are validated before anything is decided, so both can show an error after one
    // save.
    const first = firstField.validate();
    const last = lastField.validate();
    const firstError = first.errors[0] ?? last.errors[0];

    if (firstError) {
      // Without a screen reader the errors under the fields are enough, and the focus stays where
      // it is.
      if (!isScreenReaderEnabled) return;
      // Follows the same order as `firstError`, so the focused field is the one whose message is
      // read out.
      (first.errors.length > 0 ? firstField : lastField).ref.current?.focus();
      announceError(firstError.message);
    } else if (first.value === firstname && last.value === lastname) {
      // The comparison is exact and uses the current props, not the values from the mount: "Noor "
      // differs from "Noor" and is submitted.
      onSubmitSuccess();
    } else {
      onSubmit({ firstname: first.value, lastname: last.value });
    }
  };

  // Changing this prop while mounted swaps the component type, so React rebuilds the inputs and
  // focus is lost. The typed text survives, because its state lives in this component.
  const Container = isKeyboardAwareContentContainer
    ? KeyboardAwareContentContainer
    : ScreenContentContainer;

  return (
    <Container
      footerContent={
        <FilledButton
          accessibilityHint={l10n('Generic.Action.SaveButton.Value.COPY')}
          isLoading={isSubmitting}
          onPress={submit}
          testID="Generic.Action.SaveButton"
          title={l10n('Generic.Action.SaveButton.Value.COPY')}
        />
      }
      isFooterContentSticky
      mainContent={
        <>
          <IllustratedHeader
            illustration={<Image imageConfiguration={apple} style={styles.picture} />}
            subtitle={l10n('Profile.Name.Header.Subtitle.COPY')}
            title={l10n('Profile.Name.Header.Title.COPY')}
          />
          <View style={styles.fields}>
            <TextInput
              {...firstField.inputProps}
              autoCapitalize="words"
              autoComplete="given-name"
              blurOnSubmit={false}
              label={l10n('Profile.Name.FirstNamePlaceholder.Title.COPY')}
              onSubmitEditing={() => lastField.ref.current?.focus()}
              returnKeyType="next"
              testID="Profile.Name.FirstName"
              textContentType="name"
            />
            <TextInput
              {...lastField.inputProps}
              autoCapitalize="words"
              autoComplete="family-name"
              label={l10n('Profile.Name.LastNamePlaceholder.Title.COPY')}
              onSubmitEditing={submit}
              returnKeyType="done"
              testID="Profile.Name.LastName"
              textContentType="name"
            />
          </View>
        </>
      }
    />
  );
};

const apple = { resizeMode: 'contain', source: Assets.apple } as const;

const styles = StyleSheet.create({
  fields: { gap: 16 },
  picture: { alignSelf: 'center', height: 134, width: 134 },
});
