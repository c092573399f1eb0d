import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

export interface LayoutSize {
  height: number;
  width: number;
}

/** The size of the view that takes the handler; nothing before its first layout. */
export const useLayoutSize = () => {
  const [size, setSize] = useState<LayoutSize>();
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize((last) =>
      last?.height === layout.height && last.width === layout.width ? last : layout,
    );
  return [size, onLayout] as const;
};
