import type { PropsWithChildren } from 'react';
import type {
  AccessibilityActionEvent,
  AccessibilityProps,
  StyleProp,
  ViewProps,
  ViewStyle,
} from 'react-native';
import { ariaProps } from '../accessibility';
import { Pressable } from '../press';
import type { ZoomKeys } from './ZoomView';

export interface PressAreaProps
  extends PropsWithChildren,
    AccessibilityProps,
    Pick<ViewProps, 'focusable'> {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A pressable without feedback. The web twin leaves focus and keys to the caller. */
export const PressArea = (props: PressAreaProps) => <Pressable {...props} />;

interface CarouselControls {
  /** Undefined when there is only one image. */
  onStep?: (step: 1 | -1) => void;
  onPress?: () => void;
  /** Ref to the selected image's keyboard zoom. */
  zoomKeys: { readonly current: ZoomKeys | null };
}

/** Alternatives to swiping: accessibility actions on phones, keyboard handlers on web. */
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

/** Keyboard props for the tab list, web only. */
export const tabListProps = (
  _selectedIndex: number,
  _onSelect: (index: number) => void,
): object => ({});

/** Focus props for a tab, web only. */
export const tabProps = (_isSelected: boolean): object => ({});

/** Props for the view around the pages, web only. */
export const pagesProps: ViewProps = {};
