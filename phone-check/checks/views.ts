import type { NativeView } from '../runtime/NativeView';
import type { Phone } from '../runtime/Phone';

const isContent = (view: NativeView) =>
  view.type === 'RCTText'
    ? view.text.trim() !== ''
    : view.isTextInput || /Image|SvgView|MapView/.test(view.type);

const isVisible = (view: NativeView) =>
  view.frame.width > 0 &&
  view.frame.height > 0 &&
  [view, ...view.ancestors].every(({ props, frame }) => {
    const isClipped = /hidden|scroll/.test(props.overflow) && !(frame.width && frame.height);
    return props.display !== 'none' && props.opacity !== 0 && !isClipped;
  });

/** A spinner or an empty container does not count as content. */
export const findEmptyRoot = ({ fabric }: Phone): string[] =>
  fabric.views.some((view) => isContent(view) && isVisible(view))
    ? []
    : [`The root shows no text or image (${fabric.views.length} views are mounted)`];

export const findErrorFallback = ({ fabric }: Phone): string[] =>
  fabric.views.some(({ committedProps }) => committedProps.testID === 'RootErrorBoundary.Fallback')
    ? ['The root shows its error boundary']
    : [];

/** A modal is a window of its own, to which the views around it pass no touches. */
const ancestorsInWindow = ({ ancestors }: NativeView) => {
  const modalIndex = ancestors.findIndex((ancestor) => ancestor.isModal);
  return modalIndex < 0 ? ancestors : ancestors.slice(0, modalIndex);
};

/** On iOS gesture-handler needs no root view, and does not cancel nested responders. */
export const findAndroidTouchFaults = ({ platform, fabric, gestureHandler }: Phone): string[] => {
  if (platform !== 'android') return [];
  const isInside = (view: NativeView, type: string) =>
    ancestorsInWindow(view).some((ancestor) => ancestor.type === type);

  return fabric.views.flatMap((view) => {
    const [gesture] = gestureHandler.gesturesOf(view);
    if (gesture && !isInside(view, 'RNGestureHandlerRootView')) {
      return [`${gesture.type} on ${view} has no GestureHandlerRootView above it`];
    }
    if (view.elementProps.onResponderRelease && isInside(view, 'RNGestureHandlerButton')) {
      return [`${view} is inside a gesture-handler button, which cancels its presses`];
    }
    return [];
  });
};

/** The design system would compare their presses with an older tap elsewhere, and may ignore them. */
export const findUntrackedPresses = ({ fabric }: Phone): string[] =>
  fabric.views
    .filter(
      ({ ancestors, elementProps }) =>
        elementProps.onResponderRelease &&
        !ancestors.some((ancestor) => ancestor.elementProps.onTouchStart),
    )
    .map((view) => `${view} can be pressed, but has no RootView of the design system above it`);
