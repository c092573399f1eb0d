/*
 * Draws the stepper for a selling unit's quantity.
 */
import { StepperContainer } from '../../../commerce';
import { actionOf, functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';

/**
 * The two presses are made with the drawing at hand, while collapsing and expanding take just the
 * function in their field. The remove button of the collapsed state stays off unless the model
 * asks for it.
 */
export const drawStepper: DrawComponent<'STEPPER'> = (model, drawing) => (
  <StepperContainer
    borderRadius={model.borderRadius}
    color={model.color}
    height={model.height}
    onCollapse={functionOf(model.onCollapse)}
    onDecrementPress={actionOf(model.onDecrementPress, drawing)}
    onExpand={functionOf(model.onExpand)}
    onIncrementPress={actionOf(model.onIncrementPress, drawing)}
    sellingUnitId={model.sellingUnitId}
    showCollapsed={model.showCollapsed}
    showCollapsedRemoveButton={model.showCollapsedRemoveButton ?? false}
    textType={model.textType}
  />
);
