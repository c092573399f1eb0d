import { frameMs } from './runtime/Clock';
import type { Gesture } from './runtime/GestureHandler';
import type { Frame, NativeView } from './runtime/NativeView';
import type { Phone } from './runtime/Phone';

/** gesture-handler's `State` and `TouchEventType`. */
const state = { undetermined: 0, began: 2, active: 4, end: 5 };
const touchEventType = { down: 1, move: 2, up: 3 };

const centreOf = ({ x, y, width, height }: Frame) => ({ x: x + width / 2, y: y + height / 2 });

export const isTouchable = (view: NativeView) =>
  [view, ...view.ancestors].every(
    ({ props }) => props.pointerEvents !== 'none' && props.display !== 'none',
  );

/** A touch that goes through React Native's responder system. A switch flips by itself. */
export const press = async (
  { clock, fabric }: Phone,
  view: NativeView,
  point = centreOf(view.windowFrame),
) => {
  if (view.type.endsWith('Switch')) {
    fabric.dispatchEvent(view, 'topChange', { value: !(view.props.value ?? view.props.on) });
    return;
  }
  const { x, y } = view.windowFrame;
  const createTouch = () => ({
    identifier: 0,
    target: view.tag,
    timestamp: clock.now,
    locationX: point.x - x,
    locationY: point.y - y,
    pageX: point.x,
    pageY: point.y,
  });
  const down = createTouch();
  fabric.dispatchEvent(view, 'topTouchStart', { ...down, changedTouches: [down], touches: [down] });
  await clock.advance(60);
  const up = createTouch();
  fabric.dispatchEvent(view, 'topTouchEnd', { ...up, changedTouches: [up], touches: [] });
};

const includes = ({ x, y, width, height }: Frame, point: { x: number; y: number }) =>
  point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;

/** A double tap, whose second tap goes to whatever can be pressed at that point by then. */
export const doublePress = async (phone: Phone, view: NativeView) => {
  const point = centreOf(view.windowFrame);
  await press(phone, view);
  await phone.clock.advance(300);
  const next = phone.fabric.views.findLast(
    (candidate) =>
      isTouchable(candidate) &&
      candidate.elementProps.onResponderRelease &&
      includes(candidate.windowFrame, point),
  );
  if (!next) throw new Error(`Nothing can be pressed where ${view} was`);
  await press(phone, next, point);
};

/** Takes a gesture through its states, with the fields of a pan, a pinch and a tap alike. */
export const performGesture = async (phone: Phone, view: NativeView, gesture: Gesture) => {
  const frame = view.windowFrame;
  const pointerAt = (distance: number) => {
    const x = frame.width / 2 + distance;
    const y = frame.height / 2 + distance / 4;
    return { id: 0, x, y, absoluteX: frame.x + x, absoluteY: frame.y + y };
  };
  const send = async (distance: number, event: object) => {
    const pointer = pointerAt(distance);
    phone.gestureHandler.dispatchEvent(view, gesture, {
      ...pointer,
      numberOfPointers: 1,
      pointerInside: true,
      translationX: distance,
      translationY: distance / 4,
      velocityX: distance,
      velocityY: distance / 4,
      scale: 1 + distance / 100,
      focalX: pointer.x,
      focalY: pointer.y,
      ...event,
    });
    await phone.clock.advance(2 * frameMs);
  };
  const sendTouch = async (distance: number, eventType: number, currentState: number) => {
    if (!gesture.config.needsPointerData) return;
    const touches = [pointerAt(distance)];
    const event = { eventType, state: currentState, numberOfTouches: 1 };
    await send(distance, { ...event, allTouches: touches, changedTouches: touches });
  };

  await sendTouch(0, touchEventType.down, state.undetermined);
  await send(0, { oldState: state.undetermined, state: state.began });
  await send(0, { oldState: state.began, state: state.active });
  for (const distance of [-40, 80]) {
    await sendTouch(distance, touchEventType.move, state.active);
    await send(distance, { state: state.active });
  }
  await sendTouch(80, touchEventType.up, state.active);
  await send(80, { oldState: state.active, state: state.end });
};

/** Scrolls to the end and back, for handlers on the JS thread and for worklets. */
export const scroll = async ({ clock, fabric, reanimated }: Phone, view: NativeView) => {
  const viewport = view.frame;
  const content = view.children.at(-1)?.frame ?? viewport;
  const send = async (event: string, progress: number) => {
    const payload = {
      contentOffset: {
        x: Math.max(content.width - viewport.width, 0) * progress,
        y: Math.max(content.height - viewport.height, 0) * progress,
      },
      contentInset: { top: 0, right: 0, bottom: 0, left: 0 },
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width: viewport.width, height: viewport.height },
      velocity: { x: 0, y: 0 },
      zoomScale: 1,
    };
    reanimated.dispatchEvent(view, `on${event}`, payload);
    fabric.dispatchEvent(view, `top${event}`, payload);
    await clock.advance(100);
  };

  await send('ScrollBeginDrag', 0);
  for (const progress of [0.5, 1, 0]) await send('Scroll', progress);
  for (const event of ['ScrollEndDrag', 'MomentumScrollBegin', 'MomentumScrollEnd']) {
    await send(event, 0);
  }
};

export const typeText = async ({ clock, fabric }: Phone, view: NativeView, text = 'a1') => {
  fabric.dispatchEvent(view, 'topFocus');
  await clock.advance(100);
  fabric.dispatchEvent(view, 'topChange', { text, eventCount: 1 });
  await clock.advance(100);
  fabric.dispatchEvent(view, 'topEndEditing', { text });
  fabric.dispatchEvent(view, 'topBlur');
};

const metresPerDegree = 111_195;

/** Drags a map until its centre is that far north of where it opened. */
export const dragMap = async ({ clock, fabric }: Phone, view: NativeView, metres: number) => {
  const { initialRegion } = view.elementProps;
  const region = { ...initialRegion, latitude: initialRegion.latitude + metres / metresPerDegree };
  for (const event of ['topPanDrag', 'topRegionChange', 'topRegionChangeComplete']) {
    fabric.dispatchEvent(view, event, { region, isGesture: true });
    await clock.advance(100);
  }
};
