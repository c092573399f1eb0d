import { isLoading, type NumericAsyncState, useSubmit } from 'lumtor-store-app-kit';
import { useAutoFocus, useFormInput, useLocalization, validators } from 'lumtor-store-core';
import {
  Color,
  FilledButton,
  Header2,
  ScreenContentContainer,
  TextInput,
  useOnUnmount,
} from 'lumtor-store-design-system';
import { fieldError } from 'lumtor-store-profile';
import { useRef } from 'react';
import { type TextInput as NativeTextInput, StyleSheet } from 'react-native';
import type { ParcelRegistration } from './ParcelRepositoryImpl';

interface ManualBarcodeEntryScreenProps {
  state: NumericAsyncState;
  handlerId?: string;
  onBarcodeEntered: (entry: ParcelRegistration) => void;
  onBarcodeSubmitted: (barcode: string) => void;
  onComponentWillUnmount: () => void;
}

export const ManualBarcodeEntryScreen = ({
  handlerId,
  onBarcodeEntered,
  onBarcodeSubmitted,
  onComponentWillUnmount,
  ...props
}: ManualBarcodeEntryScreenProps) => {
  const { l10n } = useLocalization();
  const input = useRef<NativeTextInput>(null);
  useAutoFocus(input);
  useOnUnmount(onComponentWillUnmount);

  const [field, setText, validate] = useFormInput('', [
    {
      validator: (text) => validators.required(text.trim()),
      error: fieldError('ParcelReturn.ManualBarcodeEntry.TextField.HelperEmpty'),
    },
  ]);

  // The field stays editable while the request runs.
  const submittedBarcode = useRef('');
  const [state, registerParcel] = useSubmit(
    props.state,
    (entry: ParcelRegistration) => {
      submittedBarcode.current = entry.barcode;
      onBarcodeEntered(entry);
    },
    {
      onSuccess: () => {
        onBarcodeSubmitted(submittedBarcode.current);
        // The customer can come back from the host's list of parcels, and enter the next one.
        onComponentWillUnmount();
      },
    },
  );

  const submit = () => {
    const { errors, value } = validate();
    if (errors.length === 0) registerParcel({ barcode: value.trim(), handlerId });
  };

  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          accessibilityHint={l10n(
            'ParcelReturn.ManualBarcodeEntry.Button.Title.ACCESSIBILITY.HINT',
          )}
          borderRadius={8}
          fillColor={Color.Green8}
          isLoading={isLoading(state)}
          onPress={submit}
          testID="ParcelReturn.ManualBarcodeEntry.Button"
          title={l10n('ParcelReturn.ManualBarcodeEntry.Button.Title.COPY')}
        />
      }
      mainContent={
        <>
          <Header2 accessibilityRole="header" style={styles.title}>
            {l10n('ParcelReturn.ManualBarcodeEntry.Header.Title.COPY')}
          </Header2>
          <TextInput
            autoCorrect={false}
            errors={field.errors}
            label={l10n('ParcelReturn.ManualBarcodeEntry.TextField.Label.COPY')}
            onChangeText={setText}
            onSubmitEditing={submit}
            ref={input}
            testID="ParcelReturn.ManualBarcodeEntry.TextField"
            value={field.value}
          />
        </>
      }
    />
  );
};

const styles = StyleSheet.create({ title: { marginBottom: 32, textAlign: 'center' } });
