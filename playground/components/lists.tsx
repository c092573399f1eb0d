/*
 * Shows the design system's list-like components in named states: list items, accordions, counters
 * and a placeholder. One press counter lives in the page component and is handed to the pressable
 * list items and to one of the two immutable counters, so a press on any of them shows up in the
 * number at the top. The accordion examples go through a small wrapper that fills in icons,
 * divider and shared items, and differ only in the props they add.
 */
import {
  Accordion,
  type AccordionProps,
  Body1,
  Body2,
  Caption1,
  CirclePlaceholderView,
  Color,
  Divider,
  Icon,
  ImmutableCounter,
  ListItem,
  ListItemSeparator,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { State } from './State';

/**
 * Both icon styles apply to the same chevron, and the collapsed one only turns it by 180 degrees,
 * so their sizes have to match or the icon would jump when an item opens.
 */
const styles = StyleSheet.create({
  answer: { paddingBottom: 16 },
  collapsed: { height: 16, transform: [{ rotate: '180deg' }], width: 16 },
  counters: { flexDirection: 'row', gap: 16 },
  icon: { height: 16, width: 16 },
  question: { paddingRight: 16, paddingVertical: 16 },
});

const answer =
  'Wir liefern von Montag bis Samstag. Deine Bestellung kommt in einem Zeitfenster von 20 Minuten, das du in der App verfolgen kannst.';

/**
 * The index serves as the key, so the items get 0, 1 and 2, and two equal questions would still be
 * told apart.
 */
const items = [
  'Wann liefert ihr?',
  'Was kostet die Lieferung und ab welchem Bestellwert?',
  'Pfand',
].map((question, key) => ({
  body: (
    <View style={styles.answer}>
      <Body2>{answer}</Body2>
    </View>
  ),
  header: (
    <View style={styles.question}>
      <Body1>{question}</Body1>
    </View>
  ),
  key,
}));

/**
 * The props are spread last, so a caller can replace any default: the single-item example passes
 * its own `items` and keeps the icons and the divider.
 */
const Questions = (props: Partial<AccordionProps>) => (
  <Accordion
    iconCollapsed={<Icon iconKey="chevron" style={styles.collapsed} />}
    iconExpanded={<Icon iconKey="chevron" style={styles.icon} />}
    items={items}
    separator={<Divider />}
    {...props}
  />
);

export default () => {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses((count) => count + 1);
  return (
    <>
      <State name="Presses">
        <Caption1 testID="presses">{presses}</Caption1>
      </State>
      <State name="ListItem">
        <ListItemSeparator text="Einstellungen" />
        <ListItem accessibilityHint="Tippe zwei Mal, um zu bearbeiten." onPress={press}>
          <Body1>{'Adresse'}</Body1>
        </ListItem>
        <ListItem chevronColor={Color.Red1} onPress={press}>
          <Body1>{'Benachrichtigungseinstellungen für Lebensmittellieferungen'}</Body1>
        </ListItem>
        <ListItem hasChevron={false} onPress={press}>
          <Body1>{'Abmelden'}</Body1>
        </ListItem>
        <ListItem hasDivider={false}>
          <Body1>{'Version 1.15.0'}</Body1>
        </ListItem>
      </State>
      <State name="Accordion: one at a time">
        <Questions maxExpandedItems={1} />
      </State>
      <State name="Accordion: icon beside the title, no last separator">
        <Questions iconLeftPosition={180} isLastSeparatorOmitted items={items.slice(0, 1)} />
      </State>
      <State name="ImmutableCounter">
        <View style={styles.counters}>
          <ImmutableCounter quantity={2} />
          <ImmutableCounter color={Color.Green1} onPress={press} quantity={12} />
        </View>
      </State>
      <State name="CirclePlaceholderView">
        <CirclePlaceholderView />
      </State>
    </>
  );
};
