import { withLocalization } from 'lumtor-store-core';
import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Icon } from '../layout';
import { Color, FontWeight, getFontWeightStyle } from '../theme';

interface WithRefProps extends TextInputProps {
  forwardRef?: Ref<TextInput>;
}

interface SearchTextInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

export const SearchTextInputWithRef = withLocalization(
  ({ forwardRef, style, ...props }: WithRefProps) => (
    <View style={styles.container}>
      <TextInput
        allowFontScaling={false}
        placeholderTextColor={Color.Grey3}
        returnKeyType="search"
        {...props}
        ref={forwardRef}
        style={[styles.field, style]}
      />
      <View style={styles.icon}>
        <Icon iconKey="magnifyingGlass" style={styles.glass} />
      </View>
    </View>
  ),
);

export const SearchTextInput = ({ ref, ...props }: SearchTextInputProps) => (
  <SearchTextInputWithRef {...props} forwardRef={ref} />
);

const styles = StyleSheet.create({
  container: { alignItems: 'center', height: 48, justifyContent: 'center', width: '100%' },
  field: {
    ...getFontWeightStyle(FontWeight.Semibold),
    backgroundColor: Color.Grey0,
    borderRadius: 12,
    color: Color.Grey5,
    fontSize: 16,
    height: 48,
    paddingLeft: 48,
    width: '100%',
  },
  glass: { height: 32, width: 32 },
  icon: { left: 10, pointerEvents: 'none', position: 'absolute' },
});
