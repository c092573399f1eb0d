import {
  Body1,
  Body2,
  DimmingTouchable,
  Header2,
  RichText,
  TextType,
  type TypedTextProps,
} from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';

export const Title = ({ style, ...props }: TypedTextProps) => (
  <Header2 accessibilityRole="header" {...props} style={[styles.centered, style]} />
);

export const Subtitle = ({ style, ...props }: TypedTextProps) => (
  <Body1 {...props} style={[styles.centered, style]} />
);

export const RichSubtitle = (props: { markdown: string; testID?: string }) => (
  // On small phones the illustration has to shrink instead of the text, which would be cut.
  <RichText flexShrink={0} textAlignment="CENTER" textType={TextType.Body1} {...props} />
);

interface TextLinkProps {
  title: string;
  onPress: () => void;
  accessibilityHint?: string;
  accessibilityRole?: 'button' | 'link';
  disabled?: boolean;
  testID?: string;
}

/** The underlined second choice next to a screen's main button. */
export const TextLink = ({ onPress, title, ...props }: TextLinkProps) => (
  <DimmingTouchable {...props} onPress={() => onPress()} style={styles.link}>
    <Body2 style={[styles.centered, styles.underlined]}>{title}</Body2>
  </DimmingTouchable>
);

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 8 },
  underlined: { textDecorationLine: 'underline' },
});
