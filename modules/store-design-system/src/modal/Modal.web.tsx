import { type PropsWithChildren, type Ref, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { View, type ViewProps } from 'react-native';
import { useBackButton } from '../screenHooks';
import type * as Native from './Modal';
import { trapFocus } from './trapFocus';

type LayerProps = PropsWithChildren<Pick<Native.ModalProps, 'onRequestClose'>>;

const Layer = ({ children, onRequestClose }: LayerProps) => {
  const [layer, setLayer] = useState<HTMLElement>();
  // Render the children only after the layer is focused, since some move the focus on mount.
  useLayoutEffect(() => {
    const element = document.createElement('div');
    element.style.cssText =
      'position: fixed; inset: 0; z-index: 9999; display: flex; flex-direction: column';
    document.body.append(element);
    const release = trapFocus(element);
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
 * A portal above the page. Replaces react-native-web's `Modal`, which leaves the button that opened
 * it unreachable by keyboard.
 */
export const Modal = ({ isVisible, ...layer }: Native.ModalProps) =>
  isVisible ? <Layer {...layer} /> : null;

/** While mounted, makes the content behind it inert for keyboards and screen readers. */
export const ModalRegion = (props: ViewProps) => {
  const region = useRef<HTMLElement>(null);
  // Captured during render, since a child's effect may move the focus before this one runs.
  const [focused] = useState(() => document.activeElement);
  useLayoutEffect(() => {
    if (region.current) return trapFocus(region.current, focused);
  }, [focused]);
  // On web a `View` ref is a DOM element.
  return <View {...props} ref={region as unknown as Ref<View>} />;
};
