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
 * The render context of one document. A class, because every tile of a page has one: closures would
 * be allocated for each, and their call sites could not be optimised.
 *
 * Elements are cached by model identity. React skips an element it has already rendered, so a new
 * document re-renders only the models that were replaced.
 */
export class DocumentRenderer implements RenderContext {
  isRetired = false;
  private depth = 0;
  /** At each depth, the place of the current model among its siblings. */
  private places = [0];
  /** Most documents render once, so elements are only listed until a later render looks them up. */
  private models: object[] = [];
  private elements: ReactNode[] = [];
  private elementsByModel?: WeakMap<object, ReactNode>;

  constructor(
    readonly images: RenderContext['images'],
    readonly isScreenReaderEnabled: boolean,
    readonly onAction: RenderContext['onAction'],
    /** Wraps every component in its own error boundary, which is slower. */
    readonly isolatesErrors: boolean,
    readonly documentId: string | undefined,
  ) {}

  getKey(): string | undefined {
    if (this.documentId === undefined) return undefined;
    return [this.documentId, ...this.places.slice(1, this.depth)].join('\n');
  }

  render(model: ZMLComponentModel | undefined): ReactNode {
    // Hidden siblings count too, so that showing one moves no other model.
    if (this.depth > 0) this.places[this.depth] = (this.places[this.depth] ?? 0) + 1;
    if (model === undefined || model === null) return undefined;
    if (!isRecord(model)) {
      reportOnce(typeof model, 'a component must be an object');
      return undefined;
    }
    if (model.isHidden) return null;
    if (this.depth >= MAX_DEPTH) {
      reportOnce('document', `components are nested deeper than ${MAX_DEPTH} levels`);
      return null;
    }
    if (this.depth === 0) this.indexElements();
    const cached = this.elementsByModel?.get(model);
    if (cached !== undefined) return cached;

    this.depth++;
    this.places[this.depth] = 0;
    try {
      const element = this.modelToComponent(model);
      this.cacheElement(model, element);
      return element;
    } finally {
      this.depth--;
    }
  }

  private cacheElement(model: object, element: ReactNode): void {
    if (this.elementsByModel) {
      this.elementsByModel.set(model, element);
    } else {
      this.models.push(model);
      this.elements.push(element);
    }
  }

  private indexElements(): void {
    if (this.models.length === 0) return;
    this.elementsByModel = new WeakMap(this.models.map((model, i) => [model, this.elements[i]]));
    this.models = [];
    this.elements = [];
  }

  private modelToComponent(model: ZMLComponentModel): ReactNode {
    const { type } = model;
    if (typeof type !== 'string' || !Object.hasOwn(renderers, type)) return this.renderChild(model);
    try {
      const renderer = renderers[type] as ComponentRenderer<typeof type>;
      const element = renderer(withoutNulls(model) as never, this);
      return this.isolatesErrors ? this.withErrorBoundary(model, element) : element;
    } catch (error) {
      reportOnce(type, error);
      return this.renderChild(model);
    }
  }

  /** Unknown and broken components are replaced by their child. */
  private renderChild(model: object): ReactNode {
    return 'child' in model ? this.render(model.child as ZMLComponentModel) : null;
  }

  private withErrorBoundary(model: ZMLComponentModel, element: ReactNode): ReactNode {
    const { depth } = this;
    const places = [...this.places];
    // React calls the fallback later, outside this recursion.
    const fallback = () => {
      const outerDepth = this.depth;
      this.depth = depth;
      this.places = [...places];
      try {
        return this.renderChild(model);
      } finally {
        this.depth = outerDepth;
      }
    };
    return (
      <ErrorBoundary
        fallback={fallback}
        onError={(error) => reportOnce(model.type, error)}
        resetKey={model}
      >
        {element}
      </ErrorBoundary>
    );
  }
}
