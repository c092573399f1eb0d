import type { AccessibilityActionEvent, ViewProps } from 'react-native';
import { ariaProps } from '../accessibility';
import type { ZoomKeys } from './ZoomViewProps';

export interface CarouselControls {
  /** Without it there is nowhere to go. */
  onStep?: (step: 1 | -1) => void;
  onPress?: () => void;
  /** Of the image that shows. */
  zoomKeys: { readonly current: ZoomKeys | null };
}

/** For those who don't swipe: the screen reader's gestures, or the browser's keyboard. */
export const carouselControls = ({ onPress, onStep }: CarouselControls): ViewProps => {
  const actions: Record<string, (() => void) | undefined> = {
    activate: onPress,
    decrement: onStep && (() => onStep(-1)),
    increment: onStep && (() => onStep(1)),
  };
  return ariaProps({
    accessibilityActions: Object.keys(actions)
      .filter((name) => actions[name])
      .map((name) => ({ name })),
    accessible: true,
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      actions[nativeEvent.actionName]?.(),
  });
};
