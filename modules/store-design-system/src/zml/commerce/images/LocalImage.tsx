/*
 * Draws an image from bytes in the document itself, through a data address. As there is no size to
 * request, it can render at once, without the measuring that service images may need.
 */
import type { ZMLComponentModelOf } from 'lumtor-store-core';
import { memo } from 'react';
import { Image } from '../../../image';
import {
  imagePlaceholderFromZML,
  imageResizeModeFromZML,
  imageStyleFromZML,
} from '../../../zmlMappers';

export interface LocalImageProps {
  /**
   * Gives the size, resize mode and placeholder; its `source` is not read here.
   */
  model: ZMLComponentModelOf<'IMAGE'>;
  /** A GIF in base64, from the document's `images`. */
  localImageSource: string;
}

/** An image that the document carries itself. */
export const LocalImage = memo(({ localImageSource, model }: LocalImageProps) => (
  <Image
    imageConfiguration={{
      resizeMode: imageResizeModeFromZML(model.resizeMode),
      source: { uri: `data:image/gif;base64,${localImageSource}` },
    }}
    placeholderConfiguration={imagePlaceholderFromZML(model.placeholder)}
    style={imageStyleFromZML(model.height, model.width, model.aspectRatio)}
  />
));
