import type { ZMLBorderRadius, ZMLPadding, ZMLShadow } from 'lumtor-store-core';
import type { PropsWithChildren } from 'react';
import { type AccessibilityProps, View, type ViewProps, type ViewStyle } from 'react-native';
import { ariaProps } from '../../../accessibility';
import { mapZMLBorderRadius, mapZMLPadding, mapZMLShadow } from '../../../image';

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
      | 'width'
    >,
    Pick<
      AccessibilityProps,
      | 'accessibilityActions'
      | 'accessibilityElementsHidden'
      | 'accessibilityHint'
      | 'accessibilityLabel'
      | 'accessibilityRole'
      | 'accessible'
      | 'onAccessibilityAction'
    >,
    Pick<ViewProps, 'pointerEvents'> {
  /** Takes the box out of the flow, to these distances from its parent's edges. */
  absolutePosition?: ZMLPadding | null;
  borderRadius?: ZMLBorderRadius;
  padding?: ZMLPadding;
  shadow?: ZMLShadow;
}

const styleOf = ({
  absolutePosition,
  aspectRatio,
  backgroundColor,
  borderColor,
  borderRadius,
  borderWidth,
  height,
  opacity,
  overflow,
  padding,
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
  width,
  ...(padding && mapZMLPadding(padding)),
  ...(borderRadius && mapZMLBorderRadius(borderRadius)),
  ...(shadow && mapZMLShadow(shadow)),
  ...(absolutePosition && { position: 'absolute', ...absolutePosition }),
});

/** The plain box of the markup. */
export const Container = (props: ContainerProps) => (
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
    pointerEvents={props.pointerEvents}
    style={styleOf(props)}
  >
    {props.children}
  </View>
);
