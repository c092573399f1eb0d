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
  /** Cross-axis alignment. */
  alignment?: StackAlignment;
  /** Main-axis distribution; "FILL" gives each child an equal share. */
  distribution?: StackDistribution;
  /** Alignment of wrapped lines. */
  alignContent?: StackContentAlignment;
  wrap?: StackWrap;
  spacing?: ZMLGap;
  /** Overrides `paddingHorizontal` and `paddingVertical`. */
  padding?: ZMLPadding;
  backgroundColor?: ZMLColor;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const createStyle = ({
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

const getStyleKey = (props: StackProps): string => {
  const { padding, spacing } = props;
  const paddings = padding
    ? `${padding.top},${padding.right},${padding.bottom},${padding.left}`
    : `${props.paddingVertical},${props.paddingHorizontal}`;
  const gap = typeof spacing === 'object' ? `${spacing.vertical},${spacing.horizontal}` : spacing;
  const flow = `${props.axis} ${props.alignment} ${props.distribution} ${props.alignContent} ${props.wrap}`;
  return `${flow} ${props.width} ${props.height} ${paddings} ${gap} ${props.backgroundColor} ${props.opacity}`;
};

const styleCache = createSharedStyles<ViewStyle>();

const wrapInEqualShares = ({ axis, children }: Pick<StackProps, 'axis' | 'children'>) => {
  const style: ViewStyle = { flex: 1, flexDirection: flexDirectionFromZML(crossAxisFromZML(axis)) };
  return Children.toArray(children).map((child, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the wrappers are positional
    <View key={index} style={style}>
      {child}
    </View>
  ));
};

const getA11yProps = ({
  accessibilityActions,
  accessibilityElementsHidden,
  accessibilityHint,
  accessibilityLabel,
  accessibilityRole,
  accessible,
  onAccessibilityAction,
}: A11yProps) => {
  const a11yProps = {
    accessibilityActions,
    accessibilityElementsHidden,
    accessibilityHint,
    accessibilityLabel,
    accessibilityRole,
    accessible,
    onAccessibilityAction,
  };
  // Fast path: most stacks have no accessibility props.
  return Object.values(a11yProps).some((value) => value !== undefined)
    ? ariaProps(a11yProps)
    : undefined;
};

/** A flexbox row or column whose props match the markup's STACK component. */
export const Stack = (props: StackProps) => {
  const styleKey = getStyleKey(props);
  const style = styleCache.get(styleKey) ?? styleCache.add(styleKey, createStyle(props));
  return (
    <View
      {...getA11yProps(props)}
      style={props.style ? [style, props.style] : style}
      testID={props.testID}
    >
      {props.distribution === 'FILL' ? wrapInEqualShares(props) : props.children}
    </View>
  );
};
