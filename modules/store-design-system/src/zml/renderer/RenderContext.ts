import type {
  ZMLAction,
  ZMLComponentModel,
  ZMLComponentModelOf,
  ZMLComponentType,
} from 'lumtor-store-core';
import type { ReactNode } from 'react';

/** Shared by all component renderers of one document. */
export interface RenderContext {
  /** The document's inline GIFs, base64-encoded, by image id. */
  images: Record<string, string>;
  isScreenReaderEnabled: boolean;
  onAction: (action: ZMLAction) => void;
  /** Whether its document has been unmounted, or replaced in a recycled row. */
  isRetired: boolean;
  /**
   * Identifies the model that is being rendered: the document's id and the model's place in it.
   * Undefined if the document has no id.
   */
  getKey(this: RenderContext): string | undefined;
  /** Renders a child model and its descendants. A method: call it on the context. */
  render(this: RenderContext, model: ZMLComponentModel | undefined): ReactNode;
}

/**
 * Maps a model to a React element. Renderers are plain functions rather than components, which
 * saves a fiber per node in long lists, so they cannot use hooks.
 */
export type ComponentRenderer<Type extends ZMLComponentType> = (
  model: ZMLComponentModelOf<Type>,
  context: RenderContext,
) => ReactNode;
