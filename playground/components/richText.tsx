/*
 * Shows the markdown-like text component in a table of states, followed by two cases that need
 * more than props: links and markdown placed among other views. The table is turned into one named
 * state per entry. A pressed link's value goes into the page's state and is rendered back through
 * the same component, which makes the callback's argument visible.
 */
import { Color, Markdown, RichText, type RichTextProps } from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

/**
 * Long enough to wrap, and reused below unrestricted, limited to two lines, and centred, so that
 * these entries differ only in their props.
 */
const long =
  'Deine **Lebensmittellieferung** kommt am #(GREEN1)Donnerstag, 24. Dezember, zwischen 18:05 und 18:25 Uhr#(GREEN1). Die __Benachrichtigungseinstellungen__ kannst du *jederzeit* ändern.';

/**
 * Each key is both the visible name and the React key, so names must be unique. Mind the two
 * levels of escaping: `\\*` in this source reaches the component as `\*`.
 */
const states: Record<string, RichTextProps> = {
  'Plain text': { markdown: 'Frische Erdbeeren, Spargel & Süßkartoffeln' },
  'Bold, italic, underlined': { markdown: '**Fett**, *kursiv* und __unterstrichen__' },
  Colours: {
    markdown:
      'Willkommen bei #(RED1)Lumtor#(RED1)! #(#04829A)Ein Wert#(#04829A), #(GREEN1)und #(ORANGE1)einer im#(ORANGE1) anderen#(GREEN1)',
  },
  Nested: {
    markdown: 'Du bist #(GREEN1)**12**#(GREEN1) Plätze __#(RED1)***weit***#(RED1) vorgerückt__!',
  },
  'Literal markers': { markdown: '5 \\* 3, 2 * 4, artikel_id_7, #(RED1)offen und **allein' },
  'Two lines': { markdown: 'Musterstraße 12\n**10115 Berlin**' },
  'Long text': { markdown: long },
  'Long text, two lines at most': { markdown: long, numberOfLines: 2 },
  Centred: { markdown: long, textAlignment: 'CENTER', textType: 'BODY2' },
  'Right-aligned': { markdown: 'Summe **23,45 €**', textAlignment: 'END' },
  'By text type': { markdown: 'Bereit in **20** Minuten', textType: 'HEADER3' },
  'By attributes': {
    markdown: 'Nur noch **3** übrig',
    textAttributes: { color: Color.Orange1, size: 20 },
  },
  'With children': {
    children: <RichText markdown=" statt __2,49 €__" textType="CAPTION1" />,
    markdown: '**1,99 €**',
  },
};

export default () => {
  // Starts as a dash until a link is pressed. When shown, each underscore gets a backslash, so
  // `a__b` is passed as `a\_\_b` and its underscores aren't taken for the underline marker.
  const [pressed, setPressed] = useState('–');
  return (
    <>
      {Object.entries(states).map(([name, props]) => (
        <State key={name} name={name}>
          <RichText {...props} />
        </State>
      ))}
      <State name="Links">
        <RichText
          markdown="#(GREY3)Es gelten unsere#(GREY3) __#(GREY4)[Allgemeinen Geschäftsbedingungen](action://terms)#(GREY4)__ und die __[Datenschutzerklärung](action://privacy)__."
          onLinkPress={setPressed}
          textType="BODY2"
        />
        <RichText markdown={`Gedrückt: **${pressed.replaceAll('_', '\\_')}**`} testID="pressed" />
      </State>
      <State name="Markdown among other views">
        <View style={styles.row}>
          <View style={styles.flag} />
          <Markdown markdown="Land: #(GREEN1)Deutschland#(GREEN1)" />
        </View>
      </State>
    </>
  );
};

const styles = StyleSheet.create({
  flag: { backgroundColor: Color.Yellow1, borderRadius: 8, height: 16, width: 16 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
});
