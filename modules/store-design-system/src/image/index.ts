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
export { accessibilityPropsFromZML } from './accessibilityPropsFromZML';
export { accessibilityRoleFromZML } from './accessibilityRoleFromZML';
export {
  gapFromZML,
  hitSlopFromZML,
  mapZMLBorderRadius,
  mapZMLPadding,
  mapZMLShadow,
} from './boxFromZML';
export { calculateDimension } from './calculateDimension';
export { colorFromZML, isZMLThemeColor, ZMLColorFormatter } from './colorFromZML';
export {
  crossAxisFromZML,
  flexAlignmentFromZML,
  flexContentAlignmentFromZML,
  flexDirectionFromZML,
  flexDistributionFromZML,
  flexWrapFromZML,
} from './flexFromZML';
export { Image } from './Image';
export type { ImageLoadEvent, ImageProps, ImageView } from './ImageProps';
export {
  defaultPlaceholderConfiguration,
  type ImageConfiguration,
  type ImagePlaceholderConfiguration,
  type ImageResizeMode,
  type ImageSource,
} from './imageConfigurations';
export {
  formatIconStyleFromZML,
  imagePlaceholderFromZML,
  imageResizeModeFromZML,
  imageStyleFromZML,
} from './imageFromZML';
export { type ImageRequest, imageSource } from './imageSource';
export { isComponent, isDismissableBehavior, isPresentationBehavior } from './modelKinds';
export { sizingFromZML, ZMLSizeFlexibility } from './sizingFromZML';
export { fontWeightFromZML, textAlignmentFromZML, textAttributesFromZML } from './textFromZML';
export { ZMLThemeColor } from './ZMLThemeColor';
