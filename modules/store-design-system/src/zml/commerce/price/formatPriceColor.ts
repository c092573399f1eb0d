import type { ZMLColor } from 'lumtor-store-core';
import { ZMLColorFormatter } from '../../../zmlMappers';

/** The palette's colour of a theme name, and any other colour as it is. */
export const formatPriceColor = (color: ZMLColor): string => ZMLColorFormatter(color);
