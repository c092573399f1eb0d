import {
  Color,
  DimmingTouchable,
  type DimmingTouchableProps,
  pressOnSpace,
  Subtitle1,
} from 'lumtor-store-design-system';
import { memo, type Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import { BUTTON_FIXED_WIDTH } from '../../model/constants';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';

export interface ButtonProps
  extends Pick<DimmingTouchableProps, 'accessibilityHint' | 'accessibilityLabel' | 'testID'> {
  ref?: Ref<View>;
  title: string;
  tabIndex?: 0 | -1;
  /** Setting it, to either value, presents the button to screen readers as a radio button. */
  selected?: boolean;
  width?: keyof typeof widths;
  borderRadius?: number;
  paddingHorizontal?: number;
  paddingVertical?: number;
  onPress: () => void;
}

/** Not built on `FilledButtonWithAffixes`, which would parse a customer's name as markdown. */
export const Button = memo(
  ({
    borderRadius = 12,
    paddingHorizontal = 14,
    paddingVertical = 16,
    selected,
    testID,
    title,
    width = 'full-width',
    ...props
  }: ButtonProps) => (
    <DimmingTouchable
      {...props}
      {...(selected !== undefined && {
        accessibilityRole: 'radio',
        accessibilityState: { checked: selected },
        ...pressOnSpace(props.onPress),
      })}
      style={[
        styles.button,
        selected && styles.selected,
        widths[width],
        { borderRadius, paddingHorizontal, paddingVertical },
      ]}
      testID={TestIDs.Generic.selectedWithBaseId(testID, selected)}
    >
      <Subtitle1 numberOfLines={1} style={selected ? styles.selectedTitle : styles.title}>
        {title}
      </Subtitle1>
    </DimmingTouchable>
  ),
);

const widths = StyleSheet.create({
  auto: { alignSelf: 'flex-start', maxWidth: '100%' },
  fixed: { alignSelf: 'flex-start', width: BUTTON_FIXED_WIDTH },
  'full-width': { flex: 1 },
});

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Color.White,
    borderColor: Color.Grey2,
    borderWidth: 1,
  },
  selected: { backgroundColor: Color.Grey5, borderColor: Color.Grey5 },
  selectedTitle: { color: Color.White },
  title: { color: Color.Grey5 },
});
