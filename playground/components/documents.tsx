import { documents } from 'lumtor-service/samples';
import { CartRepository, type ZMLAction, ZMLActionType, type ZMLRoot } from 'lumtor-store-core';
import { Caption1, Color, Subtitle1, ZML, ZMLSizeFlexibility } from 'lumtor-store-design-system';
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';

/** A sheet comes up from the lower edge of a screen; everything else is as high as its content. */
const isSheet = (zml: ZMLRoot) => zml.component.type === 'BOTTOM_SHEET';

const name = new URLSearchParams(window.location.search).get('document');
const isDocument = (text: string | null): text is keyof typeof documents =>
  text !== null && Object.hasOwn(documents, text);

// As it comes from the network.
const shown = isDocument(name) && (JSON.parse(JSON.stringify(documents[name]('de'))) as ZMLRoot);

let presses = 0;

/** Only the cart answers: all else would leave this page. */
const changeCart = (action: ZMLAction) => {
  const cart = CartRepository.getInstance();
  // The document stays the same, but the cart wants another id for each press.
  presses += 1;
  if (action.actionType === ZMLActionType.ModifyCart) {
    cart.modifyCart(action.operations, `press-${presses}`);
  } else if (action.actionType === ZMLActionType.SetCart) cart.setCart(action.cart);
};

/** "?components=documents&document=stack" draws a sample document of the service. */
export default () => {
  const [action, setAction] = useState<ZMLAction>();
  if (!shown) {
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
    <View style={[styles.document, isSheet(shown) && styles.screen]}>
      <ZML
        onAction={(next) => {
          changeCart(next);
          setAction(next);
        }}
        sizeFlexibility={isSheet(shown) ? ZMLSizeFlexibility.None : ZMLSizeFlexibility.Height}
        zml={shown}
      />
      <Caption1 style={styles.action} testID="Action">
        {JSON.stringify(action)}
      </Caption1>
    </View>
  );
};

const styles = StyleSheet.create({
  action: { color: Color.Grey3, padding: 16 },
  // The page's own margins would make documents narrower than a phone.
  document: { marginHorizontal: -16 },
  link: { color: Color.Green1, paddingVertical: 12 },
  screen: { height: 700 },
});
