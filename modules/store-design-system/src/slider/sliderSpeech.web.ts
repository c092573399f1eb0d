import { ariaProps } from '../accessibility';
import type { sliderSpeech as OnPhones } from './sliderSpeech';

/** The browser speaks of the thumb, since that has the keyboard's focus. */
export const sliderSpeech: typeof OnPhones = (spoken) => ({ outer: {}, thumb: ariaProps(spoken) });
