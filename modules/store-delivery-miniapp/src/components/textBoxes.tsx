import {
  ariaProps,
  Body1,
  Color,
  createTextStylesForType,
  DimmingTouchable,
  Icon,
  TextType,
} from 'lumtor-store-design-system';
import { type ComponentPropsWithRef, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { hitSlopOf, relativeSize } from './layout';

/** A bordered box for a text of any length. */
export const MultilineTextInput = ({
  accessibilityHint,
  value = '',
  ...props
}: ComponentPropsWithRef<typeof TextInput>) => {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.box, styles.inputBox, isFocused && styles.focused]}>
      <TextInput
        {...ariaProps({ accessibilityHint })}
        allowFontScaling={false}
        aria-label={props.placeholder}
        cursorColor={Color.Red1}
        multiline
        onBlur={() => setIsFocused(false)}
        onFocus={() => setIsFocused(true)}
        placeholderTextColor={Color.Grey3}
        selectionColor={Color.Red1}
        style={[createTextStylesForType(TextType.Body1), styles.input]}
        value={value}
        {...props}
      />
    </View>
  );
};

interface TextPreviewProps {
  text: string;
  placeholder?: string;
  onPress: () => void;
}

/** Looks like a text field, and opens the screen that edits the text. */
export const TextPreview = ({ onPress, placeholder, text }: TextPreviewProps) => (
  <DimmingTouchable
    hitSlop={hitSlopOf(10)}
    onPress={onPress}
    style={[styles.box, { minHeight: relativeSize(75, 'height') }]}
  >
    <Body1 numberOfLines={3} style={!text && styles.secondary}>
      {text || placeholder}
    </Body1>
  </DimmingTouchable>
);

interface AddTextButtonProps {
  title: string;
  accessibilityHint?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const AddTextButton = ({ style, title, ...props }: AddTextButtonProps) => (
  <DimmingTouchable
    {...props}
    activeOpacity={0.5}
    hitSlop={hitSlopOf(8)}
    style={[styles.addButton, style]}
  >
    <Icon iconKey="addWithCircle" style={styles.addIcon} />
    <Body1 style={styles.secondary}>{title}</Body1>
  </DimmingTouchable>
);

const styles = StyleSheet.create({
  addButton: { alignItems: 'center', alignSelf: 'center', flexDirection: 'row', gap: 7 },
  addIcon: { height: 18, tintColor: Color.Grey3, width: 18 },
  box: { borderColor: Color.Grey2, borderRadius: 8, borderWidth: 1, padding: 12 },
  focused: { borderColor: Color.Grey4 },
  input: {
    color: Color.Grey5,
    flex: 1,
    // The box shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
    textAlignVertical: 'top',
  },
  inputBox: { height: 100 },
  secondary: { color: Color.Grey3 },
});
