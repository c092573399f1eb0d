/*
 * Makes one drawn child pressable, with the color, opacity and scale that it takes while active.
 */
import { Touchable } from '../../../../layout';
import { ZMLColorFormatter } from '../../../../zmlMappers';
import { pressOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';
import { spokenProps } from '../../spokenProps';

/**
 * The spoken props are spread first, so disabled, testID and the other props named here win over
 * theirs.
 */
export const drawTouchable: DrawComponent<'TOUCHABLE'> = (model, drawing) => (
  <Touchable
    {...spokenProps(model, drawing)}
    activeColor={ZMLColorFormatter(model.activeColor)}
    activeOpacity={model.activeOpacity}
    activeScale={model.activeScale}
    backgroundColor={ZMLColorFormatter(model.backgroundColor)}
    borderRadius={model.borderRadius}
    disabled={model.disabled}
    hitSlop={model.hitSlop}
    onPress={pressOf(model.onPress, drawing)}
    testID={model.testID}
  >
    {drawing.draw(model.child)}
  </Touchable>
);
