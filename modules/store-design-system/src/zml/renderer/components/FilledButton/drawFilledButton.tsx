/*
 * Draws a button whose title is the model's markdown, with an optional drawn component on either
 * side of it.
 */
import { FilledButtonWithAffixes } from '../../../../buttons';
import { accessibilityPropsFromZML, ZMLColorFormatter } from '../../../../zmlMappers';
import { pressOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';

/**
 * The accessibility props are spread first, so that named props below win. The press is made with
 * the whole drawing, not from the model's field alone.
 */
export const drawFilledButton: DrawComponent<'FILLED_BUTTON'> = (model, drawing) => (
  <FilledButtonWithAffixes
    {...accessibilityPropsFromZML(model, drawing.isScreenReaderEnabled, drawing.onAction)}
    borderRadius={model.borderRadius}
    disabled={model.disabled}
    fillColor={ZMLColorFormatter(model.fillColor)}
    height={model.height}
    leftAffix={drawing.draw(model.leftAffix)}
    onPress={pressOf(model.onPress, drawing)}
    rightAffix={drawing.draw(model.rightAffix)}
    testID={model.testID}
    textAlignment={model.textAlignment}
    textAttributes={model.textAttributes}
    textType={model.textType}
    title={model.markdown}
  />
);
