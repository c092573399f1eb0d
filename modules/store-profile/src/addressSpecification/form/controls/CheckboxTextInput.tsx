import { type FormInputError, useLocalization } from 'lumtor-store-core';
import { type A11yProps, Checkbox, Color, getAccessibilityProps } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { wideLabelStyle } from '../../../formParts/wideLabelStyle';
import { FirstError } from './FirstError';
import { TextInput } from './TextInput';

interface Props {
  checkbox: {
    label: string;
    isChecked: boolean;
    testID: string;
    onToggle: (isChecked: boolean) => void;
  };
  /** Shown while the box is checked. */
  textInput: A11yProps & {
    label: string;
    placeholder: string;
    value: string;
    testID: string;
    onChange: (text: string) => void;
    onSubmitPress?: () => void;
  };
  errors?: FormInputError[];
}

export const CheckboxTextInput = ({ checkbox, errors, textInput }: Props) => {
  const { l10n } = useLocalization();
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.half}>
          <Checkbox
            accessibilityHint={l10n('Generic.Action.Switch.ACCESSIBILITY.HINT')}
            color={Color.Grey5}
            isChecked={checkbox.isChecked}
            label={checkbox.label}
            onPress={() => checkbox.onToggle(!checkbox.isChecked)}
            spacing={12}
            testID={checkbox.testID}
          />
        </View>
        <View style={styles.half}>
          {checkbox.isChecked && (
            <TextInput
              {...getAccessibilityProps(textInput)}
              autoCapitalize="none"
              contentStyle={wideLabelStyle}
              customStyle={styles.input}
              errors={errors}
              label={textInput.label}
              onChangeText={textInput.onChange}
              onSubmitPress={textInput.onSubmitPress}
              placeholder={textInput.placeholder}
              showErrorMessage={false}
              testID={textInput.testID}
              value={textInput.value}
            />
          )}
        </View>
      </View>
      <FirstError errors={errors} textAlign="right" />
    </View>
  );
};

const styles = StyleSheet.create({
  half: { flex: 1 },
  input: { fontSize: 14, height: 40 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 48 },
});
