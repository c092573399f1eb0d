/*
 * Shows the new address above a password field and asks the user to approve the change with their
 * password. The field's value, local errors and confirm step come from usePasswordField, so the
 * Approve button goes through password.confirm and not straight to onConfirm. Visibility and the
 * hiding callbacks pass untouched to the modal, so the parent decides when the dialog opens and
 * closes.
 */
import { type FormInputError, useLocalization } from 'lumtor-store-core';
import { Body1, ConfirmationDialogModal, Headline1, TextInput } from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import { PasswordDialogBody, usePasswordField } from '../components/passwordDialog';

interface ConfirmPasswordDialogProps {
  isVisible: boolean;
  /** The new address. */
  email: string;
  /** The server's error for the password. */
  error?: FormInputError;
  onConfirm: (password: string) => void;
  onDismiss: () => void;
  onFinishHiding: () => void;
  onResetForm: () => void;
}

export const ConfirmPasswordDialog = ({
  email,
  error,
  onConfirm,
  onResetForm,
  ...modalProps
}: ConfirmPasswordDialogProps) => {
  const { l10n } = useLocalization();
  const password = usePasswordField({ onConfirm, onResetForm });

  // The field's own errors win over the server's. The server's error shows only while the local
  // list is empty, and with neither the field gets that empty list.
  const body = (
    <PasswordDialogBody>
      <Body1>{l10n('Profile.Email.ConfirmNewEmailDialog.Body.COPY')}</Body1>
      {/* Not a disabled input, which would cut off a long address. */}
      <Headline1 style={styles.email} testID="Profile.Email.ConfirmNewEmailDialog.EmailInputField">
        {/* A long address wraps before its domain. */}
        {email.replace('@', '\u200b@')}
      </Headline1>
      <TextInput
        {...password.inputProps}
        errors={password.errors.length === 0 && error ? [error] : password.errors}
        label={l10n('Profile.Email.ConfirmNewEmailDialog.PasswordInputField.COPY')}
        testID="Profile.Email.ConfirmNewEmailDialog.PasswordInputField"
      />
    </PasswordDialogBody>
  );

  // modalProps holds isVisible, onDismiss and onFinishHiding. Cancel uses the same onDismiss as
  // the modal itself, so both ways of closing end in one handler.
  return (
    <ConfirmationDialogModal
      {...modalProps}
      avoidKeyboard
      model={{
        title: l10n('Profile.Email.ConfirmNewEmailDialog.Title.COPY'),
        body,
        buttons: [
          { title: l10n('Generic.Action.Cancel.Value.COPY'), onPress: modalProps.onDismiss },
          { title: l10n('Generic.Action.Approve.Value.COPY'), onPress: password.confirm },
        ],
      }}
    />
  );
};

const styles = StyleSheet.create({ email: { marginBottom: 4 } });
