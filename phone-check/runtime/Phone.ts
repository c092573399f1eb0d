import type { Bundle } from '../Bundle';
import { Clock, frameMs } from './Clock';
import type { Platform } from './device';
import { Fabric } from './Fabric';
import { GestureHandler } from './GestureHandler';
import { createHermesRuntime, type JsRuntime, type Untyped } from './hermes';
import { InAppBrowser } from './InAppBrowser';
import { Network } from './Network';
import { createExpoGlobal, createTurboModules } from './nativeModules';
import { Reanimated } from './Reanimated';
import { noop } from './stubs';
import { UiRuntime } from './UiRuntime';
import type { CreateYogaNode } from './yoga';

type Callback = (...args: unknown[]) => void;

/** One app process: the bundle in a fresh runtime, on stand-ins for everything native. */
export class Phone {
  readonly platform: Platform;
  readonly clock: Clock;
  readonly fabric: Fabric;
  readonly network: Network;
  readonly reanimated: Reanimated;
  readonly gestureHandler: GestureHandler;
  readonly browser: InAppBrowser;
  readonly faults = new Set<string>();
  readonly warnings = new Set<string>();
  /** The file of each evaluated module, with the module whose evaluation required it, if any. */
  readonly evaluatedModules = new Map<string, string | undefined>();
  /** What the script posts to the `LumtorMessageBridge` module. */
  onBridgeMessage: (json: string) => void = noop;
  /** Called when no root has consumed a press on Android's back button. */
  onUnhandledBackPress: () => void = noop;
  /** May patch or replace the module's exports. */
  onModuleEvaluated: (file: string, module: { exports: Untyped }) => void = noop;
  /** Added to faults, to say what provoked them. */
  activity = 'starting';

  private readonly runtime: JsRuntime;
  private readonly ui: UiRuntime;
  private readonly bridgeListeners: Callback[] = [];
  private readonly moduleIds = new Map<string, number>();
  private readonly errorsSeen = new Set<string>();
  private lastRootTag = 1;

  constructor(
    readonly bundle: Bundle,
    createYogaNode: CreateYogaNode,
  ) {
    const emit = (name: string, payload: unknown) => this.emitDeviceEvent(name, payload);
    this.platform = bundle.platform;
    this.runtime = createHermesRuntime(this.platform);
    this.clock = new Clock((error) => this.reportError('Uncaught error', error));
    this.fabric = new Fabric(this.clock, createYogaNode, this.runtime.copy);
    this.network = new Network(this.clock, emit);
    this.ui = new UiRuntime(
      createHermesRuntime(this.platform),
      this.runtime.global,
      this.clock,
      (error) => this.reportError('Error on the UI runtime', error),
    );
    this.reanimated = new Reanimated(this.ui, this.clock, this.fabric);
    this.gestureHandler = new GestureHandler(this.reanimated, emit);
    this.browser = new InAppBrowser(this.platform, emit);
    this.installTimers();
    this.installReactNative();
    this.traceModules();
  }

  start(): void {
    this.runtime.run(this.bundle.script);
  }

  get global(): Untyped {
    return this.runtime.global;
  }

  get uiGlobal(): Untyped {
    return this.ui.global;
  }

  get registeredRoots(): string[] {
    return [...this.runtime.global.RN$AppRegistry.getAppKeys()];
  }

  /** Returns the unmount function. */
  mountRoot(name: string, properties: object): () => void {
    const { global } = this.runtime;
    this.lastRootTag += 10;
    const rootTag = this.lastRootTag;
    const initialProps = this.runtime.copy(properties);
    global.RN$AppRegistry.runApplication(name, { rootTag, initialProps, fabric: true });
    return () => global.RN$stopSurface(rootTag);
  }

  requireModule(file: string): Untyped {
    return this.runtime.global.__r(this.moduleIds.get(file));
  }

  sendBridgeMessage(json: string): void {
    this.clock.setTimeout(() => {
      // The generated emitter is null until the script has loaded the module.
      if (this.bridgeListeners.length === 0) throw new Error('The host sent a message too early');
      for (const listener of this.bridgeListeners) listener(json);
    });
  }

  emitDeviceEvent(name: string, payload?: unknown): void {
    this.runtime.global.__rctDeviceEventEmitter.emit(name, this.runtime.copy(payload));
  }

  /** Records an error once, with the first activity that provoked it. */
  reportError(kind: string, error: unknown): void {
    const description = this.bundle.describeError(error);
    if (this.errorsSeen.has(description)) return;
    this.errorsSeen.add(description);
    this.faults.add(`${kind} while ${this.activity}: ${description}`);
  }

  private installTimers(): void {
    const { clock } = this;
    const { global } = this.runtime;
    const clear = (id: number) => clock.clear(id);
    Object.assign(global, {
      setTimeout: (callback: Callback, delay?: number, ...args: unknown[]) =>
        clock.setTimeout(() => callback(...args), delay || 0),
      setInterval: (callback: Callback, delay?: number, ...args: unknown[]) =>
        clock.setTimeout(() => callback(...args), delay || 1, delay || 1),
      requestAnimationFrame: (callback: Callback) =>
        clock.setTimeout(() => callback(clock.now), frameMs),
      clearTimeout: clear,
      clearInterval: clear,
      cancelAnimationFrame: clear,
      nativePerformanceNow: () => clock.now,
    });
    const startedAt = Date.now();
    for (const { Date: RuntimeDate } of [global, this.ui.global]) {
      RuntimeDate.now = () => startedAt + Math.floor(clock.now);
    }
  }

  /** The globals that bridgeless React Native 0.86 sets before it runs a bundle. */
  private installReactNative(): void {
    const { global } = this.runtime;
    const { clock, fabric, network, platform } = this;
    const installGlobal = (name: string, create: () => object) => ({
      installTurboModule: () => {
        global[name] = create();
        return true;
      },
    });
    Object.assign(global, {
      RN$Bridgeless: true,
      RN$registerCallableModule: noop,
      // Also receives console.error, and every error that an error boundary catches.
      RN$handleException: (error: unknown, isFatal: boolean) => {
        this.reportError(isFatal ? 'Uncaught error' : 'Error', error);
        return true;
      },
      nativeLoggingHook: (message: string, level: number) => {
        if (level === 2) this.warnings.add(message);
      },
      __nativeComponentRegistry__hasComponent: () => true,
      // iOS lists its legacy view managers up front. react-native-maps has no Fabric circle there.
      RN$LegacyInterop_UIManager_getConstants: () => ({ AIRMapCircle: { NativeProps: {} } }),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: {} }),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({
        bubblingEventTypes: {},
        directEventTypes: {},
      }),
      nativeFabricUIManager: fabric.createUiManager(),
      expo: createExpoGlobal({
        ExpoFetchModule: network.createFetchModule(),
        ExpoWebBrowser: this.browser.createModule(),
      }),
      nativeModuleProxy: createTurboModules(platform, clock, this.runtime.copy, {
        LumtorMessageBridge: {
          post: (json: string) => this.onBridgeMessage(json),
          onMessage: (listener: Callback) => {
            this.bridgeListeners.push(listener);
            return { remove: noop };
          },
        },
        DeviceEventManager: {
          invokeDefaultBackPressHandler: () => this.onUnhandledBackPress(),
        },
        NativeDOMCxx: fabric.createDomModule(),
        NativeIdleCallbacksCxx: {
          requestIdleCallback: (callback: Callback) =>
            clock.setTimeout(() => callback({ didTimeout: false, timeRemaining: () => 50 }), 1),
          cancelIdleCallback: (id: number) => clock.clear(id),
        },
        NativeMicrotasksCxx: {
          queueMicrotask: (callback: Callback) =>
            Promise.resolve()
              .then(callback)
              .catch((error) => this.reportError('Uncaught error', error)),
        },
        Networking: network.createXhrModule(platform),
        ReanimatedModule: installGlobal('__reanimatedModuleProxy', () =>
          this.reanimated.createModuleProxy(),
        ),
        RNGestureHandlerModule: this.gestureHandler.createModule(),
        WorkletsModule: installGlobal('__workletsModuleProxy', () =>
          this.ui.createModuleProxy(global),
        ),
      }),
    });
  }

  /** Wraps Metro's `__d`, which the bundle assigns before it defines its modules. */
  private traceModules(): void {
    const evaluating: string[] = [];
    let define: Callback = noop;
    let index = 0;
    const defineTraced = (factory: Callback, id: number, ...rest: unknown[]) => {
      const file = this.bundle.moduleFiles[index++] ?? `module ${id}`;
      this.moduleIds.set(file, id);
      const tracedFactory: Callback = (...args) => {
        this.evaluatedModules.set(file, evaluating.at(-1));
        evaluating.push(file);
        try {
          factory(...args);
          // Metro passes global, three kinds of require, and then the module.
          this.onModuleEvaluated(file, args[4] as { exports: Untyped });
        } finally {
          evaluating.pop();
        }
      };
      define(tracedFactory, id, ...rest);
    };
    Object.defineProperty(this.runtime.global, '__d', {
      get: () => defineTraced,
      set: (metroDefine) => {
        define = metroDefine;
      },
    });
  }
}
