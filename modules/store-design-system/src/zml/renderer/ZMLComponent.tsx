import type { ZMLAction, ZMLComponentModel } from 'lumtor-store-core';
import { memo, useMemo } from 'react';
import { useAccessibilitySettings } from '../../accessibility';
import { ErrorBoundary } from '../../errorBoundary';
import { useLatestCallback } from '../../screenHooks';
import { createRenderContext } from './createRenderContext';
import type { RenderContext } from './RenderContext';

export interface ZMLComponentProps {
  component?: ZMLComponentModel;
  /** The document's inline GIFs, base64-encoded, by image id. */
  images?: Record<string, string>;
  onAction?: (action: ZMLAction) => void;
}

const noImages = {};

const IsolatedComponent = ({
  component,
  context,
}: Pick<ZMLComponentProps, 'component'> & { context: RenderContext }) =>
  useMemo(() => createRenderContext(context, true), [context]).render(component);

/**
 * Renders a component model and its descendants. If one of them throws, the tree is rendered again
 * with an error boundary around each component, so that only the broken one is missing.
 */
export const ZMLComponent = memo(
  ({ component, images = noImages, onAction }: ZMLComponentProps) => {
    const { isScreenReaderEnabled } = useAccessibilitySettings();
    // Stable, because the cached elements hold on to it.
    const handleAction = useLatestCallback((action: ZMLAction) => onAction?.(action));
    const context = useMemo(
      () => createRenderContext({ images, isScreenReaderEnabled, onAction: handleAction }),
      [handleAction, images, isScreenReaderEnabled],
    );

    return (
      // Not reset by a new model: failing again would remount the tree and lose typed input.
      <ErrorBoundary
        fallback={() => <IsolatedComponent component={component} context={context} />}
        resetKey={context}
      >
        {context.render(component)}
      </ErrorBoundary>
    );
  },
);
