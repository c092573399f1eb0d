/*
 * Draws one child within an animated view, handing over the model's id to be compared with the
 * tile's label container reference.
 */
import type { DrawComponent } from '../../Drawing';
import { AnimationContainer } from './AnimationContainer';

export const drawAnimationContainer: DrawComponent<'ANIMATION_CONTAINER'> = (model, { draw }) => (
  <AnimationContainer
    presets={model.presets}
    referenceId={model.id}
    selectedPreset={model.selectedPreset}
  >
    {draw(model.child)}
  </AnimationContainer>
);
