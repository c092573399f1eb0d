import type {
  ZMLComponentModel,
  ZMLFullSizeBehavior,
  ZMLPresentationBehaviorModel,
} from 'lumtor-store-core';
import { ZMLBottomSheet } from './ZMLBottomSheet';
import { ZMLComponent, type ZMLComponentProps } from './ZMLComponent';

interface ZMLPresentationBehaviorProps extends Pick<ZMLComponentProps, 'images' | 'onAction'> {
  model: ZMLPresentationBehaviorModel;
}

export const createFullSizeBehavior = (content: ZMLComponentModel): ZMLFullSizeBehavior => ({
  type: 'FULL_SIZE',
  content,
});

/** Shows a document in place or in a bottom sheet. */
export const ZMLPresentationBehavior = ({ model, ...props }: ZMLPresentationBehaviorProps) => {
  switch (model.type) {
    case 'FULL_SIZE':
      return <ZMLComponent {...props} component={model.content} />;
    case 'BOTTOM_SHEET':
      return <ZMLBottomSheet {...props} model={model} />;
    default:
      return null;
  }
};
