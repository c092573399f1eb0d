/*
 * A pressable button in two shapes: a wide one with a title, and a round one for a single sign
 * such as "+".
 */
import { Pressable, StyleSheet, Text } from 'react-native';

interface ButtonProps {
  title: string;
  /** What a screen reader says when the title alone is too short. */
  label?: string;
  /**
   * Blocks presses and dims the button just as a press does.
   */
  isDisabled?: boolean;
  /**
   * Picks the box and the text style together, since the wide title is white and would hardly show
   * on the pale round background.
   */
  isRound?: boolean;
  onPress: () => void;
}

export const Button = ({ title, label, isDisabled, isRound, onPress }: ButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={isDisabled}
    onPress={onPress}
    style={({ pressed }) => [
      isRound ? styles.round : styles.wide,
      (pressed || isDisabled) && styles.dimmed,
    ]}
  >
    <Text style={isRound ? styles.sign : styles.title}>{title}</Text>
  </Pressable>
);

/**
 * The round radius is half of the 36 point side, which makes a circle.
 */
const styles = StyleSheet.create({
  wide: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 48,
    borderRadius: 12,
    backgroundColor: '#e1171e',
  },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: '#f8f5f2',
  },
  dimmed: { opacity: 0.5 },
  title: { color: '#ffffff', fontFamily: 'Inter-SemiBold', fontSize: 16 },
  sign: { color: '#e1171e', fontFamily: 'Inter-SemiBold', fontSize: 20, lineHeight: 22 },
});
