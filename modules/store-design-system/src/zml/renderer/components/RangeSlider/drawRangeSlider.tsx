/*
 * Draws a slider with two thumbs: sliderProps gives what it shares with the single slider, and the
 * two values, their thumbs and the change callback are added here.
 */
import { RangeSlider } from '../../../commerce';
import { functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';
import { sliderProps } from '../Slider/sliderProps';

export const drawRangeSlider: DrawComponent<'RANGE_SLIDER'> = (model, drawing) => (
  <RangeSlider
    {...sliderProps(model, drawing)}
    maxThumbComponent={drawing.draw(model.maxThumbComponent)}
    maxValue={model.maxValue}
    minThumbComponent={drawing.draw(model.minThumbComponent)}
    minValue={model.minValue}
    onChange={functionOf(model.onChange)}
  />
);
