/*
 * Lets the customer choose a new password by typing it twice. Both fields are validated on submit,
 * and only then does the password go out, together with the `country` and `token` props. The
 * request's progress comes back through `state`, and success closes the keyboard before
 * `onPasswordUpdated` is called. The keyboard's next key moves from the first field to the second,
 * where the done key submits.
 */
import { type AsyncState, isLoading, useSubmit } from 'lumtor-store-app-kit';
import {
  useAutoFocus,
  useFormInput,
  useLocalization,
  ValidationStatus,
  validators,
} from 'lumtor-store-core';
import {
  FilledButton,
  ScreenContentContainer,
  TextInput,
  useOnUnmount,
} from 'lumtor-store-design-system';
import { fieldError } from 'lumtor-store-profile';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  announceFirstError,
  areValid,
  firstError,
  passwordFieldProps,
  useFieldRef,
} from '../components/fields';
import { Subtitle, Title } from '../components/texts';
import type { PasswordUpdate } from './passwordSlices';

/**
 * `country` and `token` are neither shown nor checked here. They are passed on unchanged in the
 * `PasswordUpdate`.
 */
interface Props {
  country: string;
  token: string;
  state: AsyncState;
  onComponentWillUnmount: () => void;
  onPasswordUpdated: () => void;
  updateForgottenPassword: (update: PasswordUpdate) => void;
}

export const UpdatePasswordScreen = ({
  country,
  onComponentWillUnmount,
  onPasswordUpdated,
  token,
  updateForgottenPassword,
  ...props
}: Props) => {
  const { l10n } = useLocalization();
  const passwordInput = useFieldRef();
  const repeatInput = useFieldRef();
  // Shared by both fields, so the repeated password must meet the same rule as the first.
  const lengthRule = {
    validator: validators.password,
    error: fieldError('Entry.UpdatePassword.ValidationLabel.TooShort'),
  };
  const [password, setPassword, validatePassword] = useFormInput<string>('', [lengthRule]);
  // The rules are rebuilt on each render, so the second one compares with the `password.value` of
  // that render. With 'secret-one' in the first field, 'secret-two' is `Invalid`. A repeat can be
  // too short and different at once, which is why its field shows only the `firstError`.
  const [repeat, setRepeat, validateRepeat] = useFormInput<string>('', [
    lengthRule,
    {
      validator: (text) =>
        text === password.value ? ValidationStatus.Valid : ValidationStatus.Invalid,
      error: fieldError('Entry.UpdatePassword.RepeatPasswordTextfield.ErrorDoesNotMatch'),
    },
  ]);

  useAutoFocus(passwordInput);
  useOnUnmount(onComponentWillUnmount);
  // `props.state` is the store's view of the request. The button's loading indicator uses the
  // state that `useSubmit` returns instead.
  const [state, update] = useSubmit(props.state, updateForgottenPassword, {
    onSuccess: () => {
      // The field may still have focus after the done key, so the keyboard is closed before the
      // callback can leave the screen.
      Keyboard.dismiss();
      onPasswordUpdated();
    },
  });

  const submit = () => {
    // Both validators run before the check, so that an invalid first field does not keep the
    // second from being validated. This also compares the two values again if the first was edited
    // after the repeat. The array follows the order on screen, which `announceFirstError` relies
    // on to pick the upper field first.
    const fields = [validatePassword(), validateRepeat()];
    if (areValid(...fields)) update({ country, password: password.value, token });
    else announceFirstError(...fields);
  };

  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          isLoading={isLoading(state)}
          onPress={submit}
          testID="Entry.UpdatePassword.NextButton"
          title={l10n('Entry.UpdatePassword.NextButton.Title.COPY')}
        />
      }
      isFooterContentSticky
      mainContent={
        <View style={styles.form}>
          <Title>{l10n('Entry.UpdatePassword.Header.Title.COPY')}</Title>
          <Subtitle style={styles.subtitle}>
            {l10n('Entry.UpdatePassword.Header.Subtitle.COPY')}
          </Subtitle>
          <TextInput
            {...passwordFieldProps}
            autoComplete="new-password"
            errors={password.errors}
            label={l10n('Entry.UpdatePassword.PasswordTextfield.Title.COPY')}
            onChangeText={setPassword}
            onSubmitEditing={() => repeatInput.current?.focus()}
            ref={passwordInput}
            returnKeyType="next"
            testID="Entry.UpdatePassword.PasswordTextfield"
            value={password.value}
          />
          <TextInput
            {...passwordFieldProps}
            autoComplete="new-password"
            errors={firstError(repeat)}
            label={l10n('Entry.UpdatePassword.RepeatPasswordTextfield.Title.COPY')}
            onChangeText={setRepeat}
            onSubmitEditing={submit}
            ref={repeatInput}
            returnKeyType="done"
            testID="Entry.UpdatePassword.RepeatPasswordTextfield"
            value={repeat.value}
          />
        </View>
      }
    />
  );
};

/**
 * The first field sits 24 below the subtitle, from the gap of 16 plus the margin of 8. The two
 * fields are 16 apart.
 */
const styles = StyleSheet.create({
  form: { gap: 16, paddingTop: 8 },
  subtitle: { marginBottom: 8 },
});
