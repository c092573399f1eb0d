export { calculateDimension } from './calculateDimension';
export { Image } from './Image';
export type { ImageHandle, ImageLoadEvent, ImageProps } from './ImageProps';
export {
  defaultPlaceholderConfiguration,
  type ImageConfiguration,
  type ImagePlaceholderConfiguration,
  type ImageResizeMode,
  type ImageSource,
} from './imageConfigurations';
export { type ImageRequest, imageSource } from './imageSource';
