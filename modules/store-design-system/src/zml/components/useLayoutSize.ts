import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

export interface LayoutSize {
  height: number;
  width: number;
}

/** Returns a view's size, undefined before its first layout, and its `onLayout` handler. */
export const useLayoutSize = () => {
  const [size, setSize] = useState<LayoutSize>();
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize((last) =>
      last?.height === layout.height && last.width === layout.width ? last : layout,
    );
  return [size, onLayout] as const;
};
