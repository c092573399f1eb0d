export { hapticUtils } from './hapticUtils';
