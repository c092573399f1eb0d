/*
 * Draws a gallery in which the model's height and width size the container and its
 * initialSelectedIndex picks the first image.
 */
import { ImageGallery } from '../../../../gallery';
import { functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';

/**
 * Without images the gallery gets an empty list, and zoom stays off unless the model turns it on.
 */
export const drawImageGallery: DrawComponent<'IMAGE_GALLERY'> = (model) => (
  <ImageGallery
    activeThumbnailBackgroundColor={model.activeThumbnailBackgroundColor}
    containerHeight={model.height}
    containerWidth={model.width}
    images={model.images ?? []}
    inactiveThumbnailBackgroundColor={model.inactiveThumbnailBackgroundColor}
    initialSelectedImageIndex={model.initialSelectedIndex}
    onMainImagePress={functionOf(model.onMainImagePress)}
    zoomEnabled={model.zoomEnabled ?? false}
  />
);
