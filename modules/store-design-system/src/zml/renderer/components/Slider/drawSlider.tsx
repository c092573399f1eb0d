/*
 * Draws a slider with one thumb, adding its value, thumb and change callback to the props that
 * sliderProps makes for both kinds of slider.
 */
import { Slider } from '../../../../slider';
import { functionOf } from '../../callbacks';
import type { DrawComponent } from '../../Drawing';
import { sliderProps } from './sliderProps';

export const drawSlider: DrawComponent<'SLIDER'> = (model, drawing) => (
  <Slider
    {...sliderProps(model, drawing)}
    onChange={functionOf(model.onChange)}
    thumbComponent={drawing.draw(model.thumbComponent)}
    value={model.value}
  />
);
