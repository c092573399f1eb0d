import type { FeatureFlag } from './FeatureFlag';

export const isFeatureEnabled = (flags: readonly { name: string }[], name: FeatureFlag): boolean =>
  flags.some((flag) => flag.name === name);
