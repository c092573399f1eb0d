import type { ZMLAction } from './ZMLAction';
import type { ZMLComponentModel } from './ZMLComponentModel';

export interface ZMLFullSizeBehavior {
  type: 'FULL_SIZE';
  content: ZMLComponentModel;
}

export interface ZMLBottomSheetBehavior {
  type: 'BOTTOM_SHEET';
  content: ZMLComponentModel;
  footer?: ZMLComponentModel;
  onDismiss?: ZMLAction;
}

export type ZMLPresentationBehaviorModel = ZMLFullSizeBehavior | ZMLBottomSheetBehavior;

/** A markup document. */
export interface ZMLRoot {
  zmlVersion: string;
  component: ZMLComponentModel | ZMLPresentationBehaviorModel;
  /** GIF images in base64 by the id under which the document's images name them. */
  images?: Record<string, string>;
}
