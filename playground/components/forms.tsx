/*
 * Shows the form controls in their various states, such as filled, invalid, masked or disabled.
 * Small stateful wrappers stand between the page and the controls that need a value: a wrapper
 * seeds its state from a prop or a constant, passes the current value down and stores what the
 * control reports back. This keeps the examples usable by hand while the page itself holds no
 * state. The examples share no state, so changing one leaves the others as they were.
 */
import { ValidationStatus } from 'lumtor-store-core';
import {
  Body1,
  Body2,
  Checkbox,
  CheckmarkItem,
  CodeInput,
  Color,
  Icon,
  RadioButton,
  SearchTextInput,
  TextInput,
  type TextInputProps,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

/**
 * Serves as the checkbox label and as the multiline field's text, so a shorter sentence would
 * change both examples.
 */
const consent =
  'Ich stimme zu, dass mein Konto bei jeder Lieferung per Lastschriftverfahren belastet wird.';

/**
 * `props.isChecked` is just the starting value; later changes to that prop have no effect. The
 * spread must stay before `isChecked`, or the initial prop would override the state and the box
 * would never toggle.
 */
const Check = (props: { color?: string; isChecked?: boolean; status?: ValidationStatus }) => {
  const [isChecked, setIsChecked] = useState(props.isChecked ?? false);
  return (
    <Checkbox
      {...props}
      isChecked={isChecked}
      label={consent}
      onPress={() => setIsChecked((checked) => !checked)}
    />
  );
};

/**
 * `props.value` seeds the state once, and the fallback to '' keeps the input controlled from the
 * first render. Since the spread comes first, an `onChangeText` passed by a caller is replaced by
 * `setValue`.
 */
const Field = (props: TextInputProps) => {
  const [value, setValue] = useState(props.value ?? '');
  return <TextInput {...props} onChangeText={setValue} value={value} />;
};

/**
 * An entry is at once React key, label and radio value, so entries must be unique. The initial
 * choice in `Radios` has to match one of them, or no button starts out checked.
 */
const options = ['Rechnung', 'Lastschrift', 'Kreditkarte'];

/**
 * A single `chosen` value decides the status of the whole group: storing "Lastschrift" checks that
 * button and unchecks "Rechnung" in the same render.
 */
const Radios = () => {
  const [chosen, setChosen] = useState<string | undefined>('Rechnung');
  return options.map((option) => (
    <View key={option} style={styles.option}>
      <RadioButton
        accessibilityLabel={option}
        color={Color.Green1}
        onPress={setChosen}
        status={chosen === option ? 'checked' : 'unchecked'}
        uncheckedColor={Color.Grey3}
        value={option}
      />
      <Body1>{option}</Body1>
    </View>
  ));
};

/**
 * `CodeInput` receives no value, so this state is a copy that flows one way, from the input to the
 * text below it. Resetting `code` here would clear the printed copy but send nothing to the input.
 */
const Code = () => {
  const [code, setCode] = useState('');
  return (
    <View style={styles.list}>
      <CodeInput
        accessibilityLabel="Code"
        length={6}
        onTextChange={setCode}
        spacing={8}
        testID="code"
      />
      <Body2 testID="typed code">{code}</Body2>
    </View>
  );
};

/**
 * The mask puts a space after every four characters, but the lookahead requires another character
 * to follow: "DE89" stays as it is and "DE8937040" becomes "DE89 3704 0". Masking needs text
 * without spaces, because existing ones count towards the four: "DE89 3704" would turn into "DE89
 * 370 4". `unmaskFn` removes the spaces again.
 */
const iban = {
  maskFn: (text: string) => text.replace(/(.{4})(?=.)/g, '$1 '),
  unmaskFn: (text: string) => text.replaceAll(' ', ''),
};

/**
 * The invalid text field is described by `errors` without a `status`, whereas the valid ones pass
 * `status`. The last `CheckmarkItem` has no label, to show the mark by itself.
 */
export default () => (
  <>
    <State name="TextInput">
      <Field label="Vorname" />
    </State>
    <State name="TextInput: filled">
      <Field label="Vorname" value="Friederike" />
    </State>
    <State name="TextInput: valid">
      <Field
        hasValidityIcon
        label="E-Mail"
        status={ValidationStatus.Valid}
        value="f@lumtor.example"
      />
    </State>
    <State name="TextInput: invalid">
      <Field
        errors={[
          {
            message: 'Bitte gib eine gültige E-Mail-Adresse ein, sonst erreichen wir dich nicht.',
            testID: 'error',
          },
        ]}
        hasValidityIcon
        label="E-Mail"
        value="f@lumtor"
      />
    </State>
    <State name="TextInput: password">
      <Field label="Passwort" textContentType="password" value="möhrchen" />
    </State>
    <State name="TextInput: masked, with a placeholder">
      <Field {...iban} label="IBAN" placeholder="DE89370400440532013000" />
    </State>
    <State name="TextInput: long label beside an icon">
      <Field
        hasValidityIcon
        label="Lieferhinweise für die Person, die deine Bestellung bringt"
        status={ValidationStatus.Valid}
      />
    </State>
    <State name="TextInput: long label">
      <Field label="Lieferhinweise für die Person, die deine Bestellung bringt" />
    </State>
    <State name="TextInput: right icon">
      <Field
        label="Land"
        rightIcon={<Icon iconKey="dropdownArrow" style={styles.arrow} />}
        value="Deutschland"
      />
    </State>
    <State name="TextInput: with leftComponent">
      <Field
        keyboardType="phone-pad"
        label="Telefonnummer"
        leftComponent={<Body1 style={styles.callingCode}>{'+49'}</Body1>}
        placeholder="151 23456789"
      />
    </State>
    <State name="TextInput: multiline">
      <Field customStyle={styles.twoLines} label="Nachricht" multiline value={consent} />
    </State>
    <State name="TextInput: disabled">
      <Field disabled label="Stadt" value="Amsterdam" />
    </State>
    <State name="SearchTextInput">
      <SearchTextInput placeholder="Suche" />
    </State>
    <State name="Checkbox">
      <Check />
    </State>
    <State name="Checkbox: checked">
      <Check isChecked />
    </State>
    <State name="Checkbox: custom colour">
      <Check color={Color.Grey5} isChecked />
    </State>
    <State name="Checkbox: invalid">
      <Check status={ValidationStatus.Invalid} />
    </State>
    <State name="RadioButton">
      <Radios />
    </State>
    <State name="RadioButton: loading">
      <RadioButton accessibilityLabel="Rechnung" status="loading" />
    </State>
    <State name="CheckmarkItem">
      <View style={styles.list}>
        <CheckmarkItem label="Kostenlose Lieferung" />
        <CheckmarkItem backgroundColor={Color.Green1} label="Immer zur gleichen Zeit, jede Woche" />
        <CheckmarkItem />
      </View>
    </State>
    <State name="CodeInput">
      <Code />
    </State>
  </>
);

const styles = StyleSheet.create({
  arrow: { height: 20, width: 20 },
  callingCode: { color: Color.Grey3 },
  list: { gap: 12 },
  option: { alignItems: 'center', flexDirection: 'row', gap: 16, paddingVertical: 10 },
  twoLines: { height: 96 },
});
