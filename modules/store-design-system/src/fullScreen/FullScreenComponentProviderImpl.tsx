import {
  Fragment,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useState,
} from 'react';
import { Portal, usePortalContent } from '../modal';

/** A mounted `<FullScreenComponentProviderImpl />`. */
interface FullScreenHostHandle {
  /** Called after the component was hidden. */
  onDismiss?: () => void;
}

interface ShownComponent {
  /** React key, so that consecutive components of the same type do not share state. */
  id: number;
  render: () => ReactNode;
}

/** Shows one component above everything else. */
class FullScreenPresenter {
  readonly portal = new Portal<ShownComponent, FullScreenHostHandle>();
  private lastId = 0;

  /** Replaces the current component. If no host is mounted, the next one to mount shows it. */
  show(render: () => ReactNode): void {
    this.portal.show({ id: ++this.lastId, render });
  }

  hide(): void {
    const hosts = this.portal.renderedBy;
    this.portal.show(undefined);
    for (const host of hosts) host.onDismiss?.();
  }

  /** Ref callback that registers a host. */
  readonly ref = (host: FullScreenHostHandle): (() => void) => {
    this.portal.addHost(host);
    return () => {
      // Close the component with its owner: it would act on an unmounted root.
      if (this.portal.removeHost(host)) this.hide();
    };
  };
}

const presenter = new FullScreenPresenter();

interface FullScreenHostProps extends FullScreenHostHandle {
  /** Pass `FullScreenComponentProviderImpl.getInstance().ref`. */
  ref: Ref<FullScreenHostHandle>;
}

const FullScreenHost = ({ onDismiss, ref }: FullScreenHostProps) => {
  const [host] = useState<FullScreenHostHandle>({});
  useEffect(() => {
    host.onDismiss = onDismiss;
  }, [host, onDismiss]);
  useImperativeHandle(ref, () => host, [host]);
  const component = usePortalContent(presenter.portal, host);
  return component ? <Fragment key={component.id}>{component.render()}</Fragment> : null;
};

/**
 * Displays the process-wide full-screen component in a root: `<FullScreenComponentProviderImpl
 * ref={FullScreenComponentProviderImpl.getInstance().ref} />`.
 */
export const FullScreenComponentProviderImpl = Object.assign(FullScreenHost, {
  getInstance: () => presenter,
});
export type FullScreenComponentProviderImpl = FullScreenPresenter;
