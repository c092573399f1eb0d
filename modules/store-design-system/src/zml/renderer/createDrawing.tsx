import { isRecord, type ZMLComponentModel } from 'lumtor-store-core';
import type { ReactNode } from 'react';
import { ErrorBoundary } from '../../errorBoundary';
import { components } from './components';
import type { DrawComponent, Drawing } from './Drawing';

const reported = new Set<string>();

/** Once for each mistake: a wall of tiles repeats it, and React draws again what has failed. */
const report = (type: unknown, failure: unknown): void => {
  const mistake = `${type} ${failure}`;
  if (reported.has(mistake)) return;
  if (reported.size > 100) reported.clear();
  reported.add(mistake);
  console.error(`A "${type}" of a document cannot be drawn:`, failure);
};

/** Some servers write null for a field that they leave out. */
const withoutNulls = <Model extends object>(model: Model): Model =>
  Object.values(model).includes(null)
    ? (Object.fromEntries(Object.entries(model).filter(([, field]) => field !== null)) as Model)
    : model;

/** Types that this app does not know, and those that cannot be drawn, show what stands below them. */
const drawFallback = (model: object, { draw }: Drawing): ReactNode =>
  'child' in model ? draw(model.child as ZMLComponentModel) : null;

/**
 * The drawing of one document. Each model is drawn once: React leaves a view alone that it is given
 * again, so a new document redraws only what has changed in it.
 *
 * A guarded drawing takes a little longer. There, a view that fails while it is shown takes nothing
 * with it but itself.
 */
export const createDrawing = (settings: Omit<Drawing, 'draw'>, isGuarded = false): Drawing => {
  const views = new WeakMap<object, ReactNode>();

  const drawModel = (model: ZMLComponentModel): ReactNode => {
    const { type } = model;
    if (!Object.hasOwn(components, type)) return drawFallback(model, drawing);
    try {
      const view = (components[type] as DrawComponent<typeof type>)(
        withoutNulls(model) as never,
        drawing,
      );
      return isGuarded ? (
        <ErrorBoundary
          fallback={() => drawFallback(model, drawing)}
          onError={(failure) => report(type, failure)}
          resetKey={model}
        >
          {view}
        </ErrorBoundary>
      ) : (
        view
      );
    } catch (failure) {
      report(type, failure);
      return drawFallback(model, drawing);
    }
  };

  const drawing: Drawing = {
    ...settings,
    draw(model) {
      if (model === undefined || model === null) return undefined;
      if (!isRecord(model)) {
        report(typeof model, 'It is no component');
        return undefined;
      }
      if (model.isHidden) return null;
      let view = views.get(model);
      if (view === undefined) {
        view = drawModel(model);
        views.set(model, view);
      }
      return view;
    },
  };
  return drawing;
};
