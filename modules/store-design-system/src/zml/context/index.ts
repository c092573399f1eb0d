export {
  useCallbacksContext,
  useReferencesContext,
  useSellingUnitContext,
  useUnavailabilityContext,
  ZMLContext,
  type ZMLContextEntries,
  ZMLContextEntryType,
  type ZMLImageLoadEvent,
} from './ZMLContext';
