export { getComponentIds, getControlStates } from './controlStates';
export {
  ComponentExpressionPaths,
  type ExpressionPathEntry,
  type PropertyPath,
} from './expressionPaths';
export {
  createExtractionContext,
  type ExtractionContext,
  extractPresentationalComponent,
} from './extractPresentationalComponent';
export {
  getOrCreateInternalState,
  updateInternalState,
  updateStateBoundarySlice,
} from './internalState';
export type * from './PageData';
export {
  extractStateUpdateFromStateBoundary,
  processPageData,
  shouldUpdatePageComponentTree,
} from './processPageData';
export {
  extractArticlesInPageComponent,
  extractSellingUnitsInZML,
  stringifiedArticlesInPageComponent,
} from './sellingUnits';
