export type {
  StackAlignment,
  ZMLAction,
  ZMLActionEndpoint,
  ZMLActionEvent,
  ZMLActionOpen,
  ZMLActionURL,
  ZMLColor,
  ZMLComponentModel,
  ZMLImageDerivativeType,
  ZMLImageExtension,
  ZMLRoot,
} from 'lumtor-store-core';
export {
  ZMLActionOpenMethod,
  ZMLActionType,
  ZMLComponentType,
  ZMLFontWeight,
  ZMLImageResizeMode,
  ZMLPresentationBehaviorType,
  ZMLTextAlignment,
} from 'lumtor-store-core';
export { accessibilityPropsFromZML, accessibilityRoleFromZML } from './accessibility';
export { gapFromZML, hitSlopFromZML, mapZMLBorderRadius, mapZMLPadding, mapZMLShadow } from './box';
export { colorFromZML, isZMLThemeColor, ZMLColorFormatter, ZMLThemeColor } from './color';
export {
  crossAxisFromZML,
  flexAlignmentFromZML,
  flexContentAlignmentFromZML,
  flexDirectionFromZML,
  flexDistributionFromZML,
  flexWrapFromZML,
  sizingFromZML,
  ZMLSizeFlexibility,
} from './flex';
export {
  formatIconStyleFromZML,
  imagePlaceholderFromZML,
  imageResizeModeFromZML,
  imageStyleFromZML,
} from './image';
export { isComponent, isDismissableBehavior, isPresentationBehavior } from './modelGuards';
export { fontWeightFromZML, textAlignmentFromZML, textAttributesFromZML } from './text';
