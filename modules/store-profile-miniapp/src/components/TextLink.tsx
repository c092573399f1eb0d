import { openLink } from 'lumtor-store-core';
import { Body2, Color, DimmingTouchable } from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';

interface TextLinkProps {
  title: string;
  /** Empty in the languages that have no such page. The link then opens nothing. */
  url: string;
  accessibilityHint?: string;
  testID: string;
}

export const TextLink = ({ title, url, ...props }: TextLinkProps) => (
  <DimmingTouchable
    {...props}
    accessibilityRole="link"
    onPress={() => url && openLink(url)}
    style={styles.link}
  >
    <Body2 style={styles.title}>{title}</Body2>
  </DimmingTouchable>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'center', padding: 12 },
  title: { color: Color.Grey3, textAlign: 'center', textDecorationLine: 'underline' },
});
