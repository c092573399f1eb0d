/*
 * Shows the design system's text components and its colours. Each text component renders the same
 * sentence, so differences come from the style alone. The palette is read from `Color` itself, so
 * a colour added there appears here without a change.
 */
import {
  Body1,
  Body2,
  Caption1,
  Caption2,
  Color,
  Header1,
  Header2,
  Header3,
  Header4,
  Headline1,
  Headline2,
  Subtitle1,
  Subtitle2,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

/**
 * The property name becomes the visible label and the order here is the order on the page; a new
 * text component has to be added by hand.
 */
const texts = {
  Header1,
  Header2,
  Header3,
  Header4,
  Headline1,
  Headline2,
  Subtitle1,
  Subtitle2,
  Body1,
  Body2,
  Caption1,
  Caption2,
};

export default () => (
  <>
    {Object.entries(texts).map(([name, Text]) => (
      <State key={name} name={name}>
        <Text>{'Frische Erdbeeren, Spargel & Süßkartoffeln – 23,45 €'}</Text>
      </State>
    ))}
    <State name="Color">
      <View style={styles.palette}>
        {Object.entries(Color).map(([name, color]) => (
          <View key={name} style={styles.swatch}>
            <View style={[styles.color, { backgroundColor: color }]} />
            <Caption2>{name}</Caption2>
          </View>
        ))}
      </View>
    </State>
  </>
);

const styles = StyleSheet.create({
  color: { borderColor: Color.Grey2, borderRadius: 8, borderWidth: 1, height: 40 },
  palette: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  swatch: { gap: 4, width: 64 },
});
