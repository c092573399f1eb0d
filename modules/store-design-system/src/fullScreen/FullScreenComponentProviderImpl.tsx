import { Fragment, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { useStage } from '../stage';
import { FullScreenPresenter, type FullScreenView } from './FullScreenPresenter';

const presenter = new FullScreenPresenter();

interface FullScreenHostProps extends FullScreenView {
  /** That of the presenter. */
  ref: Ref<FullScreenView>;
}

const FullScreenHost = ({ onDismiss, ref }: FullScreenHostProps) => {
  const [view] = useState<FullScreenView>({});
  useEffect(() => {
    view.onDismiss = onDismiss;
  }, [view, onDismiss]);
  useImperativeHandle(ref, () => view, [view]);
  const component = useStage(presenter.stage, view);
  return component ? <Fragment key={component.id}>{component.render()}</Fragment> : null;
};

/**
 * The component that the process shows above everything else, and the view by which a root shows
 * it: `<FullScreenComponentProviderImpl ref={FullScreenComponentProviderImpl.getInstance().ref} />`.
 */
export const FullScreenComponentProviderImpl = Object.assign(FullScreenHost, {
  getInstance: () => presenter,
});
export type FullScreenComponentProviderImpl = FullScreenPresenter;
