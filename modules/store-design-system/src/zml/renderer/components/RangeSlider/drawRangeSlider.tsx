import { accessibilityPropsFromZML, ZMLColorFormatter } from '../../../../image';
import { RangeSlider } from '../../../commerce';
import { functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';

export const drawRangeSlider: DrawComponent<'RANGE_SLIDER'> = (model, drawing) => (
  <RangeSlider
    {...accessibilityPropsFromZML(model, drawing.isScreenReaderEnabled, drawing.onAction)}
    disabled={model.disabled}
    disabledOpacity={model.disabledOpacity}
    height={model.height}
    max={model.max}
    maxThumbComponent={drawing.draw(model.maxThumbComponent)}
    maxValue={model.maxValue}
    min={model.min}
    minThumbComponent={drawing.draw(model.minThumbComponent)}
    minValue={model.minValue}
    onChange={functionOf(model.onChange)}
    step={model.step}
    trackActiveColor={ZMLColorFormatter(model.trackActiveColor)}
    trackBackgroundColor={ZMLColorFormatter(model.trackBackgroundColor)}
    trackBorderRadius={model.trackBorderRadius}
    trackHeight={model.trackHeight}
    width={model.width}
  />
);
