import { useAutoFocus } from 'lumtor-store-core';
import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View, type ViewProps } from 'react-native';
import { getAccessibilityProps } from '../accessibility';
import { Stack } from '../layout';
import { Color } from '../theme';
import { codeInputSpeech } from './codeInputSpeech';
import { unseenField } from './unseenField';

export interface CodeInputProps extends ViewProps {
  /** The number of digits. */
  length: number;
  onTextChange?: (code: string) => void;
  /** Between the cells. */
  spacing?: number;
}

/** Takes a one-time code. The cells only show it: over them lies the field that holds it. */
export const CodeInput = ({ length, onTextChange, spacing, ...view }: CodeInputProps) => {
  const [code, setCode] = useState('');
  const field = useRef<TextInput>(null);
  useAutoFocus(field);

  const change = (text: string) => {
    if (!/^\d*$/.test(text) || text.length > length) return;
    setCode(text);
    onTextChange?.(text);
  };

  const speech = codeInputSpeech(getAccessibilityProps(view), code, () => field.current?.focus());
  return (
    <View {...view} {...speech.outer} style={[styles.container, view.style]}>
      <View>
        <Stack axis="HORIZONTAL" spacing={spacing}>
          {Array.from({ length }, (_, place) => (
            <TextInput
              {...speech.cell}
              allowFontScaling={false}
              editable={false}
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell is a place, whatever digit it shows
              key={place}
              maxLength={1}
              placeholder="-"
              placeholderTextColor={Color.Grey3}
              pointerEvents="none"
              style={styles.cell}
              value={code[place] ?? ''}
            />
          ))}
        </Stack>
        <TextInput
          {...speech.field}
          allowFontScaling={false}
          autoComplete="one-time-code"
          autoCorrect={false}
          blurOnSubmit={false}
          caretHidden
          keyboardType="number-pad"
          onChangeText={change}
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
  // Leaves the field no wider than its cells.
  container: { alignItems: 'flex-start' },
  field: { height: '100%', left: 0, position: 'absolute', top: 0, width: '100%', ...unseenField },
});
