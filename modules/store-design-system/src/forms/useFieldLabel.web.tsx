import { useMemo } from 'react';
import { BaseText } from '../theme';
import type { useFieldLabel as OnPhones } from './useFieldLabel';

/** The kit draws a label two times, and the field has it as its name: readers need neither. */
export const useFieldLabel: typeof OnPhones = (label) =>
  // A new element would restart the kit's animation of the placeholder.
  useMemo(() => (label ? <BaseText aria-hidden>{label}</BaseText> : undefined), [label]);
