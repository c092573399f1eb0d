import { isLoading, useSubmit } from 'lumtor-store-app-kit';
import { useAutoFocus, useFormInput, useLocalization } from 'lumtor-store-core';
import {
  ScreenContentContainer,
  TextInput,
  useOnUnmount,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import type { FormState } from '../../accountForms/formStates';
import { NextButton } from '../../accountForms/NextButton';
import { serverFieldErrors } from '../../accountForms/serverFieldErrors';
import { resolveAsset } from '../../assets/AppAssets';
import {
  areValid,
  emailFieldProps,
  emailRules,
  firstError,
  focusInvalidField,
  invalidEmailError,
  useFieldRef,
} from '../../components/fields';
import { Title } from '../../components/texts';
import { withSafeArea } from '../../components/withSafeArea';

interface Props {
  state: FormState;
  onComponentWillUnmount: () => void;
  onEmailSaved: () => void;
  validateEmail: (email: string) => void;
}

export const EmailFormScreen = withSafeArea(
  ({ onComponentWillUnmount, onEmailSaved, state, validateEmail }: Props) => {
    const { l10n } = useLocalization();
    const input = useFieldRef();
    const [email, setEmail, validate] = useFormInput<string>('', emailRules());

    useAutoFocus(input);
    useOnUnmount(onComponentWillUnmount);
    const [, save] = useSubmit(state, validateEmail, { onSuccess: () => onEmailSaved() });

    const submit = () => {
      const validated = validate();
      if (areValid(validated)) save(validated.value);
      else focusInvalidField(input, validated);
    };

    return (
      <ScreenContentContainer
        footerContent={<NextButton isLoading={isLoading(state)} onPress={submit} />}
        isFooterContentSticky
        mainContent={
          <>
            <VectorAnimation loop source={resolveAsset('email')} style={styles.animation} />
            <Title style={styles.title}>{l10n('Entry.Email.Header.Title.COPY')}</Title>
            <TextInput
              {...emailFieldProps}
              errors={
                email.errors.length > 0
                  ? firstError(email)
                  : serverFieldErrors(state, 'email', invalidEmailError())
              }
              label={l10n('Entry.Email.Textfield.Title.COPY')}
              onChangeText={setEmail}
              onSubmitEditing={submit}
              ref={input}
              returnKeyType="next"
              testID="Entry.Email.Textfield"
              value={email.value}
            />
          </>
        }
      />
    );
  },
);

const styles = StyleSheet.create({
  animation: { height: 134, marginTop: 16 },
  title: { marginBottom: 38, marginTop: 16 },
});
