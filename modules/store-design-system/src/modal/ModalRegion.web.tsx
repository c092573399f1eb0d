import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { isolate } from './isolate';

/** While it is there, neither the keyboard nor a screen reader reaches what lies below it. */
export const ModalRegion = (props: ViewProps) => {
  const region = useRef<HTMLElement>(null);
  // Remembered now, since a child may take the focus before this view's own effect runs.
  const [focused] = useState(() => document.activeElement);
  useLayoutEffect(() => {
    if (region.current) return isolate(region.current, focused);
  }, [focused]);
  // The browser's views are elements.
  return <View {...props} ref={region as unknown as Ref<View>} />;
};
