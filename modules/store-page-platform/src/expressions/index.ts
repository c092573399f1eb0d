export {
  createPageExpressionParser,
  getPageBodyExpressionContext,
  type PageExpressionEnvironment,
} from './createPageExpressionParser';
export { useEvaluatedComponent, useExpressionParser } from './expressionHooks';
export {
  evaluateExpressionsInAnalyticsContexts,
  replaceExpressionsInComponent,
} from './replaceExpressions';
export { withThrowingCallbacks } from './sandbox';
export type {
  ExpressionsParserContext,
  PageExpressionContext,
  ParsePageExpression,
  ParsePageExpressionInContext,
} from './types';
