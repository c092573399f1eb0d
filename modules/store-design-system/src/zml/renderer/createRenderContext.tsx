import { isRecord, reportError, type ZMLComponentModel } from 'lumtor-store-core';
import type { ReactNode } from 'react';
import { ErrorBoundary } from '../../errorBoundary';
import type { ComponentRenderer, RenderContext } from './RenderContext';
import { renderers } from './renderers';

/** Far deeper than real documents. Around 1,000 levels overflow the stack. */
export const MAX_DEPTH = 100;

const reported = new Set<string>();

/** Deduplicated: every tile of a list repeats an error, and React retries failed renders. */
const reportOnce = (type: unknown, error: unknown): void => {
  const key = `${type} ${error}`;
  if (reported.has(key)) return;
  if (reported.size > 100) reported.clear();
  reported.add(key);
  reportError(error, `Failed to render ZML component "${type}"`);
};

/** The server may send null for an absent field, which would bypass default props. */
const withoutNulls = <Model extends object>(model: Model): Model =>
  Object.values(model).includes(null)
    ? (Object.fromEntries(Object.entries(model).filter(([, field]) => field !== null)) as Model)
    : model;

/**
 * Elements are cached by model identity. React skips an element it has already rendered, so a new
 * document re-renders only the models that were replaced.
 *
 * `isolateErrors` wraps every component in its own error boundary, which is slower.
 */
export const createRenderContext = (
  { images, isScreenReaderEnabled, onAction }: Omit<RenderContext, 'render'>,
  isolateErrors = false,
): RenderContext => {
  const elements = new WeakMap<object, ReactNode>();
  let depth = 0;

  const renderAt = (childDepth: number, run: () => ReactNode): ReactNode => {
    const previousDepth = depth;
    depth = childDepth;
    try {
      return run();
    } finally {
      depth = previousDepth;
    }
  };

  /** Unknown and broken components are replaced by their child. */
  const renderFallback = (model: object): ReactNode =>
    'child' in model ? render(model.child as ZMLComponentModel) : null;

  const renderModel = (model: ZMLComponentModel): ReactNode => {
    const { type } = model;
    if (typeof type !== 'string' || !Object.hasOwn(renderers, type)) return renderFallback(model);
    try {
      const renderer = renderers[type] as ComponentRenderer<typeof type>;
      const element = renderer(withoutNulls(model) as never, context);
      if (!isolateErrors) return element;
      // React calls the fallback later, outside this recursion.
      const childDepth = depth;
      return (
        <ErrorBoundary
          fallback={() => renderAt(childDepth, () => renderFallback(model))}
          onError={(error) => reportOnce(type, error)}
          resetKey={model}
        >
          {element}
        </ErrorBoundary>
      );
    } catch (error) {
      reportOnce(type, error);
      return renderFallback(model);
    }
  };

  const render: RenderContext['render'] = (model) => {
    if (model === undefined || model === null) return undefined;
    if (!isRecord(model)) {
      reportOnce(typeof model, 'a component must be an object');
      return undefined;
    }
    if (model.isHidden) return null;
    if (depth >= MAX_DEPTH) {
      reportOnce('document', `components are nested deeper than ${MAX_DEPTH} levels`);
      return null;
    }
    let element = elements.get(model);
    if (element === undefined) {
      element = renderAt(depth + 1, () => renderModel(model));
      elements.set(model, element);
    }
    return element;
  };

  const context: RenderContext = { images, isScreenReaderEnabled, onAction, render };
  return context;
};
