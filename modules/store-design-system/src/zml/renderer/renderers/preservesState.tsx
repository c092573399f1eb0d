import type { ZMLComponentType } from 'lumtor-store-core';
import { type PropsWithChildren, use, useEffect } from 'react';
import {
  IsClosedContext,
  PreservedStateKey,
  PreservedStatesContext,
} from '../../../preservedState';
import type { ComponentRenderer, RenderContext } from '../RenderContext';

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
  const isClosed = use(IsClosedContext);
  useEffect(
    () => () => {
      // Its document is still there, so it has been hidden rather than closed or scrolled out of sight.
      if (stateKey !== undefined && !isClosed.current && !context.isRetired) {
        states?.forget(stateKey);
      }
    },
    [context, isClosed, stateKey, states],
  );
  return <PreservedStateKey value={stateKey}>{children}</PreservedStateKey>;
};
