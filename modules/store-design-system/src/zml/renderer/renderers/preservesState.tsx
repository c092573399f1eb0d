import type { ZMLComponentModelOf, ZMLComponentType } from 'lumtor-store-core';
import { type PropsWithChildren, use, useEffect } from 'react';
import {
  IsClosedContext,
  PreservedStateKey,
  PreservedStatesContext,
} from '../../../preservedState';
import type { ComponentRenderer, RenderContext } from '../RenderContext';

/**
 * For components with local state or focus. Their key remounts them when a list recycles their row.
 * `startsOver` tells which lose their state when the accordion or the modal around them closes.
 */
export const preservesState =
  <Type extends ZMLComponentType>(
    render: ComponentRenderer<Type>,
    startsOver: (model: ZMLComponentModelOf<Type>) => boolean = () => false,
  ): ComponentRenderer<Type> =>
  (model, context) => {
    const key = context.getKey();
    return (
      <PreservedControl context={context} key={key} startsOver={startsOver(model)} stateKey={key}>
        {render(model, context)}
      </PreservedControl>
    );
  };

interface PreservedControlProps extends PropsWithChildren {
  context: RenderContext;
  startsOver: boolean;
  stateKey: string | undefined;
}

const PreservedControl = ({ children, context, startsOver, stateKey }: PreservedControlProps) => {
  const states = use(PreservedStatesContext);
  const isClosed = use(IsClosedContext);
  useEffect(
    () => () => {
      // Its document is still there, so it has been hidden rather than closed or scrolled out of sight.
      const isKept = context.isRetired || (isClosed.current && !startsOver);
      if (stateKey !== undefined && !isKept) states?.forget(stateKey);
    },
    [context, isClosed, startsOver, stateKey, states],
  );
  return <PreservedStateKey value={stateKey}>{children}</PreservedStateKey>;
};
