/*
 * Lets the user edit their email address and submits the change together with their password.
 * Saving validates the field and, if the address differs, opens the password dialog; the request
 * goes out only when that dialog is approved. Its state comes back through the props: a refused
 * password keeps the dialog open, while other outcomes close it. A refused address then shows as
 * an error under the email field, and success is reported after the dialog has finished hiding.
 */
import {
  isError,
  isLoading,
  isSuccess,
  useOnChange,
  useSubmit,
  useWhen,
} from 'lumtor-store-app-kit';
import { useAutoFocus, useFormInput, useLocalization, validators } from 'lumtor-store-core';
import {
  FilledButton,
  ScreenContentContainer,
  TextInput,
  useOnUnmount,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { fieldError, IllustratedHeader } from 'lumtor-store-profile';
import { useRef, useState } from 'react';
import { type TextInput as NativeTextInput, StyleSheet } from 'react-native';
import { ProfileAnimatedAssets } from '../assets';
import { BlockingLoadingOverlay } from '../components/passwordDialog';
import { MissingUserView } from '../shared/MissingUserView';
import { ConfirmPasswordDialog } from './ConfirmPasswordDialog';
import type { EmailChange, EmailSubmission } from './emailSlice';

interface EmailScreenProps {
  currentEmail: string;
  submitEmailState: EmailSubmission;
  goBack: () => void;
  onSubmit: (change: EmailChange) => void;
  /** Called once the password dialog is gone. */
  onSubmitSuccess: () => void;
  /**
   * Makes the submission idle again, both when the screen unmounts and when the user edits away a
   * server error.
   */
  resetSubmitState: () => void;
}

const EmailScreen = ({
  currentEmail,
  goBack,
  onSubmit,
  onSubmitSuccess,
  resetSubmitState,
  submitEmailState,
}: EmailScreenProps) => {
  const { l10n } = useLocalization();
  const input = useRef<NativeTextInput>(null);
  useAutoFocus(input);
  // The submission state is a prop and outlives this screen, so without this reset an old error or
  // success would still be there on the next visit.
  useOnUnmount(resetSubmitState);

  // Used for the local format check and for a refusal by the server, so the user reads the same
  // text in both cases.
  const invalidError = fieldError('Generic.InputField.EmailInputField.HelperInvalid');
  // currentEmail only seeds the field. When the user record changes later, the field keeps what
  // was typed, and isSaved relies on that difference.
  const [field, setEmail, validate] = useFormInput(currentEmail, [
    {
      validator: validators.required,
      error: fieldError('Generic.InputField.EmailInputField.HelperEmpty'),
    },
    { validator: validators.email, error: invalidError },
  ]);
  const [state, submit] = useSubmit(submitEmailState, onSubmit);
  // Has a value only while the submission has failed. Its field tells which input was refused, and
  // only a password refusal brings a message.
  const serverError = isError(state) ? state.data : undefined;
  const isEmailRefused = serverError?.field === 'email';
  // True for an untouched field, and also once the user record has caught up with the typed
  // address. With A stored and B typed it is false; when an update brings B into the record it
  // turns true, and a refusal then means that the change had already been made.
  const isSaved = field.value === currentEmail;
  // A device can send the change twice, and then the server refuses only the second request.
  useWhen(isEmailRefused && isSaved, goBack);

  const [isDialogVisible, setIsDialogVisible] = useState(false);
  const hideDialog = () => setIsDialogVisible(false);
  // Acts when loading ends. Success, a refused address and a reset all leave serverError without a
  // password field, so each of them hides the dialog.
  useOnChange(isLoading(state), (isSubmitting) => {
    // Only a wrong password can be corrected in the dialog, which covers other errors and toasts.
    if (!isSubmitting && serverError?.field !== 'password') hideDialog();
  });

  // The loading overlay blocks touches, but not the keyboard.
  const clearServerError = () => isError(state) && resetSubmitState();

  // Stops at invalid input, so the dialog never opens for an address that fails the local checks.
  const save = () => {
    const { errors, value } = validate();
    if (errors.length > 0) return;
    // An unchanged address needs neither a password nor a request, so saving it just leaves the
    // screen.
    if (value === currentEmail) goBack();
    else setIsDialogVisible(true);
  };

  // Success takes two steps: the end of loading hides the dialog, and onFinishHiding then calls
  // onSubmitSuccess. Cancelling also ends in onFinishHiding, but the state is not a success then,
  // so nothing is reported.
  return (
    <>
      <ScreenContentContainer
        footerContent={
          <FilledButton
            accessibilityHint={l10n('Generic.Action.Save.ACCESSIBILITY.HINT')}
            onPress={save}
            testID="Entry.Generic.NextButton"
            title={l10n('Generic.Action.SaveButton.Value.COPY')}
          />
        }
        isFooterContentSticky
        mainContent={
          <>
            <IllustratedHeader
              illustration={
                <VectorAnimation
                  loop
                  source={ProfileAnimatedAssets.emailHeader}
                  style={styles.animation}
                />
              }
              subtitle={l10n('Profile.PhoneNumber.Header.Subtitle.COPY')}
              title={l10n('Profile.Email.Header.Title.COPY')}
            />
            <TextInput
              autoCapitalize="none"
              autoComplete="email"
              blurOnSubmit={false}
              errors={
                field.errors.length === 0 && isEmailRefused && !isSaved
                  ? [invalidError]
                  : field.errors
              }
              keyboardType="email-address"
              label={l10n('Entry.Email.Textfield.Title.COPY')}
              onChangeText={(text) => {
                // A refusal belongs to the address that was sent, so it goes as soon as the text
                // changes. If it stayed, typing the current address again would make isSaved true
                // next to the old refusal, and the screen would close while the user is still
                // typing.
                clearServerError();
                setEmail(text);
              }}
              onSubmitEditing={save}
              ref={input}
              testID="Entry.Email.Textfield"
              textContentType="emailAddress"
              value={field.value}
            />
          </>
        }
      />
      <ConfirmPasswordDialog
        email={field.value}
        error={
          serverError?.field === 'password'
            ? {
                message: serverError.message,
                testID: 'Generic.Password.ValidationLabel.ValidationError',
              }
            : undefined
        }
        isVisible={isDialogVisible}
        onConfirm={(password) => submit({ email: currentEmail, newEmail: field.value, password })}
        onDismiss={hideDialog}
        onFinishHiding={() => isSuccess(state) && onSubmitSuccess()}
        onResetForm={clearServerError}
      />
      <BlockingLoadingOverlay isVisible={isLoading(state)} />
    </>
  );
};

/** Waits for the user, because the field is filled only once. */
export const OptionalEmailScreen = ({
  currentEmail,
  ...props
}: Omit<EmailScreenProps, 'currentEmail'> & { currentEmail?: string }) =>
  currentEmail === undefined ? (
    <MissingUserView />
  ) : (
    <EmailScreen {...props} currentEmail={currentEmail} />
  );

const styles = StyleSheet.create({ animation: { height: 134, width: '100%' } });
