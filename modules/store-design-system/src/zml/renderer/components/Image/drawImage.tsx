/*
 * Draws a picture that came along with the document if there is one under its source id, and
 * otherwise leaves the model to DerivativeImage.
 */
import { DerivativeImage, LocalImage } from '../../../commerce';
import type { DrawComponent } from '../../Drawing';

export const drawImage: DrawComponent<'IMAGE'> = (model, { images }) => {
  const id = model.source?.id;
  // The own-property check keeps an id such as "toString" from finding what every object inherits.
  const inline = id && Object.hasOwn(images, id) && images[id];
  return inline ? (
    <LocalImage localImageSource={inline} model={model} />
  ) : (
    <DerivativeImage model={model} />
  );
};
