import type { ZMLComponentModelOf } from 'lumtor-store-core';
import { accessibilityPropsFromZML, ZMLColorFormatter } from '../../../../zmlMappers';
import type { Drawing } from '../../Drawing';

/** What sliders have in common, whether with one thumb or two. */
export const sliderProps = (
  model: ZMLComponentModelOf<'RANGE_SLIDER' | 'SLIDER'>,
  { isScreenReaderEnabled, onAction }: Drawing,
) => ({
  ...accessibilityPropsFromZML(model, isScreenReaderEnabled, onAction),
  disabled: model.disabled,
  disabledOpacity: model.disabledOpacity,
  height: model.height,
  max: model.max,
  min: model.min,
  step: model.step,
  trackActiveColor: ZMLColorFormatter(model.trackActiveColor),
  trackBackgroundColor: ZMLColorFormatter(model.trackBackgroundColor),
  trackBorderRadius: model.trackBorderRadius,
  trackHeight: model.trackHeight,
  width: model.width,
});
