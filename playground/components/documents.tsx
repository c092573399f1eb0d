import { documents } from 'lumtor-service/samples';
import { CartRepository, type ZMLAction, ZMLActionType, type ZMLRoot } from 'lumtor-store-core';
import { Caption1, Color, Subtitle1, ZML, ZMLSizeFlexibility } from 'lumtor-store-design-system';
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';

/** Sheets need a fixed-height container; other documents fit their content. */
const isSheet = (zml: ZMLRoot) => zml.component.type === 'BOTTOM_SHEET';

const name = new URLSearchParams(window.location.search).get('document');
const isDocument = (text: string | null): text is keyof typeof documents =>
  text !== null && Object.hasOwn(documents, text);

// A JSON round trip, as for a real response.
const sample = isDocument(name) && (JSON.parse(JSON.stringify(documents[name]('de'))) as ZMLRoot);

let presses = 0;

/** Handles only cart actions; the others would navigate away. */
const changeCart = (action: ZMLAction) => {
  const cart = CartRepository.getInstance();
  // The cart needs a unique operation id per press, but the document is static.
  presses += 1;
  if (action.actionType === ZMLActionType.ModifyCart) {
    cart.modifyCart(action.operations, `press-${presses}`);
  } else if (action.actionType === ZMLActionType.SetCart) cart.setCart(action.cart);
};

/** "?components=documents&document=stack" renders a sample document of the service. */
export default () => {
  const [action, setAction] = useState<ZMLAction>();
  if (!sample) {
    return Object.keys(documents).map((other) => (
      <Subtitle1
        accessibilityRole="link"
        key={other}
        onPress={() => Linking.openURL(`?components=documents&document=${other}`)}
        style={styles.link}
      >
        {other}
      </Subtitle1>
    ));
  }
  return (
    <View style={[styles.document, isSheet(sample) && styles.screen]}>
      <ZML
        onAction={(next) => {
          changeCart(next);
          setAction(next);
        }}
        sizeFlexibility={isSheet(sample) ? ZMLSizeFlexibility.None : ZMLSizeFlexibility.Height}
        zml={sample}
      />
      <Caption1 style={styles.action} testID="Action">
        {JSON.stringify(action)}
      </Caption1>
    </View>
  );
};

const styles = StyleSheet.create({
  action: { color: Color.Grey3, padding: 16 },
  // Cancels the page's padding, so that documents get the full width.
  document: { marginHorizontal: -16 },
  link: { color: Color.Green1, paddingVertical: 12 },
  screen: { height: 700 },
});
