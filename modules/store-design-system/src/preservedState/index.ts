export { ClosableContent, IsClosedContext } from './ClosableContent';
export {
  PreservedStateKey,
  PreservedStates,
  PreservedStatesContext,
  usePreservedState,
} from './usePreservedState';
