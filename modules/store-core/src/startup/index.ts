export { startSynchronization } from './startSynchronization';
