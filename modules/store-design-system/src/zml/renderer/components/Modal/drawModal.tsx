/*
 * Draws a modal around one child; the model's isVisible is passed on, so the document decides
 * whether it shows.
 */
import { pressOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';
import { ZMLModalView } from './ZMLModalView';

export const drawModal: DrawComponent<'MODAL'> = (model, drawing) => (
  <ZMLModalView
    avoidKeyboard={model.avoidKeyboard}
    isVisible={model.isVisible}
    onDismiss={pressOf(model.onDismiss, drawing)}
  >
    {drawing.draw(model.child)}
  </ZMLModalView>
);
