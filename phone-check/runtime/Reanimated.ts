import type { Clock } from './Clock';
import { screen } from './device';
import type { Fabric } from './Fabric';
import type { Untyped } from './hermes';
import type { NativeView } from './NativeView';
import { noop, withNoopMethods } from './stubs';
import type { UiRuntime } from './UiRuntime';

/** `LayoutAnimationType.ENTERING` */
const entering = 1;

/** The native half of react-native-reanimated 4. */
export class Reanimated {
  private readonly eventHandlers = new Map<
    number,
    { worklet: object; name: string; tag: number }
  >();
  /** By `nativeID`, because they are registered before their view exists. */
  private readonly enteringAnimations = new Map<string, object>();
  private lastHandlerId = 0;

  constructor(
    private readonly ui: UiRuntime,
    private readonly clock: Clock,
    fabric: Fabric,
  ) {
    Object.assign(ui.global, {
      _updateProps: (operations: Untyped[]) => {
        for (const { shadowNodeWrapper, updates } of operations) {
          fabric.setAnimatedProps(shadowNodeWrapper, updates);
        }
      },
      _measure: (node: Untyped) => ui.copy(fabric.measure(node)),
      _dispatchCommand: noop,
      _maybeFlushUIUpdatesQueue: noop,
      _notifyAboutEnd: noop,
      _notifyAboutProgress: noop,
      _setGestureState: noop,
    });
    fabric.onMount = (views) => {
      for (const view of views) this.startEnteringAnimation(view);
    };
  }

  /** `global.__reanimatedModuleProxy` */
  createModuleProxy(): object {
    return withNoopMethods({
      getStaticFeatureFlag: (name: string) =>
        /USE_SYNCHRONIZABLE|FORCE_REACT_RENDER|USE_COMMIT_HOOK/.test(name),
      getSettledUpdates: () => [],
      registerEventHandler: (worklet: object, name: string, tag: number) => {
        this.eventHandlers.set(++this.lastHandlerId, { worklet, name, tag });
        return this.lastHandlerId;
      },
      unregisterEventHandler: (id: number) => this.eventHandlers.delete(id),
      configureLayoutAnimationBatch: (batch: Untyped[]) => {
        for (const { viewTag, type, config } of batch) {
          if (type === entering && config) this.enteringAnimations.set(String(viewTag), config);
        }
      },
    });
  }

  /** Calls the worklets that handle an event of this view. */
  dispatchEvent(view: NativeView, eventName: string, payload: object): void {
    const { ui } = this;
    for (const { worklet, name, tag } of [...this.eventHandlers.values()]) {
      if (name !== eventName || tag !== view.tag) continue;
      ui.run(() => ui.deserialize(worklet)(this.clock.now, ui.copy({ eventName, ...payload })));
    }
  }

  private startEnteringAnimation(view: NativeView): void {
    const { ui } = this;
    const animation = this.enteringAnimations.get(view.committedProps.nativeID);
    if (!animation) return;
    const { frame, windowFrame } = view;
    const values = ui.copy({
      targetOriginX: frame.x,
      targetOriginY: frame.y,
      targetGlobalOriginX: windowFrame.x,
      targetGlobalOriginY: windowFrame.y,
      targetWidth: frame.width,
      targetHeight: frame.height,
      windowWidth: screen.width,
      windowHeight: screen.height,
    });
    ui.run(() =>
      ui.global.LayoutAnimationsManager.start(
        view.tag,
        entering,
        values,
        ui.deserialize(animation),
      ),
    );
  }
}
