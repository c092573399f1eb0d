import { useAutoFocus } from 'lumtor-store-core';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View, type ViewProps } from 'react-native';
import { getAccessibilityProps, useScreenReaderHiddenProps } from '../accessibility';
import { Stack } from '../layout';
import { Color } from '../theme';
import { codeInputA11yProps, invisibleInputStyle } from './inputProps';

export interface CodeInputHandle {
  clear(): void;
}

interface CodeInputProps extends ViewProps {
  /** The number of digits. */
  length: number;
  onTextChange?: (code: string) => void;
  ref?: Ref<CodeInputHandle>;
  /** Gap between the cells. */
  spacing?: number;
}

/** A one-time code input. The cells only display the code; an invisible input on top holds it. */
export const CodeInput = ({ length, onTextChange, ref, spacing, ...view }: CodeInputProps) => {
  const [code, setCode] = useState('');
  const field = useRef<TextInput>(null);
  useAutoFocus(field);

  const handleChangeText = (text: string) => {
    if (!/^\d*$/.test(text) || text.length > length) return;
    setCode(text);
    onTextChange?.(text);
  };
  useImperativeHandle(ref, () => ({ clear: () => handleChangeText('') }));

  // On Android an input keeps its focus when the keyboard closes, and `focus` then does nothing.
  const openKeyboard = () => {
    if (!Keyboard.isVisible()) field.current?.blur();
    field.current?.focus();
  };

  const a11y = codeInputA11yProps(getAccessibilityProps(view), code, openKeyboard);
  return (
    <View {...view} {...a11y.container} style={[styles.container, view.style]}>
      <View {...useScreenReaderHiddenProps()}>
        <Stack axis="HORIZONTAL" spacing={spacing}>
          {Array.from({ length }, (_, index) => (
            <TextInput
              {...a11y.cell}
              allowFontScaling={false}
              editable={false}
              // biome-ignore lint/suspicious/noArrayIndexKey: cells are positional
              key={index}
              maxLength={1}
              placeholder="-"
              placeholderTextColor={Color.Grey3}
              pointerEvents="none"
              style={styles.cell}
              value={code[index] ?? ''}
            />
          ))}
        </Stack>
        <TextInput
          {...a11y.field}
          allowFontScaling={false}
          autoComplete="one-time-code"
          autoCorrect={false}
          blurOnSubmit={false}
          caretHidden
          keyboardType="number-pad"
          onChangeText={handleChangeText}
          ref={field}
          style={styles.field}
          textContentType="oneTimeCode"
          value={code}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  cell: {
    backgroundColor: Color.Grey0,
    borderColor: Color.Grey1,
    borderRadius: 4,
    borderWidth: 1,
    color: Color.Grey5,
    fontFamily: 'Inter-Regular',
    fontSize: 24,
    height: 40,
    paddingHorizontal: 0,
    paddingVertical: 2,
    textAlign: 'center',
    width: 36,
  },
  // Keeps the invisible input as wide as the cells.
  container: { alignItems: 'flex-start' },
  field: {
    height: '100%',
    left: 0,
    position: 'absolute',
    top: 0,
    width: '100%',
    ...invisibleInputStyle,
  },
});
