import { type AccessibilityProps, StyleSheet, type TextStyle } from 'react-native';
import { Subtitle1 } from '../theme';
import { DimmingTouchable } from './DimmingTouchable';

export interface TextButtonProps
  extends Pick<
    AccessibilityProps,
    | 'accessibilityActions'
    | 'accessibilityElementsHidden'
    | 'accessibilityHint'
    | 'accessibilityLabel'
    | 'accessibilityRole'
    | 'accessible'
    | 'onAccessibilityAction'
  > {
  title?: string;
  color?: string;
  textDecoration?: TextStyle['textDecorationLine'];
  onPress?: () => void;
  testID?: string;
}

const reach = { bottom: 16, left: 12, right: 12, top: 16 };

export const TextButton = (props: TextButtonProps) => (
  <DimmingTouchable
    accessibilityActions={props.accessibilityActions}
    accessibilityElementsHidden={props.accessibilityElementsHidden}
    accessibilityHint={props.accessibilityHint}
    accessibilityLabel={props.accessibilityLabel}
    accessibilityRole={props.accessibilityRole ?? 'button'}
    accessible={props.accessible}
    hitSlop={reach}
    onAccessibilityAction={props.onAccessibilityAction}
    onPress={props.onPress}
    style={styles.button}
    testID={props.testID}
  >
    <Subtitle1
      style={[
        { textDecorationLine: props.textDecoration },
        props.color !== undefined && { color: props.color },
      ]}
    >
      {props.title}
    </Subtitle1>
  </DimmingTouchable>
);

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
