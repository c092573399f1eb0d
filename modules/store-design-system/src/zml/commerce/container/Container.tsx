/*
 * Draws a View from flat box props and shares style objects between boxes that look alike.
 * `lookOf` turns the visible props into a text, the key under which the result of `styleOf` is
 * kept. A prop that `styleOf` reads must therefore also be in `lookOf`, or a box could get the
 * style of another that differs in just that prop.
 */
import type { ZMLBorderRadius, ZMLPadding, ZMLShadow } from 'lumtor-store-core';
import type { PropsWithChildren } from 'react';
import { View, type ViewStyle } from 'react-native';
import { type A11yProps, ariaProps } from '../../../accessibility';
import { createSharedStyles } from '../../../theme';
import { mapZMLBorderRadius, mapZMLPadding, mapZMLShadow } from '../../../zmlMappers';

export interface ContainerProps
  extends PropsWithChildren,
    Pick<
      ViewStyle,
      | 'aspectRatio'
      | 'backgroundColor'
      | 'borderColor'
      | 'borderWidth'
      | 'height'
      | 'opacity'
      | 'overflow'
      | 'pointerEvents'
      | 'width'
    >,
    A11yProps {
  /** Takes the box out of the flow, to these distances from its parent's edges. */
  absolutePosition?: ZMLPadding | null;
  borderRadius?: ZMLBorderRadius;
  padding?: ZMLPadding;
  shadow?: ZMLShadow;
}

/**
 * Props without a value stay undefined in the style, and the mapped parts are spread in only when
 * given. They come last, so a key they share with the plain props wins.
 */
const styleOf = ({
  absolutePosition: position,
  aspectRatio,
  backgroundColor,
  borderColor,
  borderRadius,
  borderWidth,
  height,
  opacity,
  overflow,
  padding,
  pointerEvents,
  shadow,
  width,
}: ContainerProps): ViewStyle => ({
  aspectRatio,
  backgroundColor,
  borderColor,
  borderWidth,
  height,
  opacity,
  overflow,
  pointerEvents,
  width,
  ...(padding && mapZMLPadding(padding)),
  ...(borderRadius && mapZMLBorderRadius(borderRadius)),
  ...(shadow && mapZMLShadow(shadow)),
  ...(position && {
    bottom: position.bottom,
    left: position.left,
    position: 'absolute',
    right: position.right,
    top: position.top,
  }),
});

/**
 * No edge gives an empty text, while four zeros give `0 0 0 0`, so the two stay apart.
 */
const edges = (edge: ZMLPadding | null | undefined) =>
  edge ? `${edge.top} ${edge.right} ${edge.bottom} ${edge.left}` : '';

/**
 * One radius for all corners is returned as it is, so 8 and four corners of 8 give different
 * texts. That costs a second entry but draws the same.
 */
const corners = (radius: ZMLBorderRadius | undefined) =>
  typeof radius === 'object'
    ? `${radius.topLeft} ${radius.topRight} ${radius.bottomRight} ${radius.bottomLeft}`
    : radius;

/** Two boxes that look the same have the same text. */
const lookOf = (props: ContainerProps): string => {
  // The spaces keep neighbours apart: width 1 with height 12 must not read like width 11 with
  // height 2.
  const size = `${props.width} ${props.height} ${props.aspectRatio} ${edges(props.padding)}`;
  const border = `${props.borderWidth} ${String(props.borderColor)} ${corners(props.borderRadius)}`;
  const paint = `${String(props.backgroundColor)} ${props.opacity} ${props.overflow}`;
  const look = `${size}|${border}|${paint}|${props.pointerEvents}|${edges(props.absolutePosition)}`;
  // Only boxes with a shadow pay for the serialising.
  return props.shadow ? `${look}|${JSON.stringify(props.shadow)}` : look;
};

/**
 * Lives outside the component, so all containers share it.
 */
const styles = createSharedStyles<ViewStyle>();

/** The plain box of the markup. */
export const Container = (props: ContainerProps) => {
  // `styleOf` runs only when no style is found for this text. Accessibility props and children do
  // not enter the style and so are left out of the text.
  const look = lookOf(props);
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
      style={styles.get(look) ?? styles.add(look, styleOf(props))}
    >
      {props.children}
    </View>
  );
};
