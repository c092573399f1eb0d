/*
 * Asks for a new password while an animated figure reacts to the typing. Each change updates the
 * field and sets `isTyping`, which selects the animation frames until a timer clears it.
 * Submitting validates locally before `savePassword` runs through `useSubmit`. A refusal of the
 * password arrives in the `state` prop and is shown at the same input.
 */
import { isLoading, useSubmit } from 'lumtor-store-app-kit';
import { useAutoFocus, useFormInput, useLocalization, validators } from 'lumtor-store-core';
import {
  ScreenContentContainer,
  TextInput,
  useOnUnmount,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { fieldError } from 'lumtor-store-profile';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { resolveAsset } from '../assets/AppAssets';
import { areValid, focusInvalidField, passwordFieldProps, useFieldRef } from '../components/fields';
import { Title } from '../components/texts';
import { withSafeArea } from '../components/withSafeArea';
import type { FormState } from './formStates';
import { NextButton } from './NextButton';
import { serverFieldErrors } from './serverFieldErrors';

const TYPING_PAUSE_MS = 2000;

/** Kolvi covers his eyes while the customer types, and looks again when they pause. */
const frames = { looking: [0, 60], coveringEyes: [60, 90] } as const;

interface Props {
  state: FormState;
  onComponentWillUnmount: () => void;
  onFinish?: () => void;
  savePassword: (password: string) => void;
}

export const PasswordFormScreen = withSafeArea(
  ({ onComponentWillUnmount, onFinish, savePassword, state }: Props) => {
    const { l10n } = useLocalization();
    const input = useFieldRef();
    const [password, setPassword, validate] = useFormInput<string>('', [
      {
        validator: validators.password,
        error: fieldError('Entry.Password.ValidationLabel.TooShort'),
      },
    ]);
    // Drives only the animation; validation and saving do not depend on it.
    const [isTyping, setIsTyping] = useState(false);

    useAutoFocus(input);
    useOnUnmount(onComponentWillUnmount);
    const [, save] = useSubmit(state, savePassword, { onSuccess: () => onFinish?.() });

    // biome-ignore lint/correctness/useExhaustiveDependencies: every keystroke restarts the timer
    useEffect(() => {
      // Also ends the cycle: when the timer sets `isTyping` to false, the effect runs once more
      // and stops here.
      if (!isTyping) return;
      const timer = setTimeout(() => setIsTyping(false), TYPING_PAUSE_MS);
      // React runs this before the next effect and on unmount, so only the latest timer survives.
      // With changes at 0 ms and 1500 ms, the timer due at 2000 ms is cancelled and the eyes open
      // at 3500 ms.
      return () => clearTimeout(timer);
    }, [isTyping, password.value]);

    const handleChangeText = (text: string) => {
      setPassword(text);
      // From the second change on, this flag is already true and alters nothing. It is the new
      // `password.value` that restarts the timer.
      setIsTyping(true);
    };

    const submit = () => {
      const validated = validate();
      // Uses the field returned by `validate`, so the value saved is the one that was checked.
      if (areValid(validated)) save(validated.value);
      else focusInvalidField(input, validated);
    };

    // Stays empty unless the server refused this very field, and the local errors are shown then.
    // If it has an entry, that one takes their place until `state` changes.
    const serverErrors = serverFieldErrors(
      state,
      'secret',
      fieldError('Generic.Error.InvalidDataError.Body'),
    );

    return (
      <ScreenContentContainer
        footerContent={<NextButton isLoading={isLoading(state)} onPress={submit} />}
        isFooterContentSticky
        mainContent={
          <>
            <VectorAnimation
              frames={isTyping ? frames.coveringEyes : frames.looking}
              source={resolveAsset('password')}
              style={styles.animation}
            />
            <Title style={styles.title}>{l10n('Entry.Password.Header.Title.COPY')}</Title>
            <TextInput
              {...passwordFieldProps}
              autoComplete="new-password"
              errors={serverErrors.length > 0 ? serverErrors : password.errors}
              label={l10n('Entry.Password.Textfield.Title.COPY')}
              onChangeText={handleChangeText}
              onSubmitEditing={submit}
              ref={input}
              returnKeyType="next"
              testID="Entry.Password.Textfield"
              value={password.value}
            />
          </>
        }
      />
    );
  },
);

const styles = StyleSheet.create({
  animation: { height: 134, marginTop: 16 },
  title: { marginBottom: 40, marginTop: 16 },
});
