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
const withoutNulls = <Model extends object>(model: Model): Model => {
  for (const name in model) {
    if (model[name] !== null) continue;
    return Object.fromEntries(Object.entries(model).filter(([, field]) => field !== null)) as Model;
  }
  return model;
};

/**
 * Elements by model identity. Most documents render once, and a WeakMap for each tile of a page is
 * costly, so entries are only listed until a later render needs to look them up.
 */
class ElementCache {
  private index?: WeakMap<object, ReactNode>;
  private unindexed: [object, ReactNode][] = [];

  get(model: object): ReactNode {
    return this.index?.get(model);
  }

  add(model: object, element: ReactNode): void {
    if (this.index) this.index.set(model, element);
    else this.unindexed.push([model, element]);
  }

  /** Makes what earlier renders have added available to `get`. */
  beginRender(): void {
    if (this.index || this.unindexed.length === 0) return;
    this.index = new WeakMap(this.unindexed);
    this.unindexed = [];
  }
}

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
  const elements = new ElementCache();
  let depth = 0;

  const renderAt = (
    childDepth: number,
    run: (model: ZMLComponentModel) => ReactNode,
    model: ZMLComponentModel,
  ): ReactNode => {
    const previousDepth = depth;
    depth = childDepth;
    try {
      return run(model);
    } finally {
      depth = previousDepth;
    }
  };

  /** Unknown and broken components are replaced by their child. */
  const renderFallback = (model: object): ReactNode =>
    'child' in model ? render(model.child as ZMLComponentModel) : null;

  const modelToComponent = (model: ZMLComponentModel): ReactNode => {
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
          fallback={() => renderAt(childDepth, renderFallback, model)}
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
    if (depth === 0) elements.beginRender();
    let element = elements.get(model);
    if (element === undefined) {
      element = renderAt(depth + 1, modelToComponent, model);
      elements.add(model, element);
    }
    return element;
  };

  const context: RenderContext = { images, isScreenReaderEnabled, onAction, render };
  return context;
};
