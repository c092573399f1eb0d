import { type FormInputError, ValidationStatus } from 'lumtor-store-core';
import { type ComponentProps, type ReactNode, useState } from 'react';
import {
  Platform,
  TextInput as PlatformTextInput,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native';
import { TextInput as PaperTextInput } from 'react-native-paper';
import { getAccessibilityProps, useAccessibilitySettings } from '../accessibility';
import { useInputMessageId } from '../layout';
import { Color } from '../theme';
import { ErrorMessage } from './ErrorMessage';
import { textInputA11yProps, useFieldLabel } from './inputProps';
import { ErrorIcon, SecureInputToggle, SuccessIcon } from './textInputIcons';
import {
  colorFor,
  getAccentColor,
  PlatformColorType,
  textInputStyle,
  textInputTheme,
} from './textInputTheme';

type PaperProps = ComponentProps<typeof PaperTextInput>;
type RenderInput = NonNullable<PaperProps['render']>;

export interface TextInputProps
  extends Omit<
    PaperProps,
    'error' | 'label' | 'left' | 'mode' | 'onChangeText' | 'right' | 'style' | 'theme'
  > {
  /** The floating label. Not shown when there is a `leftComponent`. */
  label?: string;
  onChangeText?: (text: string) => void;
  /** `maskFn` formats the displayed text; `unmaskFn` reverses it for `onChangeText`. */
  maskFn?: (text: string) => string;
  unmaskFn?: (text: string) => string | undefined;
  /** Hides the placeholder, such as a sample number, while a screen reader is on. */
  hasInaccessiblePlaceholder?: boolean;
  /** Overrides the status derived from `errors`. */
  status?: ValidationStatus;
  errors?: FormInputError[];
  showErrorMessage?: boolean;
  hasValidityIcon?: boolean;
  rightIcon?: ReactNode;
  leftComponent?: ReactNode;
  customStyle?: StyleProp<TextStyle>;
}

// Paper's types reject `PlatformColor`, but it forwards the value unchanged.
const selectionColor = colorFor(PlatformColorType.TextInputHighlight) as string | undefined;

const applyMask = (text: string | undefined, mask?: (text: string) => string | undefined) =>
  text && mask ? mask(text) : text;

const withLeftComponent =
  (leftComponent: ReactNode, render?: RenderInput): RenderInput =>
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
  const isPassword = textContentType === 'password' || textContentType === 'newPassword';
  const [secureTextEntry, setSecureTextEntry] = useState(isPassword);
  const [isFocused, setIsFocused] = useState(false);
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  const messagesId = useInputMessageId();
  const floatingLabel = useFieldLabel(label);

  const isInvalid = status === ValidationStatus.Invalid;
  const messages = showErrorMessage ? errors : [];
  const accent = getAccentColor(status, isFocused);
  const a11yProps = getAccessibilityProps({
    ...field,
    accessibilityLabel: field.accessibilityLabel ?? label,
  });

  let icon: { name: string; view: ReactNode } | undefined;
  if (hasValidityIcon) {
    const isValid = status === ValidationStatus.Valid;
    icon = { name: 'ValidityIcon', view: isValid ? <SuccessIcon /> : isInvalid && <ErrorIcon /> };
  } else if (isPassword) {
    const toggle = () => setSecureTextEntry((isSecure) => !isSecure);
    const view = <SecureInputToggle isSecure={secureTextEntry} onPress={toggle} />;
    icon = { name: 'SecureInputIcon', view };
  } else if (rightIcon) {
    icon = { name: 'RightIcon', view: rightIcon };
  }

  // Paper would apply padding outside the outline, so it moves to `contentStyle`.
  const { paddingHorizontal, paddingVertical, ...box } = StyleSheet.flatten([
    textInputStyle,
    customStyle,
  ]);

  return (
    <View>
      <View>
        <PaperTextInput
          {...field}
          {...textInputA11yProps(
            a11yProps,
            isInvalid,
            messages.length > 0 ? messagesId : undefined,
          )}
          activeOutlineColor={accent}
          allowFontScaling={false}
          autoFocus={Platform.OS === 'web' ? false : autoFocus}
          contentStyle={[
            // Paper lets the label extend 8 points past the input.
            { marginRight: icon ? 40 : 8, paddingLeft: paddingHorizontal, paddingRight: 8 },
            // Single-line inputs are centred vertically already.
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
          onChangeText={(text) => onChangeText?.(applyMask(text, unmaskFn) ?? '')}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          outlineColor={accent}
          placeholder={
            hasInaccessiblePlaceholder && isScreenReaderEnabled
              ? undefined
              : applyMask(placeholder, maskFn)
          }
          render={leftComponent ? withLeftComponent(leftComponent, render) : render}
          secureTextEntry={secureTextEntry}
          selectionColor={selectionColor}
          style={box}
          textColor={isInvalid ? Color.Red1 : undefined}
          textContentType={textContentType}
          theme={textInputTheme}
          value={applyMask(value, maskFn)}
        />
        {icon && (
          <View style={styles.icon} testID={`TextInputField.${icon.name}`}>
            {icon.view}
          </View>
        )}
      </View>
      {messages.length > 0 && (
        <View nativeID={messagesId}>
          {messages.map(({ message, testID }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two errors may have the same message
            <ErrorMessage key={index} message={message} testID={testID} />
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
  rest: { flex: 1 },
  row: { flexDirection: 'row' },
});
