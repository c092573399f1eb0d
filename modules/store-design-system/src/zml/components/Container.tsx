/*
 * Renders a view whose style comes from a cache shared by all containers. The props that affect
 * the style are turned into a string key, and a style is built and added when the cache has none
 * for that key. Accessibility props and children go straight to the view and have no part in the
 * key.
 */
import type { ZMLBorderRadius, ZMLPadding, ZMLShadow } from 'lumtor-store-core';
import type { PropsWithChildren } from 'react';
import { View, type ViewStyle } from 'react-native';
import { type A11yProps, ariaProps } from '../../accessibility';
import { createSharedStyles } from '../../theme';
import { mapZMLBorderRadius, mapZMLPadding, mapZMLShadow } from '../../zmlMappers';

/**
 * A new style prop has to be added here, in createStyle and in getStyleKey. Left out of the key,
 * it would let two containers with different values share one style.
 */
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
  /** Positions the view absolutely, at these offsets from its parent's edges. */
  absolutePosition?: ZMLPadding | null;
  borderRadius?: ZMLBorderRadius;
  padding?: ZMLPadding;
  shadow?: ZMLShadow;
}

/**
 * Runs when the key is not in the cache yet. A group that is missing, null or 0 spreads to
 * nothing, so a radius of 0 sets no corners.
 */
const createStyle = ({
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
 * Each edge has a fixed place, and a missing one is written out: a left of 4 gives "undefined
 * undefined undefined 4".
 */
const edgesKey = (edge: ZMLPadding | null | undefined) =>
  edge ? `${edge.top} ${edge.right} ${edge.bottom} ${edge.left}` : '';

/**
 * A single radius stays a number, so 8 gives "8" in the key and cannot be mistaken for four
 * corners.
 */
const cornersKey = (radius: ZMLBorderRadius | undefined) =>
  typeof radius === 'object'
    ? `${radius.topLeft} ${radius.topRight} ${radius.bottomRight} ${radius.bottomLeft}`
    : radius;

/** The style cache key: equal for props that give an equal style. */
const getStyleKey = (props: ContainerProps): string => {
  // The separators keep neighbours apart: a width of 1 and height of 23 must not read like 12 and
  // 3.
  const size = `${props.width} ${props.height} ${props.aspectRatio} ${edgesKey(props.padding)}`;
  const border = `${props.borderWidth} ${String(props.borderColor)} ${cornersKey(props.borderRadius)}`;
  const paint = `${String(props.backgroundColor)} ${props.opacity} ${props.overflow}`;
  const key = `${size}|${border}|${paint}|${props.pointerEvents}|${edgesKey(props.absolutePosition)}`;
  // JSON covers the nested offset as well. It follows the order of the properties, so equal
  // shadows written in another order get separate keys, each with a correct style.
  return props.shadow ? `${key}|${JSON.stringify(props.shadow)}` : key;
};

/**
 * Lives as long as the module. Its styles are shared between views, so they must not be changed
 * after they are added.
 */
const styles = createSharedStyles<ViewStyle>();

/** The view behind CONTAINER and BOX. */
export const Container = (props: ContainerProps) => {
  const key = getStyleKey(props);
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
      style={styles.get(key) ?? styles.add(key, createStyle(props))}
    >
      {props.children}
    </View>
  );
};
