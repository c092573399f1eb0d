export interface GalleryImage {
  /** The server's id of the picture. */
  imageId: string;
}
