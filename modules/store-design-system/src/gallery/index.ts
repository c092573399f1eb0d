export type { GalleryImage } from './GalleryImage';
export { ImageGallery, type ImageGalleryProps } from './ImageGallery';
