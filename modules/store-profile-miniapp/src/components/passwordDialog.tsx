// What the two dialogs that ask for the password have in common.
import { useFormInput, validators } from 'lumtor-store-core';
import {
  FullScreenLoadingOverlay,
  Modal,
  useScrollToFocusedInput,
} from 'lumtor-store-design-system';
import { fieldError } from 'lumtor-store-profile';
import type { PropsWithChildren } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';

interface PasswordFieldOptions {
  /** Called before every change, to clear the server's error. */
  onResetForm: () => void;
  onConfirm: (password: string) => void;
}

export const usePasswordField = ({ onConfirm, onResetForm }: PasswordFieldOptions) => {
  const [field, setValue, validate] = useFormInput('', [
    {
      validator: validators.password,
      error: fieldError('Entry.Password.ValidationLabel.TooShort'),
    },
  ]);

  const setPassword = (text: string) => {
    onResetForm();
    setValue(text);
  };

  const confirm = () => {
    const { errors, value } = validate();
    if (errors.length > 0) Keyboard.dismiss();
    else onConfirm(value);
  };

  const inputProps = {
    autoCapitalize: 'none',
    autoComplete: 'current-password',
    autoCorrect: false,
    autoFocus: true,
    blurOnSubmit: false,
    onChangeText: setPassword,
    textContentType: 'password',
    value: field.value,
  } as const;

  return { confirm, errors: field.errors, inputProps, setPassword };
};

/** Scrolls, because the keyboard leaves a small phone little room. */
export const PasswordDialogBody = ({ children }: PropsWithChildren) => (
  <ScrollView
    {...useScrollToFocusedInput()}
    bounces={false}
    contentContainerStyle={styles.content}
    keyboardShouldPersistTaps="handled"
    style={styles.body}
  >
    {children}
  </ScrollView>
);

/** In a modal of its own, so that it covers the dialog and swallows the back button. */
export const BlockingLoadingOverlay = ({ isVisible }: { isVisible: boolean }) => (
  <Modal isVisible={isVisible} onRequestClose={() => {}}>
    <FullScreenLoadingOverlay />
  </Modal>
);

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  content: { gap: 12 },
});
