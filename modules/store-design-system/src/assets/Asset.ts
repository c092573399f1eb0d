import { Assets } from './Assets';
import { BaseAsset } from './BaseAsset';

/** The picture or animation of a key of the design system. */
export const Asset = BaseAsset(Assets);
