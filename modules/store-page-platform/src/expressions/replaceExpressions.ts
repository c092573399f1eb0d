/*
 * Swaps the expressions inside page data for their values and leaves the input unchanged.
 * Components are patched at known paths: the entries say where expressions sit, and just the
 * containers on the way there are copied. Analytics data comes without such a list, so it is
 * searched recursively. `shareEqualParts` compares a fresh result with an earlier one and hands
 * back the earlier objects where nothing differs, so a comparison by reference sees no change
 * there.
 */
import type { ExpressionPathEntry, PropertyPath } from '../data';
import { type AnalyticsContext, isExpression } from '../document';
import { getPageBodyExpressionContext } from './createPageExpressionParser';
import type { ExpressionsParserContext, ParsePageExpression } from './types';

type Container = Record<string | number, unknown>;

const isContainer = (value: unknown): value is Container =>
  typeof value === 'object' && value !== null;

const shallowCopy = (value: Container): Container =>
  (Array.isArray(value) ? [...value] : { ...value }) as Container;

const valueAt = (root: unknown, path: PropertyPath): unknown =>
  path.reduce((value, key) => (isContainer(value) ? value[key] : undefined), root);

/** Copy on write: the component stays as it is, and shares all that holds no expression. */
export const replaceExpressionsInComponent = <Component extends object>(
  component: Component,
  evaluate: ParsePageExpression,
  entries: readonly ExpressionPathEntry[],
): Component => {
  const root = shallowCopy(component as Container);
  // Tells the copies made here, which may be written to, from containers still shared with
  // `component`. For `style.color` and then `style.width`, `style` is copied once and takes both
  // writes.
  const copies = new Set<unknown>();

  for (const { path, value } of entries) {
    // Components that share an id by mistake also share their entries.
    if (!isExpression(valueAt(component, path))) continue;
    let parent = root;
    for (const key of path.slice(0, -1)) {
      if (!copies.has(parent[key])) {
        parent[key] = shallowCopy(parent[key] as Container);
        copies.add(parent[key]);
      }
      parent = parent[key] as Container;
    }
    parent[path[path.length - 1] as string | number] = evaluate(value);
  }
  return root as Component;
};

/** Returns `next`, built as far as possible from the equal parts of `previous`. */
export const shareEqualParts = <Value>(next: Value, previous: unknown): Value => {
  if (next === previous || !isContainer(next) || !isContainer(previous)) return next;
  // `[]` and `{}` both have no keys and would otherwise count as equal.
  if (Array.isArray(next) !== Array.isArray(previous)) return next;

  const keys = Object.keys(next);
  const shared = shallowCopy(next);
  let isEqual = keys.length === Object.keys(previous).length;
  for (const key of keys) {
    // Recursing first lets `Object.is` work by identity, as an equal subtree comes back as the
    // previous object itself. From `{ a: [1], b: 2 }` to `{ a: [1], b: 3 }`, the result is a new
    // object with the old `a`.
    shared[key] = shareEqualParts(shared[key], previous[key]);
    // `key in previous` tells a member that holds undefined from a missing one: `{ a: undefined }`
    // and `{ b: 1 }` have equally many keys, and both read undefined at `a`.
    isEqual &&= Object.is(shared[key], previous[key]) && key in previous;
  }
  return (isEqual ? previous : shared) as Value;
};

const evaluateDeep = (value: unknown, evaluate: ParsePageExpression): unknown => {
  // The result is not searched again, even if it is an object.
  if (isExpression(value)) return evaluate(value);
  if (Array.isArray(value)) return value.map((element) => evaluateDeep(element, evaluate));
  if (!isContainer(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [key, evaluateDeep(member, evaluate)]),
  );
};

/** Returns copies, so that every event evaluates the expressions anew. */
export const evaluateExpressionsInAnalyticsContexts = (
  contexts: readonly AnalyticsContext[] = [],
  { parsePageExpressionInContext, pageInternalState = {} }: ExpressionsParserContext = {},
): AnalyticsContext[] => {
  // Without a parser the expressions stay unevaluated, and just the outer array is new.
  if (!parsePageExpressionInContext) return [...contexts];
  const evaluate = parsePageExpressionInContext(
    getPageBodyExpressionContext({
      containerSize: { height: 0, width: 0 },
      headerHeight: 0,
      internalState: pageInternalState,
      onZMLAction: () => {},
    }),
  );
  return contexts.map((context) => ({
    ...context,
    data: evaluateDeep(context.data, evaluate) as AnalyticsContext['data'],
  }));
};
