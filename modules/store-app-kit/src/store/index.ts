export {
  type CommonDependencies,
  commonDependencies,
  showGenericErrorToast,
} from './commonDependencies';
export { createAppStore } from './createAppStore';
export { combineEpics, type Epic } from './epics';
export { useAppStore } from './useAppStore';
