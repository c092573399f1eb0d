import type { Untyped } from './hermes';
import type { Phone } from './Phone';

export const resourceKinds = [
  'bridge listener',
  'event listener',
  'back handler',
  'RxJS subscription',
  'store subscription',
  'MobX reaction',
  'running epic',
  'timer',
  'animation',
] as const;

export type ResourceKind = (typeof resourceKinds)[number];

export interface Resource {
  kind: ResourceKind;
  /** The value of `Resources.mount` when it was acquired. */
  mount: number;
  /** Its stack says where. */
  origin: Error;
}

type Method = (this: Untyped, ...args: Untyped[]) => Untyped;

/** Calls `after` with the result, the receiver and the arguments of each call of a method. */
const spyOn = (target: Untyped, name: string, after: Method) => {
  const original: Method = target[name];
  target[name] = function (...args: unknown[]) {
    const result = original.apply(this, args);
    after(result, this, ...args);
    return result;
  };
};

/** Records what the app has acquired and not yet released. Create it before the phone starts. */
export class Resources {
  /** Counts the mounts; 0 is the start-up. */
  mount = 0;
  private readonly held = new Map<unknown, Resource>();
  private readonly firstMountOfSource = new WeakMap<object, number>();

  constructor(private readonly phone: Phone) {
    const probes = Object.entries(this.createModuleProbes());
    phone.onModuleEvaluated = (file, module) =>
      probes.find(([pattern]) => file.endsWith(pattern))?.[1](module);
    this.watchTimers();
    for (const name of ['ExpoLocalization', 'ExpoNetwork', 'ExponentDeviceMotion']) {
      this.watchListeners('event listener', phone.global.expo.modules[name], 'addListener');
    }
  }

  get all(): Resource[] {
    return [...this.held.values()];
  }

  /** Records one animation if any requests a frame on the UI runtime during `wait`. */
  async recordAnimations(wait: () => Promise<void>): Promise<void> {
    const { uiGlobal } = this.phone;
    const { requestAnimationFrame } = uiGlobal;
    this.release(uiGlobal);
    spyOn(uiGlobal, 'requestAnimationFrame', () => this.acquire('animation', uiGlobal));
    await wait();
    uiGlobal.requestAnimationFrame = requestAnimationFrame;
  }

  private acquire(kind: ResourceKind, key: unknown): void {
    const { stackTraceLimit } = Error;
    // Deep enough to get from inside RxJS to the app's own code.
    Error.stackTraceLimit = 40;
    this.held.set(key, { kind, mount: this.mount, origin: new Error(kind) });
    Error.stackTraceLimit = stackTraceLimit;
  }

  private release(key: unknown): void {
    this.held.delete(key);
  }

  /** A subject or store of one mount is collected with its subscribers, which is no leak. */
  private outlivesMounts(source: object): boolean {
    if (!this.firstMountOfSource.has(source)) this.firstMountOfSource.set(source, this.mount);
    return this.firstMountOfSource.get(source) !== this.mount;
  }

  /** For methods that return `{ remove }`. */
  private watchListeners(kind: ResourceKind, target: Untyped, method: string): void {
    spyOn(target, method, (subscription) => {
      this.acquire(kind, subscription);
      spyOn(subscription, 'remove', () => this.release(subscription));
    });
  }

  private watchTimers(): void {
    const { global } = this.phone;
    for (const name of ['setTimeout', 'setInterval', 'requestAnimationFrame']) {
      const schedule = global[name];
      global[name] = (callback: Method, ...rest: unknown[]) => {
        const id = schedule(
          (...args: unknown[]) => {
            if (name !== 'setInterval') this.release(id);
            callback(...args);
          },
          ...rest,
        );
        this.acquire('timer', id);
        return id;
      };
    }
    for (const name of ['clearTimeout', 'clearInterval', 'cancelAnimationFrame']) {
      spyOn(global, name, (_result, _global, id) => this.release(id));
    }
  }

  /** By the end of a module's path. Each runs right after its module, before anybody uses that. */
  private createModuleProbes(): Record<string, (module: { exports: Untyped }) => void> {
    return {
      'store-platform/src/bridge/bridge.ts': ({ exports: { bridge } }) => {
        spyOn(bridge, 'listen', (handle) => this.acquire('bridge listener', handle));
        spyOn(bridge, 'stopListening', (_result, _bridge, handle) => this.release(handle));
      },

      // Behind AppState, Keyboard, Dimensions, Linking and AccessibilityInfo.
      'react-native/Libraries/vendor/emitter/EventEmitter.js': ({ exports }) =>
        this.watchListeners('event listener', exports.default.prototype, 'addListener'),

      'BackHandler.android.js': ({ exports }) =>
        this.watchListeners('back handler', exports.default, 'addEventListener'),

      'internal/Subject.js': ({ exports: { Subject } }) =>
        spyOn(Subject.prototype, '_innerSubscribe', (subscription, subject) => {
          if (!this.outlivesMounts(subject)) return;
          this.acquire('RxJS subscription', subscription);
          subscription.add(() => this.release(subscription));
        }),

      'mobx/dist/mobx.esm.js': ({ exports: { Reaction } }) => {
        spyOn(Reaction.prototype, 'track', (_result, reaction) => {
          if (reaction.isDisposed || this.held.has(reaction)) return;
          this.acquire('MobX reaction', reaction);
        });
        spyOn(Reaction.prototype, 'dispose', (_result, reaction) => this.release(reaction));
      },

      // The exports of an ES module are read-only, so these two replace them with a copy.
      'redux/dist/redux.mjs': (module) => {
        module.exports = { ...module.exports, __esModule: true };
        spyOn(module.exports, 'createStore', (store) => this.watchStore(store));
      },

      'redux-observable.mjs': (module) => {
        module.exports = { ...module.exports, __esModule: true };
        spyOn(module.exports, 'createEpicMiddleware', (middleware) => this.watchEpics(middleware));
      },
    };
  }

  private watchStore(store: Untyped): void {
    const { subscribe } = store;
    store.subscribe = (listener: Method) => {
      const unsubscribe = subscribe(listener);
      if (this.outlivesMounts(store)) this.acquire('store subscription', unsubscribe);
      return () => {
        this.release(unsubscribe);
        unsubscribe();
      };
    };
  }

  private watchEpics(middleware: Untyped): void {
    const { run } = middleware;
    const { finalize } = this.phone.requireModule(
      this.phone.bundle.findModule(/rxjs\/dist\/\w+\/index/),
    );
    middleware.run = (epic: Method) => {
      this.acquire('running epic', epic);
      run((...args: unknown[]) => epic(...args).pipe(finalize(() => this.release(epic))));
    };
  }
}
