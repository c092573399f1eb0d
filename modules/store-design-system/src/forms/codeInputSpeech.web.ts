import { ariaProps } from '../accessibility';
import type { codeInputSpeech as OnPhones } from './codeInputSpeech';

/** The browser speaks of the field that has the focus, so that one alone carries the texts. */
export const codeInputSpeech: typeof OnPhones = (spoken) => ({
  outer: Object.fromEntries(Object.keys(spoken).map((name) => [name, undefined])),
  cell: { 'aria-hidden': true, tabIndex: -1 },
  field: ariaProps(spoken),
});
