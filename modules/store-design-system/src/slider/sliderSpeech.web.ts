import { ariaProps } from '../accessibility';
import type { sliderA11yProps as OnPhones } from './sliderSpeech';

/** The browser speaks of the thumb, since that has the keyboard's focus. */
export const sliderA11yProps: typeof OnPhones = (spoken) => ({
  outer: {},
  thumb: ariaProps(spoken),
});
