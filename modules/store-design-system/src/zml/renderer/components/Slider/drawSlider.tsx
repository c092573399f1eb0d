import { accessibilityPropsFromZML, ZMLColorFormatter } from '../../../../image';
import { Slider } from '../../../../slider';
import { functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';

export const drawSlider: DrawComponent<'SLIDER'> = (model, drawing) => (
  <Slider
    {...accessibilityPropsFromZML(model, drawing.isScreenReaderEnabled, drawing.onAction)}
    disabled={model.disabled}
    disabledOpacity={model.disabledOpacity}
    height={model.height}
    max={model.max}
    min={model.min}
    onChange={functionOf(model.onChange)}
    step={model.step}
    thumbComponent={drawing.draw(model.thumbComponent)}
    trackActiveColor={ZMLColorFormatter(model.trackActiveColor)}
    trackBackgroundColor={ZMLColorFormatter(model.trackBackgroundColor)}
    trackBorderRadius={model.trackBorderRadius}
    trackHeight={model.trackHeight}
    value={model.value}
    width={model.width}
  />
);
