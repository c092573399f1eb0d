import type { ZMLBorderRadius, ZMLGap, ZMLHitSlop, ZMLPadding, ZMLShadow } from 'lumtor-store-core';
import { type Insets, Platform, type ViewStyle } from 'react-native';
import { ZMLColorFormatter } from './color';

export const mapZMLPadding = (padding: ZMLPadding): ViewStyle => ({
  paddingTop: padding.top,
  paddingBottom: padding.bottom,
  paddingLeft: padding.left,
  paddingRight: padding.right,
});

export const mapZMLBorderRadius = (radius: ZMLBorderRadius): ViewStyle =>
  typeof radius === 'number'
    ? { borderRadius: radius }
    : {
        borderTopLeftRadius: radius.topLeft,
        borderTopRightRadius: radius.topRight,
        borderBottomLeftRadius: radius.bottomLeft,
        borderBottomRightRadius: radius.bottomRight,
      };

export const mapZMLShadow = (shadow: ZMLShadow): ViewStyle => {
  const shadowColor = ZMLColorFormatter(shadow.color);
  // Android uses `elevation` instead of the shadow props.
  return Platform.OS === 'android'
    ? { elevation: shadow.elevation ?? 0, shadowColor }
    : {
        shadowColor,
        shadowOffset: { width: shadow.offset?.width ?? 0, height: shadow.offset?.height ?? 0 },
        shadowOpacity: shadow.opacity ?? 0,
        shadowRadius: shadow.radius ?? 0,
      };
};

export const gapFromZML = (gap: ZMLGap): ViewStyle =>
  typeof gap === 'number' ? { gap } : { rowGap: gap.vertical, columnGap: gap.horizontal };

export const hitSlopFromZML = ({ vertical, horizontal }: ZMLHitSlop): Insets => ({
  top: vertical,
  bottom: vertical,
  left: horizontal,
  right: horizontal,
});
