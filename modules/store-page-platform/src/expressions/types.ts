import type { ZMLAction } from 'lumtor-store-core';
import type { InternalState } from '../data';

/** Evaluates a string or a `PageExpression`, and returns any other value as it is. May throw. */
export type ParsePageExpression = (value: unknown) => unknown;

export interface PageExpressionContext {
  CONTAINER_HEIGHT: number;
  CONTAINER_WIDTH: number;
  HEADER_HEIGHT: number | undefined;
  DEFAULT_STICKY_HEADER_HEIGHT: number;
  onZMLAction: (action: ZMLAction) => void;
  internalState: InternalState;
}

export type ParsePageExpressionInContext = (context: PageExpressionContext) => ParsePageExpression;

/** What analytics needs to evaluate the expressions in a page's contexts. */
export interface ExpressionsParserContext {
  parsePageExpressionInContext?: ParsePageExpressionInContext;
  pageInternalState?: InternalState;
}
