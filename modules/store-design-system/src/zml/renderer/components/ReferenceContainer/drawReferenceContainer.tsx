/*
 * Draws one child within a view that is handed out under the model's id.
 */
import type { DrawComponent } from '../../Drawing';
import { ReferenceContainer } from './ReferenceContainer';

export const drawReferenceContainer: DrawComponent<'REFERENCE_CONTAINER'> = (model, { draw }) => (
  <ReferenceContainer referenceId={model.id}>{draw(model.child)}</ReferenceContainer>
);
