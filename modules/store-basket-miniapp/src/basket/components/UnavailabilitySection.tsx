/*
 * Draws a section header as a picture beside a speech bubble with the caller's text. The text, not
 * the picture, has the header role for screen readers.
 */
import { Body1, Color, Image } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { Asset, resolveBasketAsset } from '../../assets';

/**
 * The pointer precedes the bubble in a row aligned to the bottom, so it sits beside the bubble's
 * lower edge. Its tint matches the bubble's background, so the two colours have to change
 * together.
 */
const SpeechBubble = ({ text }: { text: string }) => (
  <View style={styles.speechBubble}>
    <Image
      imageConfiguration={{ resizeMode: 'contain', source: Asset('speechBubblePointer') }}
      style={styles.pointer}
    />
    <View style={styles.bubble}>
      <Body1 accessibilityRole="header">{text}</Body1>
    </View>
  </View>
);

/** The header above the articles that can't be delivered. */
export const UnavailabilitySection = ({ text }: { text: string }) => (
  <View style={styles.section}>
    <View style={styles.mascotBox}>
      <Image
        imageConfiguration={{ resizeMode: 'contain', source: resolveBasketAsset('concernedKolvi') }}
        style={styles.mascot}
      />
    </View>
    <View style={styles.bubbleArea}>
      <SpeechBubble text={text} />
    </View>
  </View>
);

/**
 * The picture's 65 points and the 25 above it make up the section's minimum of 90. Being a
 * minimum, it lets a longer text make the section higher.
 */
const styles = StyleSheet.create({
  bubble: {
    backgroundColor: Color.White,
    borderRadius: 4,
    flex: 1,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  bubbleArea: { flex: 1, justifyContent: 'center', paddingRight: 16, paddingTop: 10 },
  mascot: { height: 65, width: 60 },
  mascotBox: { justifyContent: 'flex-end', paddingLeft: 40, paddingTop: 25 },
  pointer: { height: 12, marginBottom: 4, tintColor: Color.White, width: 10 },
  section: { backgroundColor: Color.Grey1, flexDirection: 'row', minHeight: 90 },
  speechBubble: { alignItems: 'flex-end', flexDirection: 'row' },
});
