import type { Haptics } from './Haptics';

/** Browsers have no haptics. */
export const hapticUtils: Haptics = { trigger: () => undefined };
