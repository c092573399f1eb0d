export { Image } from './Image';
export type { ImageHandle, ImageLoadEvent, ImageProps } from './ImageProps';
export {
  defaultPlaceholderConfiguration,
  type ImageConfiguration,
  type ImagePlaceholderConfiguration,
  type ImageResizeMode,
  type ImageSource,
} from './ImageProps';
export { calculateDimension, type ImageRequest, imageSource } from './imageSource';
