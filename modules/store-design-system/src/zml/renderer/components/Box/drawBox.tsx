import type { DrawComponent } from '../../Drawing';
import { drawContainer } from '../Container/drawContainer';

/** A container that fills its parent unless it has a size. */
export const drawBox: DrawComponent<'BOX'> = (model, drawing) =>
  drawContainer(
    {
      ...model,
      height: model.height ?? '100%',
      type: 'CONTAINER',
      width: model.width ?? '100%',
    },
    drawing,
  );
