export { useOnChange, useWhen } from './transitionHooks';
export { useAppStateStatus } from './useAppStateStatus';
export { useHeaderTitle } from './useHeaderTitle';
export { useHostEvent } from './useHostEvent';
