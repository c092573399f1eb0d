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
  /** Inline base64 GIFs, keyed by the image id that components refer to. */
  images?: Record<string, string>;
}
