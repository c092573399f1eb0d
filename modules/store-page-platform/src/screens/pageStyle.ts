import { Color, colorFromZML, colorWithOpacity } from 'lumtor-store-design-system';
import type { EdgeInsets } from 'react-native-safe-area-context';
import type { PagePresentation, SafeAreaEdges } from '../document';

/** The opacity only applies to theme colours: any other can carry its own. */
export const getPageBackgroundColor = (style: PagePresentation['style']): string => {
  if (!style?.backgroundColor) return Color.Grey1;
  const themeColor = colorFromZML(style.backgroundColor);
  return themeColor ? colorWithOpacity(themeColor, style.opacity ?? 1) : style.backgroundColor;
};

const applies = (edge: string | undefined) => edge === 'additive' || edge === 'maximum';

/** Only the bottom inset applies unless the page says otherwise. */
export const pagePadding = (insets: EdgeInsets, edges?: SafeAreaEdges, forceTop = false) => ({
  paddingBottom: applies(edges?.bottom ?? 'additive') ? insets.bottom : 0,
  paddingLeft: applies(edges?.left) ? insets.left : 0,
  paddingRight: applies(edges?.right) ? insets.right : 0,
  paddingTop: forceTop || applies(edges?.top) ? insets.top : 0,
});
