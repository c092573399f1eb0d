export { useAppStateStatus } from './useAppStateStatus';
