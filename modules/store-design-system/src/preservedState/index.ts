export {
  PreservedStateKey,
  PreservedStates,
  PreservedStatesContext,
  usePreservedState,
} from './usePreservedState';
