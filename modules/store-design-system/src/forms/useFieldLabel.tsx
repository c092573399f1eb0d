/*
 * Returns the label as it came, text or undefined alike.
 */
import type { ReactElement } from 'react';

export const useFieldLabel = (label?: string): string | ReactElement | undefined => label;
