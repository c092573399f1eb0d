import { type PropsWithChildren, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { useBackButton } from '../screenHooks';
import { isolate } from './isolate';
import type { ModalProps } from './ModalProps';

type LayerProps = PropsWithChildren<Pick<ModalProps, 'onRequestClose'>>;

const Layer = ({ children, onRequestClose }: LayerProps) => {
  const [layer, setLayer] = useState<HTMLElement>();
  // The children come when the layer has the focus: some of them move it on at once.
  useLayoutEffect(() => {
    const element = document.createElement('div');
    element.style.cssText =
      'position: fixed; inset: 0; z-index: 9999; display: flex; flex-direction: column';
    document.body.append(element);
    const release = isolate(element);
    setLayer(element);
    return () => {
      release();
      element.remove();
    };
  }, []);
  useBackButton(() => {
    onRequestClose?.();
    return true;
  });
  return layer && createPortal(children, layer);
};

/**
 * A layer above the page. The toolkit's own one for the browser takes the button that opened it
 * out of the keyboard's reach for good.
 */
export const Modal = ({ isVisible, ...layer }: ModalProps) =>
  isVisible ? <Layer {...layer} /> : null;
