import {
  TextInput as BaseTextInput,
  TEXT_INPUT_HEIGHT,
  type TextInputProps,
} from 'lumtor-store-design-system';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type TextInput as NativeTextInput, StyleSheet, View } from 'react-native';

interface Props extends Omit<TextInputProps, 'ref'> {
  ref?: Ref<NativeTextInput | null>;
  /** Called for the keyboard's return key. */
  onSubmitPress?: () => void;
}

export const TextInput = ({ autoFocus = true, onSubmitPress, ref, ...props }: Props) => {
  const input = useRef<NativeTextInput>(null);
  useImperativeHandle(ref, () => input.current as NativeTextInput);
  // The design system ignores `autoFocus` on the web.
  useEffect(() => {
    if (autoFocus) input.current?.focus();
  }, [autoFocus]);

  return (
    <View style={styles.box}>
      <BaseTextInput
        // Names and codes are not dictionary words.
        autoCorrect={false}
        {...props}
        autoFocus={autoFocus}
        // Keeps the focus when validation fails. react-native-web only knows the older prop.
        blurOnSubmit={false}
        onSubmitEditing={onSubmitPress}
        ref={input}
        returnKeyType="next"
      />
    </View>
  );
};

const styles = StyleSheet.create({ box: { minHeight: TEXT_INPUT_HEIGHT, width: '100%' } });
