import { type FormInputError, ValidationStatus } from 'lumtor-store-core';
import { type ComponentProps, type ReactNode, useId, useState } from 'react';
import {
  Platform,
  TextInput as PlatformTextInput,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native';
import { TextInput as OutlinedField } from 'react-native-paper';
import { getAccessibilityProps, useAccessibilitySettings } from '../accessibility';
import { Body2, Color } from '../theme';
import { colorFor } from './colorFor';
import { fieldSpeech } from './fieldSpeech';
import { PlatformColorType } from './PlatformColorType';
import { SecureInputToggle } from './SecureInputToggle';
import { ErrorIcon, SuccessIcon } from './textInputIcons';
import { accentOf, textInputStyle, textInputTheme } from './textInputLook';
import { useFieldLabel } from './useFieldLabel';

type FieldProps = ComponentProps<typeof OutlinedField>;
type RenderField = NonNullable<FieldProps['render']>;

export interface TextInputProps
  extends Omit<
    FieldProps,
    'error' | 'label' | 'left' | 'mode' | 'onChangeText' | 'right' | 'style' | 'theme'
  > {
  /** Floats above the text; not shown beside a `leftComponent`. */
  label?: string;
  onChangeText?: (text: string) => void;
  /** What is shown of a text, and the way back to what `onChangeText` receives. */
  maskFn?: (text: string) => string;
  unmaskFn?: (text: string) => string | undefined;
  /** Keeps the placeholder, such as a sample number, from screen readers. */
  hasInaccessiblePlaceholder?: boolean;
  /** Wins over `errors`. */
  status?: ValidationStatus;
  errors?: FormInputError[];
  showErrorMessage?: boolean;
  hasValidityIcon?: boolean;
  rightIcon?: ReactNode;
  leftComponent?: ReactNode;
  customStyle?: StyleProp<TextStyle>;
}

// The kit's types know no colours of the platform, but it hands this one on as it is.
const selectionColor = colorFor(PlatformColorType.TextInputHighlight) as string | undefined;

const masked = (text: string | undefined, mask?: (text: string) => string | undefined) =>
  text && mask ? mask(text) : text;

const beside =
  (leftComponent: ReactNode, render?: RenderField): RenderField =>
  (field) => (
    <View style={styles.row}>
      <View style={styles.left}>{leftComponent}</View>
      <View style={styles.rest}>{render ? render(field) : <PlatformTextInput {...field} />}</View>
    </View>
  );

export const TextInput = ({
  autoFocus,
  customStyle,
  errors = [],
  hasInaccessiblePlaceholder = false,
  hasValidityIcon = false,
  label,
  leftComponent,
  maskFn,
  onBlur,
  onChangeText,
  onFocus,
  placeholder,
  render,
  rightIcon,
  showErrorMessage = true,
  status = errors.length > 0 ? ValidationStatus.Invalid : undefined,
  textContentType,
  unmaskFn,
  value,
  ...field
}: TextInputProps) => {
  const isSecret = textContentType === 'password' || textContentType === 'newPassword';
  const [secureTextEntry, setSecureTextEntry] = useState(isSecret);
  const [isFocused, setIsFocused] = useState(false);
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  const messagesId = useId();
  const floatingLabel = useFieldLabel(label);

  const isInvalid = status === ValidationStatus.Invalid;
  const messages = showErrorMessage ? errors : [];
  const accent = accentOf(status, isFocused);
  const spoken = getAccessibilityProps({
    ...field,
    accessibilityLabel: field.accessibilityLabel ?? label,
  });

  let icon: { name: string; view: ReactNode } | undefined;
  if (hasValidityIcon) {
    const isValid = status === ValidationStatus.Valid;
    icon = { name: 'ValidityIcon', view: isValid ? <SuccessIcon /> : isInvalid && <ErrorIcon /> };
  } else if (isSecret) {
    const toggle = () => setSecureTextEntry((isSecure) => !isSecure);
    const view = <SecureInputToggle isSecure={secureTextEntry} label={label} onPress={toggle} />;
    icon = { name: 'SecureInputIcon', view };
  } else if (rightIcon) {
    icon = { name: 'RightIcon', view: rightIcon };
  }

  // The kit would lay a padding around the outline.
  const { paddingHorizontal, paddingVertical, ...box } = StyleSheet.flatten([
    textInputStyle,
    customStyle,
  ]);

  return (
    <View>
      <View>
        <OutlinedField
          {...field}
          {...fieldSpeech(spoken, isInvalid, messages.length > 0 ? messagesId : undefined)}
          activeOutlineColor={accent}
          allowFontScaling={false}
          autoFocus={Platform.OS === 'web' ? false : autoFocus}
          contentStyle={[
            // The kit lets the label reach 8 points beyond the input.
            { marginRight: icon ? 40 : 8, paddingLeft: paddingHorizontal, paddingRight: 8 },
            // A single line stands in the middle by itself.
            field.multiline && { paddingBottom: paddingVertical, paddingTop: paddingVertical },
            field.contentStyle,
          ]}
          error={isInvalid}
          label={leftComponent ? undefined : floatingLabel}
          maxFontSizeMultiplier={1}
          mode="outlined"
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
          onChangeText={(text) => onChangeText?.(masked(text, unmaskFn) ?? '')}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          outlineColor={accent}
          placeholder={
            hasInaccessiblePlaceholder && isScreenReaderEnabled
              ? undefined
              : masked(placeholder, maskFn)
          }
          render={leftComponent ? beside(leftComponent, render) : render}
          secureTextEntry={secureTextEntry}
          selectionColor={selectionColor}
          style={box}
          textColor={isInvalid ? Color.Red1 : undefined}
          textContentType={textContentType}
          theme={textInputTheme}
          value={masked(value, maskFn)}
        />
        {icon && (
          <View style={styles.icon} testID={`TextInputField.${icon.name}`}>
            {icon.view}
          </View>
        )}
      </View>
      {messages.length > 0 && (
        <View nativeID={messagesId}>
          {messages.map(({ message, testID }) => (
            <Body2
              accessibilityLiveRegion="polite"
              key={message}
              style={styles.message}
              testID={testID}
            >
              {message}
            </Body2>
          ))}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  icon: {
    alignItems: 'center',
    bottom: 0,
    height: 50,
    justifyContent: 'center',
    position: 'absolute',
    right: 14,
    width: 20,
  },
  left: { justifyContent: 'center', marginLeft: 8 },
  message: { color: Color.Red1, paddingHorizontal: 14, paddingVertical: 2 },
  rest: { flex: 1 },
  row: { flexDirection: 'row' },
});
