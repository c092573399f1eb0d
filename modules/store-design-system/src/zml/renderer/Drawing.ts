import type {
  ZMLAction,
  ZMLComponentModel,
  ZMLComponentModelOf,
  ZMLComponentType,
} from 'lumtor-store-core';
import type { ReactNode } from 'react';

/** What all components of a document are drawn with. */
export interface Drawing {
  /** GIF images in base64, by the ids under which the document names them. */
  images: Record<string, string>;
  isScreenReaderEnabled: boolean;
  onAction: (action: ZMLAction) => void;
  /** Draws a component with all that stands below it; without a model there is nothing to draw. */
  draw: (model: ZMLComponentModel | undefined) => ReactNode;
}

/**
 * Turns the model of one type into a view. It is called as a function and not mounted as a
 * component, since each layer costs a long wall of tiles: hooks belong into the views it makes.
 */
export type DrawComponent<Type extends ZMLComponentType> = (
  model: ZMLComponentModelOf<Type>,
  drawing: Drawing,
) => ReactNode;
