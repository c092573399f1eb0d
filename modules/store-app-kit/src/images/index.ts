export { type ResizedImage, type ResizeOptions, resizeImage } from './resizeImage';
