export type { Haptics } from './Haptics';
export { hapticUtils } from './hapticUtils';
