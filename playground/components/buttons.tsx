/*
 * Shows the design system's buttons in their variants, such as loading, disabled, with affixes and
 * with long text. They all share one handler that raises the counter at the top, so the counter
 * tells whether a press came through, also for the disabled and loading ones. Nothing else on the
 * page reacts to a press.
 */
import {
  BackButton,
  Caption1,
  Chevron,
  CloseButton,
  Color,
  DeleteButton,
  FilledButton,
  FilledButtonWithAffixes,
  Icon,
  OutlinedButton,
  OverflowButton,
  TextButton,
  Touchable,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

/**
 * Much longer than the other titles, to show what a button does when its text runs out of room.
 */
const longTitle = 'Benachrichtigungen für Lieferungen einstellen';
/**
 * One element, created at load and used by several buttons. React elements are plain descriptions,
 * so each place still gets its own icon. The white tint suits filled backgrounds only.
 */
const truck = <Icon iconKey="truck" style={{ height: 20, tintColor: Color.White, width: 20 }} />;
/**
 * `as const` keeps 500 as a literal type; without it, the weight would widen to any number.
 */
const white = { color: Color.White, size: 16, weight: 500 } as const;

export default () => {
  const [presses, setPresses] = useState(0);
  // Counts from the latest value and not from the one last drawn: two presses before the next
  // drawing take 3 to 5, where `presses + 1` would give 4 twice.
  const press = () => setPresses((count) => count + 1);
  // The button inside the touchable shares its handler with the touchable around it. A press on
  // the inner button therefore adds 1 if the button alone takes it, and 2 if the touchable
  // responds as well.
  return (
    <>
      <State name="Presses">
        <Caption1 testID="presses">{presses}</Caption1>
      </State>
      <State name="FilledButton">
        <FilledButton
          accessibilityHint="Zählt die Tipper"
          onPress={press}
          title="In den Warenkorb"
        />
      </State>
      <State name="FilledButton: loading">
        <FilledButton isLoading onPress={press} title="In den Warenkorb" />
      </State>
      <State name="FilledButton: disabled">
        <FilledButton disabled onPress={press} title="In den Warenkorb" />
      </State>
      <State name="FilledButton: long text">
        <FilledButton onPress={press} title={longTitle} />
      </State>
      <State name="FilledButton: green, with a right affix">
        <FilledButton
          fillColor={Color.Green1}
          onPress={press}
          rightAffix={<Chevron color={Color.White} />}
          title="Alle Angebote ansehen"
        />
      </State>
      <State name="FilledButton: affixes beside the title, long text">
        <FilledButton
          leftAffix={truck}
          onPress={press}
          relativeAffixes
          rightAffix={<Chevron color={Color.White} />}
          title={longTitle}
        />
      </State>
      <State name="OutlinedButton">
        <OutlinedButton onPress={press} title="Später" />
      </State>
      <State name="OutlinedButton: loading">
        <OutlinedButton isLoading onPress={press} title="Später" />
      </State>
      <State name="OutlinedButton: disabled">
        <OutlinedButton disabled onPress={press} title="Später" />
      </State>
      <State name="FilledButtonWithAffixes">
        <FilledButtonWithAffixes
          leftAffix={truck}
          onPress={press}
          textAttributes={white}
          title="Lieferung **heute**"
        />
      </State>
      <State name="FilledButtonWithAffixes: long text">
        <FilledButtonWithAffixes
          fillColor={Color.Green1}
          leftAffix={truck}
          numberOfLines={2}
          onPress={press}
          textAlignment="CENTER"
          textAttributes={white}
          title={`**Jetzt**: ${longTitle}`}
        />
      </State>
      <State name="Two side by side">
        <View style={styles.row}>
          <OutlinedButton flex={1} onPress={press} title="Abbrechen" />
          <FilledButton flex={1} onPress={press} title="Bestellen" />
        </View>
      </State>
      <State name="A button inside a touchable">
        <Touchable backgroundColor={Color.Grey1} borderRadius={8} onPress={press}>
          <View style={styles.tile}>
            <FilledButton onPress={press} title="Innen" />
          </View>
        </Touchable>
      </State>
      <State name="TextButton">
        <View style={styles.row}>
          <TextButton color={Color.Red1} onPress={press} title="Überspringen" />
          <TextButton onPress={press} textDecoration="underline" title="Mehr erfahren" />
        </View>
      </State>
      <State name="Icon buttons">
        <View style={[styles.row, styles.icons]}>
          <BackButton onPress={press} />
          <CloseButton onPress={press} />
          <CloseButton onPress={press} tintColor={Color.Red1} />
          <DeleteButton onPress={press} />
          <OverflowButton onPress={press} />
          <DeleteButton disabled onPress={press} />
        </View>
      </State>
    </>
  );
};

/**
 * `icons` is applied on top of `row`, so the icon buttons keep the gap of 16 but may wrap and are
 * centred across the row.
 */
const styles = StyleSheet.create({
  icons: { alignItems: 'center', flexWrap: 'wrap' },
  row: { flexDirection: 'row', gap: 16 },
  tile: { padding: 16 },
});
