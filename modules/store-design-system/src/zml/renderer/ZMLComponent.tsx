import type { ZMLAction, ZMLComponentModel } from 'lumtor-store-core';
import { memo, useLayoutEffect, useMemo, useRef } from 'react';
import { useAccessibilitySettings } from '../../accessibility';
import { ErrorBoundary } from '../../errorBoundary';
import { createDrawing } from './createDrawing';

export interface ZMLComponentProps {
  component?: ZMLComponentModel;
  /** GIF images in base64 by id, as the document carries them. */
  images?: Record<string, string>;
  onAction?: (action: ZMLAction) => void;
}

const noImages = {};

/** Draws a component of a document with all that stands below it. */
export const ZMLComponent = memo(
  ({ component, images = noImages, onAction }: ZMLComponentProps) => {
    const { isScreenReaderEnabled } = useAccessibilitySettings();

    // The views keep one callback, whichever the place that shows them gives at each render.
    const latestOnAction = useRef(onAction);
    useLayoutEffect(() => {
      latestOnAction.current = onAction;
    });

    const [drawing, guardedDrawing] = useMemo(() => {
      const settings = {
        images,
        isScreenReaderEnabled,
        onAction: (action: ZMLAction) => latestOnAction.current?.(action),
      };
      return [createDrawing(settings), createDrawing(settings, true)];
    }, [images, isScreenReaderEnabled]);

    return (
      // What has failed once may fail again with each change, and would lose all that was typed in it.
      <ErrorBoundary fallback={() => guardedDrawing.draw(component)} resetKey={drawing}>
        {drawing.draw(component)}
      </ErrorBoundary>
    );
  },
);
