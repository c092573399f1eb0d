import type { ZMLAction, ZMLComponentModel } from 'lumtor-store-core';
import { type ContextType, PureComponent } from 'react';
import { AccessibilitySettingsContext } from '../../accessibility';
import { DocumentRenderer } from './DocumentRenderer';

export interface ZMLComponentProps {
  component?: ZMLComponentModel;
  /** The document's inline GIFs, base64-encoded, by image id. */
  images?: Record<string, string>;
  onAction?: (action: ZMLAction) => void;
  /** A page component's id, by which its controls keep their state in the page. */
  documentId?: string;
}

const noImages = {};

/**
 * Renders a component model and its descendants. If one of them throws, the tree is rendered again
 * with an error boundary around each component, so that only the broken one is missing.
 *
 * It is its own error boundary, since every tile of a page would pay for a second component.
 */
export class ZMLComponent extends PureComponent<ZMLComponentProps, { hasFailed: boolean }> {
  static contextType = AccessibilitySettingsContext;

  /** Never reset: failing again would remount the tree and lose typed input. */
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  state = { hasFailed: false };

  private renderer?: DocumentRenderer;

  /** Stable, because the cached elements hold on to it. */
  private readonly onAction = (action: ZMLAction) => this.props.onAction?.(action);

  private retireRenderer() {
    if (this.renderer) this.renderer.isRetired = true;
  }

  componentWillUnmount() {
    this.retireRenderer();
  }

  render() {
    const { component, documentId, images = noImages } = this.props;
    const { hasFailed } = this.state;
    const settings = this.context as ContextType<typeof AccessibilitySettingsContext>;
    const isScreenReaderEnabled = settings?.isScreenReaderEnabled ?? false;

    if (
      this.renderer?.isolatesErrors !== hasFailed ||
      this.renderer.images !== images ||
      this.renderer.isScreenReaderEnabled !== isScreenReaderEnabled ||
      this.renderer.documentId !== documentId
    ) {
      this.retireRenderer();
      this.renderer = new DocumentRenderer(
        images,
        isScreenReaderEnabled,
        this.onAction,
        hasFailed,
        documentId,
      );
    }
    return this.renderer.render(component);
  }
}
