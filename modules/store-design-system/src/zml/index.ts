export * from './actions';
export * from './components';
export * from './document';
export * from './renderer';
export {
  useCallbacksContext,
  useReferencesContext,
  useSellingUnitContext,
  useUnavailabilityContext,
  ZMLContext,
  type ZMLContextEntries,
  ZMLContextEntryType,
} from './ZMLContext';
