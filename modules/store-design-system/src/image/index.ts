export { calculateDimension } from './calculateDimension';
export { Image } from './Image';
export type { ImageLoadEvent, ImageProps, ImageView } from './ImageProps';
export {
  defaultPlaceholderConfiguration,
  type ImageConfiguration,
  type ImagePlaceholderConfiguration,
  type ImageResizeMode,
  type ImageSource,
} from './imageConfigurations';
export { type ImageRequest, imageSource } from './imageSource';
