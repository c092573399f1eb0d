import type {
  StackAlignment,
  StackAxis,
  StackContentAlignment,
  StackDistribution,
  StackWrap,
  ZMLColor,
  ZMLGap,
  ZMLPadding,
} from 'lumtor-store-core';
import { Children, type PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type A11yProps, ariaProps } from '../accessibility';
import { createSharedStyles } from '../theme';
import {
  crossAxisFromZML,
  flexAlignmentFromZML,
  flexContentAlignmentFromZML,
  flexDirectionFromZML,
  flexDistributionFromZML,
  flexWrapFromZML,
  gapFromZML,
  mapZMLPadding,
  ZMLColorFormatter,
} from '../zmlMappers';

export interface StackProps
  extends PropsWithChildren,
    Pick<ViewStyle, 'height' | 'opacity' | 'paddingHorizontal' | 'paddingVertical' | 'width'>,
    A11yProps {
  axis?: StackAxis;
  /** Across the axis. */
  alignment?: StackAlignment;
  /** Along the axis; "FILL" gives each child an equal share. */
  distribution?: StackDistribution;
  /** Of wrapped lines. */
  alignContent?: StackContentAlignment;
  wrap?: StackWrap;
  spacing?: ZMLGap;
  /** In place of `paddingHorizontal` and `paddingVertical`. */
  padding?: ZMLPadding;
  backgroundColor?: ZMLColor;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const styleOf = ({
  alignContent,
  alignment = 'START',
  axis,
  backgroundColor,
  distribution = 'START',
  height,
  opacity,
  padding,
  paddingHorizontal,
  paddingVertical,
  spacing,
  width,
  wrap = 'NO_WRAP',
}: StackProps): ViewStyle => ({
  backgroundColor: ZMLColorFormatter(backgroundColor),
  flexDirection: flexDirectionFromZML(axis),
  height,
  justifyContent: flexDistributionFromZML(distribution),
  alignItems: flexAlignmentFromZML(alignment),
  flexShrink: 1,
  opacity,
  width,
  flexWrap: flexWrapFromZML(wrap),
  alignContent: flexContentAlignmentFromZML(alignContent),
  ...(padding ? mapZMLPadding(padding) : { paddingHorizontal, paddingVertical }),
  ...(spacing !== undefined && gapFromZML(spacing)),
});

const lookOf = (props: StackProps): string => {
  const { padding, spacing } = props;
  const inside = padding
    ? `${padding.top},${padding.right},${padding.bottom},${padding.left}`
    : `${props.paddingVertical},${props.paddingHorizontal}`;
  const gap = typeof spacing === 'object' ? `${spacing.vertical},${spacing.horizontal}` : spacing;
  const flow = `${props.axis} ${props.alignment} ${props.distribution} ${props.alignContent} ${props.wrap}`;
  return `${flow} ${props.width} ${props.height} ${inside} ${gap} ${props.backgroundColor} ${props.opacity}`;
};

const styles = createSharedStyles<ViewStyle>();

const inShares = ({ axis, children }: Pick<StackProps, 'axis' | 'children'>) => {
  const style: ViewStyle = { flex: 1, flexDirection: flexDirectionFromZML(crossAxisFromZML(axis)) };
  return Children.toArray(children).map((child, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a share is a place, whoever stands in it
    <View key={position} style={style}>
      {child}
    </View>
  ));
};

const spokenPropsOf = ({
  accessibilityActions,
  accessibilityElementsHidden,
  accessibilityHint,
  accessibilityLabel,
  accessibilityRole,
  accessible,
  onAccessibilityAction,
}: A11yProps) => {
  const spoken = {
    accessibilityActions,
    accessibilityElementsHidden,
    accessibilityHint,
    accessibilityLabel,
    accessibilityRole,
    accessible,
    onAccessibilityAction,
  };
  // Most stacks only lay out.
  return Object.values(spoken).some((value) => value !== undefined) ? ariaProps(spoken) : undefined;
};

/** A row or column that speaks the words of the markup's stacks. */
export const Stack = (props: StackProps) => {
  const look = lookOf(props);
  const style = styles.get(look) ?? styles.add(look, styleOf(props));
  return (
    <View
      {...spokenPropsOf(props)}
      style={props.style ? [style, props.style] : style}
      testID={props.testID}
    >
      {props.distribution === 'FILL' ? inShares(props) : props.children}
    </View>
  );
};
