import type { ZMLComponentType } from 'lumtor-store-core';
import { PreservedStateKey } from '../../../preservedState';
import type { ComponentRenderer } from '../RenderContext';

/** For components with local state or focus. Their key remounts them when a list recycles their row. */
export const preservesState =
  <Type extends ZMLComponentType>(render: ComponentRenderer<Type>): ComponentRenderer<Type> =>
  (model, context) => {
    const key = context.getKey();
    return (
      <PreservedStateKey key={key} value={key}>
        {render(model, context)}
      </PreservedStateKey>
    );
  };
