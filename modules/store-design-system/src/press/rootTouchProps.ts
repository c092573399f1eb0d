import type { GestureResponderEvent, ViewProps } from 'react-native';
import { type Touch, touchEnded, touchStarted } from './strayPress';

const toTouch = ({ currentTarget, nativeEvent }: GestureResponderEvent): Touch => ({
  root: currentTarget,
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  time: nativeEvent.timestamp,
});

/** Props of a root's outermost view, which follows all touches inside it. */
export const rootTouchProps: ViewProps = {
  onTouchStart: (event) => touchStarted(toTouch(event)),
  onTouchEnd: (event) => touchEnded(toTouch(event)),
  onTouchCancel: () => touchEnded(),
};
