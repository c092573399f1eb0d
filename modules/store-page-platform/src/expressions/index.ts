export {
  createPageExpressionParser,
  getPageBodyExpressionContext,
  type Size,
} from './createPageExpressionParser';
export { useEvaluatedComponent, useExpressionParser } from './expressionHooks';
export {
  evaluateExpressionsInAnalyticsContexts,
  replaceExpressionsInComponent,
  shareEqualParts,
} from './replaceExpressions';
export { withThrowingCallbacks } from './sandbox';
export type {
  ExpressionsParserContext,
  ParsePageExpression,
  ParsePageExpressionInContext,
} from './types';
