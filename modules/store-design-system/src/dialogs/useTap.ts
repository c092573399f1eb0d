import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { touchesField } from './touchesField';

/** A finger that moves further scrolls the text or selects some of it. */
const reach = 10;

/** Properties for a view that takes every tap which nothing within it takes. */
export const useTap = (onTap?: () => void): ViewProps => {
  const start = useRef({ x: 0, y: 0 });
  return {
    onStartShouldSetResponder: (event) => !touchesField(event),
    onResponderGrant: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      start.current = { x: pageX, y: pageY };
    },
    onResponderRelease: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      const { x, y } = start.current;
      if (Math.hypot(pageX - x, pageY - y) < reach) onTap?.();
    },
  };
};
