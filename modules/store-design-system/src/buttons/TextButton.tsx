/*
 * Shows a title as a pressable text without a box of its own. Accessibility props are picked out
 * for the touchable, and colour and decoration go to the text.
 */
import { StyleSheet, type TextStyle } from 'react-native';
import { type A11yProps, getAccessibilityProps } from '../accessibility';
import { Subtitle1 } from '../theme';
import { DimmingTouchable } from './DimmingTouchable';

interface TextButtonProps extends A11yProps {
  title?: string;
  /**
   * When undefined it is kept out of the style, so that the colour of `Subtitle1` remains.
   */
  color?: string;
  textDecoration?: TextStyle['textDecorationLine'];
  onPress?: () => void;
  testID?: string;
}

/**
 * A title 20 high takes presses over 16 + 20 + 16 = 52.
 */
const hitSlop = { bottom: 16, left: 12, right: 12, top: 16 };

export const TextButton = ({
  color,
  onPress,
  testID,
  textDecoration,
  title,
  ...props
}: TextButtonProps) => (
  <DimmingTouchable
    {...getAccessibilityProps(props)}
    hitSlop={hitSlop}
    needsPause
    onPress={onPress}
    style={styles.button}
    testID={testID}
  >
    <Subtitle1 style={[{ textDecorationLine: textDecoration }, color !== undefined && { color }]}>
      {title}
    </Subtitle1>
  </DimmingTouchable>
);

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
