import type { ZMLComponentType } from 'lumtor-store-core';
import { createContext, type PropsWithChildren, use, useEffect } from 'react';
import { PreservedStateKey, PreservedStatesContext } from '../../../preservedState';
import type { ComponentRenderer, RenderContext } from '../RenderContext';

/** True inside an accordion. What the customer collapses is unmounted, but not hidden. */
export const CollapsibleContext = createContext(false);

/** For components with local state or focus. Their key remounts them when a list recycles their row. */
export const preservesState =
  <Type extends ZMLComponentType>(render: ComponentRenderer<Type>): ComponentRenderer<Type> =>
  (model, context) => {
    const key = context.getKey();
    return (
      <PreservedControl context={context} key={key} stateKey={key}>
        {render(model, context)}
      </PreservedControl>
    );
  };

interface PreservedControlProps extends PropsWithChildren {
  context: RenderContext;
  stateKey: string | undefined;
}

const PreservedControl = ({ children, context, stateKey }: PreservedControlProps) => {
  const states = use(PreservedStatesContext);
  const isCollapsible = use(CollapsibleContext);
  useEffect(
    () => () => {
      // Its document is still there, so it has been hidden rather than scrolled out of sight.
      if (stateKey !== undefined && !isCollapsible && !context.isRetired) states?.forget(stateKey);
    },
    [context, isCollapsible, stateKey, states],
  );
  return <PreservedStateKey value={stateKey}>{children}</PreservedStateKey>;
};
