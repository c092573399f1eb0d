/*
 * Collects an email address and a password and sends them through `signIn`, from the button or
 * from the keyboard's submit key. Success only ends the busy state here; whoever renders the form
 * has to notice the new session and replace it.
 */
import {
  isInvalidCredentialsError,
  LumtorError,
  serverErrorOf,
  useLocalization,
} from 'lumtor-store-core';
import { Body2, Color, FilledButton, Header2, TextInput } from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { signIn } from './customer';

export const SignInForm = () => {
  const { l10n } = useLocalization();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [isBusy, setIsBusy] = useState(false);
  const [errorMessage, setErrorMessage] = useState('');

  const submit = () => {
    setIsBusy(true);
    // Removes the message of the last attempt, so that it doesn't stand beside a request that is
    // still running.
    setErrorMessage('');
    signIn(email, password).subscribe({
      complete: () => setIsBusy(false),
      error: (failure) => {
        // A failed observable never completes, so the busy state has to end here as well as in
        // `complete`.
        setIsBusy(false);
        // Only rejected credentials get their own text. Any other failure, including the second
        // factor error from `signIn`, shows the generic message.
        setErrorMessage(
          isInvalidCredentialsError(serverErrorOf(failure))
            ? l10n('Generic.Error.AuthInvalidInputError.Body.COPY')
            : LumtorError.generic.getMessage(),
        );
      },
    });
  };

  return (
    <View style={styles.form}>
      <Header2>{l10n('Frontdoor.Login.LoginButton.Title.COPY')}</Header2>
      <TextInput
        autoCapitalize="none"
        inputMode="email"
        label={l10n('Frontdoor.Login.EmailInputField.Placeholder.COPY')}
        onChangeText={setEmail}
        value={email}
      />
      <TextInput
        label={l10n('Frontdoor.Login.PasswordInputFiled.Placeholder.COPY')}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        textContentType="password"
        value={password}
      />
      {errorMessage ? (
        <Body2 role="alert" style={styles.errorMessage}>
          {errorMessage}
        </Body2>
      ) : null}
      <FilledButton
        isLoading={isBusy}
        onPress={submit}
        title={l10n('Frontdoor.Login.LoginButton.Title.COPY')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  errorMessage: { color: Color.Red1 },
});
