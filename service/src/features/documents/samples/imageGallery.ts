/*
 * Builds two galleries, one with four pictures and one with a single picture, wrapping each id in
 * an object.
 */
import { variants } from '../../../markup';

const gallery = (ids: string[], fields = {}) => ({
  type: 'IMAGE_GALLERY',
  activeThumbnailBackgroundColor: 'GREEN5',
  height: 260,
  images: ids.map((imageId) => ({ imageId })),
  inactiveThumbnailBackgroundColor: 'GREY1',
  width: 288,
  ...fields,
});

/**
 * The selected index counts from zero, so 1 starts the gallery at mozzarella.
 */
export const imageGallery = () =>
  variants('Image gallery', {
    'several pictures, the second one first': gallery(
      ['tomatoes', 'mozzarella', 'olive-oil', 'bread'],
      {
        initialSelectedIndex: 1,
        zoomEnabled: true,
      },
    ),
    'a single picture': gallery(['cheese']),
  });
