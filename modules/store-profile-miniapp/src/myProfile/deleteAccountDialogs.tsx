/*
 * Holds the two dialogs of account deletion: one asks for the password, the other explains why the
 * server refused. Both are controlled from outside through isVisible and onDismiss; the typed
 * password lives in the password hook until it is confirmed.
 */
import { TextType, useLocalization } from 'lumtor-store-core';
import { ConfirmationDialogModal, RichText, TextInput } from 'lumtor-store-design-system';
import { fieldError } from 'lumtor-store-profile';
import {
  BlockingLoadingOverlay,
  PasswordDialogBody,
  usePasswordField,
} from '../components/passwordDialog';

interface DeleteAccountDialogProps {
  isLoading: boolean;
  /**
   * Comes from the server's answer and is shown next to the errors that the field finds itself.
   */
  isPasswordIncorrect: boolean;
  isVisible: boolean;
  onConfirm: (password: string) => void;
  onDismiss: () => void;
  onResetForm: () => void;
}

export const DeleteAccountDialog = ({
  isLoading,
  isPasswordIncorrect,
  isVisible,
  onConfirm,
  onDismiss,
  onResetForm,
}: DeleteAccountDialogProps) => {
  const { l10n } = useLocalization();
  // The hook owns the text and its checks, and password.confirm is the way to onConfirm.
  const password = usePasswordField({ onConfirm, onResetForm });
  // Shared prefix of translation keys and test IDs: with '.Body' it names the text, with
  // '.Body.COPY' its translation.
  const key = 'Profile.DeleteAccount.DeleteAccountDialog';

  // Empties the field before closing, because the component stays mounted while hidden and would
  // show the old text when opened again.
  const dismiss = () => {
    password.setPassword('');
    onDismiss();
  };

  const body = (
    <PasswordDialogBody>
      <RichText
        markdown={l10n(`${key}.Body.COPY`)}
        testID={`${key}.Body`}
        textType={TextType.Body1}
      />
      <TextInput
        {...password.inputProps}
        errors={
          isPasswordIncorrect
            ? [...password.errors, fieldError(`${key}.Error.WrongPassword`)]
            : password.errors
        }
        label={l10n('Entry.Password.Textfield.Title.COPY')}
        testID="Entry.Password.Textfield"
      />
    </PasswordDialogBody>
  );

  // Cancel comes first and confirm second; the tests press them by that position. The overlay lies
  // outside the modal and follows isLoading alone.
  return (
    <>
      <ConfirmationDialogModal
        avoidKeyboard
        isVisible={isVisible}
        model={{
          title: l10n(`${key}.Title.COPY`),
          body,
          buttons: [
            { title: l10n(`${key}.CancelButton.COPY`), onPress: dismiss },
            { title: l10n(`${key}.ConfirmButton.COPY`), onPress: password.confirm },
          ],
        }}
        onDismiss={dismiss}
      />
      <BlockingLoadingOverlay isVisible={isLoading} />
    </>
  );
};

interface ConflictRequestErrorDialogProps {
  body: string;
  isVisible: boolean;
  onDismiss: () => void;
}

/**
 * Has a single button, which does the same as dismissing the modal.
 */
export const ConflictRequestErrorDialog = ({
  body,
  isVisible,
  onDismiss,
}: ConflictRequestErrorDialogProps) => {
  const { l10n } = useLocalization();
  return (
    <ConfirmationDialogModal
      isVisible={isVisible}
      model={{
        title: l10n('Profile.DeleteAccount.DeleteAccountErrorDialog.Title.COPY'),
        body,
        buttons: [{ title: l10n('Generic.Action.Dismiss.Value.COPY'), onPress: onDismiss }],
      }}
      onDismiss={onDismiss}
    />
  );
};
