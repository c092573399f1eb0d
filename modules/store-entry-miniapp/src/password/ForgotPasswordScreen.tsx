/*
 * Asks for an email address and requests a password reset for it. The input is validated locally
 * first, and only a valid address reaches `requestPassword`. The outcome comes back through the
 * `state` prop: success calls `onPasswordRequested`, and an error is shown at the email field.
 */
import { type AsyncState, isError, isLoading, useSubmit } from 'lumtor-store-app-kit';
import { useAutoFocus, useFormInput, useLocalization } from 'lumtor-store-core';
import {
  FilledButton,
  ScreenContentContainer,
  TextInput,
  useOnUnmount,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import {
  areValid,
  emailFieldProps,
  emailRules,
  firstError,
  focusInvalidField,
  invalidEmailError,
  useFieldRef,
} from '../components/fields';
import { Subtitle, Title } from '../components/texts';

interface Props {
  email?: string;
  state: AsyncState;
  onComponentWillUnmount: () => void;
  onPasswordRequested: () => void;
  requestPassword: (email: string) => void;
}

export const ForgotPasswordScreen = ({
  email: initialEmail = '',
  onComponentWillUnmount,
  onPasswordRequested,
  requestPassword,
  ...props
}: Props) => {
  const { l10n } = useLocalization();
  const input = useFieldRef();
  // Starts with the address passed in, or empty when there is none.
  const [email, setEmail, validate] = useFormInput(initialEmail, emailRules());

  useAutoFocus(input);
  // The container binds this callback to the slice's `reset`, so the request state does not
  // outlive the screen.
  useOnUnmount(onComponentWillUnmount);
  const [state, request] = useSubmit(props.state, requestPassword, {
    onSuccess: () => onPasswordRequested(),
  });

  // Serves both the button and the keyboard's send key. It uses the result that `validate`
  // returns, because `email` in this closure still belongs to the current render and lacks any
  // errors just found.
  const submit = () => {
    const validated = validate();
    if (areValid(validated)) request(validated.value);
    else focusInvalidField(input, validated);
  };

  // A failed request brings no field error of its own, so it is shown as an invalid email. Local
  // errors take precedence: with one present, this is false and `firstError` decides what is
  // shown.
  const isRefused = isError(state) && email.errors.length === 0;
  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          isLoading={isLoading(state)}
          onPress={submit}
          testID="Entry.ForgotPassword.NextButton"
          title={l10n('Entry.ForgotPassword.NextButton.Title.COPY')}
        />
      }
      isFooterContentSticky
      mainContent={
        <View style={styles.form}>
          <Title>{l10n('Entry.ForgotPassword.Header.Title.COPY')}</Title>
          <Subtitle style={styles.subtitle}>
            {l10n('Entry.ForgotPassword.DescriptionLabel.Title.COPY')}
          </Subtitle>
          <TextInput
            {...emailFieldProps}
            errors={isRefused ? [invalidEmailError()] : firstError(email)}
            label={l10n('Entry.ForgotPassword.EmailTextfield.Title.COPY')}
            onChangeText={setEmail}
            onSubmitEditing={submit}
            ref={input}
            returnKeyType="send"
            testID="Entry.ForgotPassword.EmailTextfield"
            value={email.value}
          />
        </View>
      }
    />
  );
};

/**
 * The subtitle's margin of 8 adds to the gap of 16, which puts 24 between it and the text field.
 */
const styles = StyleSheet.create({
  form: { gap: 16, paddingTop: 8 },
  subtitle: { marginBottom: 8 },
});
