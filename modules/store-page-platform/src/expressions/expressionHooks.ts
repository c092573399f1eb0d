import type { ZMLAction } from 'lumtor-store-core';
import { useMemo, useRef } from 'react';
import type { ExpressionPathEntry, InternalState } from '../data';
import { getPageBodyExpressionContext, type Size } from './createPageExpressionParser';
import { replaceExpressionsInComponent, shareEqualParts } from './replaceExpressions';
import type { ParsePageExpression, ParsePageExpressionInContext } from './types';

/** The evaluate function of a page's body, once its container has been measured. */
export const useExpressionParser = (
  internalState: InternalState,
  onZMLAction: (action: ZMLAction) => void,
  parsePageExpressionInContext: ParsePageExpressionInContext,
  headerHeight: number | undefined,
  containerSize: Size | undefined,
): ParsePageExpression | undefined => {
  const width = containerSize?.width;
  const height = containerSize?.height;
  return useMemo(() => {
    if (width === undefined || height === undefined) return undefined;
    return parsePageExpressionInContext(
      getPageBodyExpressionContext({
        containerSize: { width, height },
        headerHeight,
        internalState,
        onZMLAction,
      }),
    );
  }, [width, height, headerHeight, internalState, onZMLAction, parsePageExpressionInContext]);
};

const MAX_RENDERS_PER_TASK = 200;
let rendersInTask: Map<object, number> | undefined;

/**
 * An expression that changes state which it also reads re-renders its component for ever, without
 * yielding. React's own limit on nested updates does not catch that.
 */
const assertNoRenderLoop = (component: object): void => {
  if (!rendersInTask) {
    rendersInTask = new Map();
    setTimeout(() => {
      rendersInTask = undefined;
    });
  }
  const renders = (rendersInTask.get(component) ?? 0) + 1;
  rendersInTask.set(component, renders);
  if (renders > MAX_RENDERS_PER_TASK) {
    throw new Error('An expression keeps changing the state that its component reads');
  }
};

/**
 * Evaluates a component's expressions at every render, so that an `observer` tracks what they
 * read. Parts whose values did not change keep their identity: when a filter or a reloaded slot
 * changes some children of a block, the others neither re-render nor count as seen again.
 */
export const useEvaluatedComponent = <Component extends { id: string }>(
  component: Component,
  evaluate: ParsePageExpression,
  entries: readonly ExpressionPathEntry[] | undefined,
): Component => {
  const last = useRef<Component>(undefined);
  if (!entries) return component;

  assertNoRenderLoop(component);
  const evaluated = replaceExpressionsInComponent(component, evaluate, entries);
  const previous = last.current?.id === component.id ? last.current : undefined;
  // Safe during render: a discarded result is only ever reused where it equals the new one.
  last.current = shareEqualParts(evaluated, previous);
  return last.current;
};
