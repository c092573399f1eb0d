export { useAppStateStatus } from './useAppStateStatus';
export { useHeaderTitle } from './useHeaderTitle';
