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
import {
  type AccessibilityProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { ariaProps } from '../accessibility';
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
} from '../image';

export interface StackProps
  extends PropsWithChildren,
    Pick<ViewStyle, 'height' | 'opacity' | 'paddingHorizontal' | 'paddingVertical' | 'width'>,
    Pick<
      AccessibilityProps,
      | 'accessibilityActions'
      | 'accessibilityElementsHidden'
      | 'accessibilityHint'
      | 'accessibilityLabel'
      | 'accessibilityRole'
      | 'accessible'
      | 'onAccessibilityAction'
    > {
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

type Flow = Pick<StackProps, 'alignContent' | 'alignment' | 'axis' | 'distribution' | 'wrap'>;

const flowStyles = new Map<string, ViewStyle>();

/** A screen has hundreds of stacks of a few kinds: each kind's style is registered once. */
const flowStyle = ({
  axis,
  alignment = 'START',
  distribution = 'START',
  alignContent,
  wrap = 'NO_WRAP',
}: Flow): ViewStyle => {
  const kind = `${axis} ${alignment} ${distribution} ${alignContent} ${wrap}`;
  let style = flowStyles.get(kind);
  if (!style) {
    style = StyleSheet.create({
      flow: {
        flexDirection: flexDirectionFromZML(axis),
        justifyContent: flexDistributionFromZML(distribution),
        alignItems: flexAlignmentFromZML(alignment),
        flexShrink: 1,
        flexWrap: flexWrapFromZML(wrap),
        alignContent: flexContentAlignmentFromZML(alignContent),
      },
    }).flow;
    flowStyles.set(kind, style);
  }
  return style;
};

const inShares = ({ axis, children }: Pick<StackProps, 'axis' | 'children'>) => {
  const style: ViewStyle = { flex: 1, flexDirection: flexDirectionFromZML(crossAxisFromZML(axis)) };
  return Children.toArray(children).map((child, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a share is a place, whoever stands in it
    <View key={position} style={style}>
      {child}
    </View>
  ));
};

/** A row or column that speaks the words of the markup's stacks. */
export const Stack = (props: StackProps) => {
  const { backgroundColor, height, opacity, padding, spacing, width } = props;
  const box: ViewStyle = { height, opacity, width };
  if (backgroundColor !== undefined) box.backgroundColor = ZMLColorFormatter(backgroundColor);
  if (padding) Object.assign(box, mapZMLPadding(padding));
  else {
    box.paddingHorizontal = props.paddingHorizontal;
    box.paddingVertical = props.paddingVertical;
  }
  if (spacing !== undefined) Object.assign(box, gapFromZML(spacing));

  return (
    <View
      {...ariaProps({
        accessibilityActions: props.accessibilityActions,
        accessibilityElementsHidden: props.accessibilityElementsHidden,
        accessibilityHint: props.accessibilityHint,
        accessibilityLabel: props.accessibilityLabel,
        accessibilityRole: props.accessibilityRole,
        accessible: props.accessible,
        onAccessibilityAction: props.onAccessibilityAction,
      })}
      style={[flowStyle(props), box, props.style]}
      testID={props.testID}
    >
      {props.distribution === 'FILL' ? inShares(props) : props.children}
    </View>
  );
};
