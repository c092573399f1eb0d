/*
 * Keeps a registry of the gestures that JavaScript creates, and sends events for them on request.
 * A gesture is first created, then attached to a view by tag, after which it can be looked up from
 * that view and given events. Attaching also decides whether those events go to Reanimated or out
 * as device events.
 */
import type { NativeView, Props } from './NativeView';
import type { Reanimated } from './Reanimated';

export interface Gesture {
  tag: number;
  /** "PanGestureHandler", "TapGestureHandler" and so on. */
  type: string;
  config: Props;
  viewTag?: number;
  usesWorklets?: boolean;
}

/** `ActionType.REANIMATED_WORKLET` */
const workletAction = 1;

/** The native half of react-native-gesture-handler 2. It delivers events, and recognises none. */
export class GestureHandler {
  private readonly gestures = new Map<number, Gesture>();

  constructor(
    private readonly reanimated: Reanimated,
    private readonly emitDeviceEvent: (name: string, payload: object) => void,
  ) {}

  createModule(): object {
    // Changes for an unknown tag land in a throwaway object and are lost without an error. Fields
    // are replaced whole, so a new `config` does not keep keys of the old one.
    const update = (tag: number, changes: Partial<Gesture>) =>
      Object.assign(this.gestures.get(tag) ?? {}, changes);
    return {
      install: () => true,
      createGestureHandler: (type: string, tag: number, config: Props) =>
        this.gestures.set(tag, { tag, type, config }),
      attachGestureHandler: (tag: number, viewTag: number, actionType: number) =>
        update(tag, { viewTag, usesWorklets: actionType === workletAction }),
      updateGestureHandler: (tag: number, config: Props) => update(tag, { config }),
      dropGestureHandler: (tag: number) => this.gestures.delete(tag),
    };
  }

  gesturesOf(view: NativeView): Gesture[] {
    // A gesture that is not attached yet has no `viewTag`, so it matches no view.
    return [...this.gestures.values()].filter(({ viewTag }) => viewTag === view.tag);
  }

  /** An event with an `oldState` is a state change; any other is an update or a touch. */
  dispatchEvent(view: NativeView, gesture: Gesture, payload: object): void {
    const name = 'oldState' in payload ? 'onGestureHandlerStateChange' : 'onGestureHandlerEvent';
    const event = { ...payload, handlerTag: gesture.tag };
    if (gesture.usesWorklets) this.reanimated.dispatchEvent(view, name, event);
    else this.emitDeviceEvent(name, event);
  }
}
