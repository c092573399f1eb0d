import type { ZMLComponentModelOf } from 'lumtor-store-core';
import {
  Image,
  imagePlaceholderFromZML,
  imageResizeModeFromZML,
  imageSource,
  imageStyleFromZML,
} from '../../../image';

export interface DerivativeImageProps {
  model: ZMLComponentModelOf<'IMAGE'>;
}

/** An image of the service, asked for in about the size at which it is drawn. */
export const DerivativeImage = ({ model }: DerivativeImageProps) => (
  <Image
    imageConfiguration={{
      resizeMode: imageResizeModeFromZML(model.resizeMode),
      source: imageSource({ ...model, source: model.source ?? {} }),
    }}
    placeholderConfiguration={imagePlaceholderFromZML(model.placeholder)}
    style={imageStyleFromZML(model.height, model.width, model.aspectRatio)}
  />
);
