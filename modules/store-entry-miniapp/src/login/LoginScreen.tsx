import { type AsyncState, isError, isLoading, useSubmit } from 'lumtor-store-app-kit';
import { useAutoFocus, useFormInput, useLocalization, validators } from 'lumtor-store-core';
import {
  dismissKeyboard,
  ErrorMessage,
  FilledButton,
  ScreenContentContainer,
  TextInput,
  useOnUnmount,
  useRootOrder,
} from 'lumtor-store-design-system';
import { fieldError } from 'lumtor-store-profile';
import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  announceFirstError,
  areValid,
  emailFieldProps,
  emailRules,
  firstError,
  passwordFieldProps,
  useFieldRef,
} from '../components/fields';
import { TextLink, Title } from '../components/texts';
import type { Credentials, LoginResult } from './loginSlices';

interface Props {
  state: AsyncState<LoginResult>;
  loginUser: (credentials: Credentials) => void;
  onComponentWillUnmount: () => void;
  onForgotPasswordButtonPress: (email: string) => void;
  onUserLogin: (is2faRequired: boolean, is2faIntroRequired: boolean) => void;
}

export const LoginScreen = ({
  loginUser,
  onComponentWillUnmount,
  onForgotPasswordButtonPress,
  onUserLogin,
  ...props
}: Props) => {
  const { l10n } = useLocalization();
  const emailInput = useFieldRef();
  const passwordInput = useFieldRef();
  const [email, setEmail, validateEmail] = useFormInput<string>('', emailRules());
  const [password, setPassword, validatePassword] = useFormInput<string>('', [
    {
      validator: validators.required,
      error: fieldError('Entry.Password.ValidationLabel.TooShort'),
    },
  ]);

  useAutoFocus(emailInput);
  useOnUnmount(onComponentWillUnmount);
  // Android can unmount a closed root a second later. Its login must not succeed meanwhile.
  const { position } = useRootOrder();
  useEffect(() => {
    if (position === undefined) onComponentWillUnmount();
  }, [onComponentWillUnmount, position]);
  const [state, login] = useSubmit(props.state, loginUser, {
    onError: dismissKeyboard,
    onSuccess: ({ data }) => {
      Keyboard.dismiss();
      onUserLogin(data.is2faRequired, data.is2faIntroRequired);
    },
    // The host already has the session, even if "forgot password" was opened in the meantime.
    whileUnfocused: true,
  });

  const submit = () => {
    const fields = [validateEmail(), validatePassword()];
    if (areValid(...fields)) {
      login({ email: email.value, password: password.value });
    } else {
      dismissKeyboard();
      announceFirstError(...fields);
    }
  };

  // Wrong credentials concern both fields, so the message is shown once, below them.
  const refusal = isError(state)
    ? fieldError('Entry.Login.ValidationLabel.InvalidData')
    : undefined;
  const errorProps = (field: typeof email) =>
    refusal && field.errors.length === 0
      ? { errors: [refusal], showErrorMessage: false }
      : { errors: firstError(field) };

  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          accessibilityHint={l10n('Entry.Login.LoginButton.Title.ACCESSIBILITY.HINT')}
          isLoading={isLoading(state)}
          onPress={submit}
          testID="Entry.Login.LoginButton"
          title={l10n('Entry.Login.LoginButton.Title.COPY')}
        />
      }
      isFooterContentSticky
      mainContent={
        <View style={styles.form}>
          <Title style={styles.title}>{l10n('Entry.Login.Header.Title.COPY')}</Title>
          <TextInput
            {...emailFieldProps}
            {...errorProps(email)}
            label={l10n('Entry.Login.EmailTextfield.Title.COPY')}
            onChangeText={setEmail}
            onSubmitEditing={() => passwordInput.current?.focus()}
            ref={emailInput}
            returnKeyType="next"
            testID="Entry.Login.EmailTextfield"
            value={email.value}
          />
          <TextInput
            {...passwordFieldProps}
            {...errorProps(password)}
            autoComplete="current-password"
            label={l10n('Entry.Password.Textfield.Title.COPY')}
            onChangeText={setPassword}
            onSubmitEditing={submit}
            ref={passwordInput}
            returnKeyType="done"
            testID="Entry.Login.PasswordTextfield"
            value={password.value}
          />
          {refusal && <ErrorMessage {...refusal} />}
          <TextLink
            onPress={() => onForgotPasswordButtonPress(email.value)}
            testID="Entry.Login.ForgotPasswordLabel"
            title={l10n('Entry.Login.ForgotPasswordLabel.Title.COPY')}
          />
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  form: { gap: 16 },
  title: { marginBottom: 8, marginTop: 8 },
});
