/*
 * Renders one ZML document and sends its actions on with the component's own analytics contexts.
 */
import type { ZMLAction } from 'lumtor-store-core';
import { renderZMLContent } from 'lumtor-store-design-system';
import { memo, useCallback } from 'react';
import type { OnZMLAction } from '../context';
import type { PageZMLComponent } from '../document';

interface PageZMLViewProps extends Pick<PageZMLComponent, 'analytics' | 'id' | 'zml'> {
  onZMLAction: OnZMLAction;
}

export const PageZMLView = memo(({ analytics, id, onZMLAction, zml }: PageZMLViewProps) => {
  const contexts = analytics?.contexts;
  // The `[]` fallback sits inside the callback, since a fresh array among the dependencies would
  // give `onAction` a new identity on each render.
  const onAction = useCallback(
    (action: ZMLAction) => onZMLAction(action, contexts ?? []),
    [contexts, onZMLAction],
  );
  return renderZMLContent(zml, onAction, id);
});
