export { Image } from './Image';
export type { ImageHandle, ImageLoadEvent, ImageProps } from './ImageProps';
export {
  defaultPlaceholderConfiguration,
  type ImagePlaceholderConfiguration,
  type ImageResizeMode,
  type ImageSource,
} from './ImageProps';
export { calculateDimension, imageSource } from './imageSource';
