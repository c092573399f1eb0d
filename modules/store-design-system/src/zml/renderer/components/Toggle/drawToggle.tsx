/*
 * Draws a switch with the model's value, and passes changes to the model's callback if that is a
 * function.
 */
import { accessibilityRoleFromZML, ZMLColorFormatter } from '../../../../zmlMappers';
import { Toggle } from '../../../commerce';
import { functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';

/**
 * The accessibility fields are handed over one by one, without asking whether a screen reader is
 * on; the role alone is converted. The border color goes through as it stands, while the other
 * colors pass the formatter.
 */
export const drawToggle: DrawComponent<'TOGGLE'> = (model) => (
  <Toggle
    accessibilityActions={model.accessibilityActions}
    accessibilityHint={model.accessibilityHint}
    accessibilityLabel={model.accessibilityLabel}
    accessibilityRole={accessibilityRoleFromZML(model.accessibilityRole)}
    accessible={model.accessible}
    activeBackgroundColor={ZMLColorFormatter(model.activeBackgroundColor)}
    backgroundColor={ZMLColorFormatter(model.backgroundColor)}
    borderColor={model.borderColor}
    borderWidth={model.borderWidth}
    disabled={model.disabled}
    height={model.height}
    onChange={functionOf(model.onChange)}
    testID={model.testID}
    thumbColor={ZMLColorFormatter(model.thumbColor)}
    value={model.value}
    width={model.width}
  />
);
