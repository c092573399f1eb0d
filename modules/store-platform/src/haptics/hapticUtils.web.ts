import type { Haptics } from './Haptics';

/** A browser has no haptics. */
export const hapticUtils: Haptics = { trigger: () => undefined };
