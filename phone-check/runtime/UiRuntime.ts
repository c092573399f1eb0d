import { type Clock, frameMs } from './Clock';
import { isShadowNode } from './Fabric';
import type { Copy, JsRuntime, Untyped } from './hermes';
import { noop } from './stubs';

type Global = Untyped;

/** A value on its way between runtimes, like the C++ class of that name. */
interface Serializable {
  /** Builds the value in the given runtime. */
  create(global: Global): unknown;
  /** Present if each runtime keeps its copy. */
  copies?: Map<Global, unknown>;
  /** The current content of a Synchronizable. */
  content?: unknown;
}

/**
 * The second JavaScript runtime of react-native-worklets 0.10. Worklets are evaluated from their
 * code strings with copies of their closures, so calling a plain function throws, as on a phone.
 */
export class UiRuntime {
  readonly global: Global;
  readonly copy: Copy;
  private readonly serializables = new WeakMap<object, Serializable>();

  constructor(
    { copy, global }: JsRuntime,
    private readonly jsGlobal: Global,
    private readonly clock: Clock,
    private readonly onError: (error: unknown) => void,
  ) {
    this.global = global;
    this.copy = copy;
    const proxy = this.createModuleProxy(this.global);
    const types = ['String', 'Number', 'Boolean', 'Null', 'Undefined', 'Array', 'HostObject'];
    for (const type of types) {
      this.global[`_createSerializable${type}`] = proxy[`createSerializable${type}`];
    }
    Object.assign(this.global, {
      global: this.global,
      _WORKLET: true,
      __DEV__: false,
      __RUNTIME_KIND: 2,
      __RUNTIME_NAME: 'UI',
      __workletsModuleProxy: proxy,
      _toString: String,
      _createSerializableSynchronizable: (value: unknown) => value,
      performance: { now: () => clock.now },
      _getAnimationTimestamp: () => clock.now,
      __nativeRequestAnimationFrame: (callback: (time: number) => void) =>
        clock.setTimeout(() => this.run(() => callback(clock.now)), frameMs),
    });
  }

  /** Runs a job on this runtime, and reports what it throws. */
  run(job: () => unknown): unknown {
    try {
      const result = job();
      this.global.__callMicrotasks?.();
      return result;
    } catch (error) {
      this.onError(error);
      return undefined;
    }
  }

  deserialize(ref: Untyped, global: Global = this.global): Untyped {
    const serializable = this.serializables.get(ref);
    if (!serializable) return ref;
    const { create, copies } = serializable;
    if (!copies) return create(global);
    if (!copies.has(global)) copies.set(global, create(global));
    return copies.get(global);
  }

  /** `global.__workletsModuleProxy` of either runtime. */
  createModuleProxy(home: Global): Record<string, unknown> {
    const { clock, jsGlobal, global: uiGlobal } = this;

    const createRef = (serializable: Serializable, global = home): object => {
      const ref = Object.assign(new global.Object(), { __serializableRef: true });
      this.serializables.set(ref, serializable);
      return ref;
    };
    const serialize = (create: Serializable['create'], keepsCopies = false) =>
      createRef({ create, copies: keepsCopies ? new Map() : undefined });
    const byReference = (value?: unknown) => serialize(() => value);
    const serializableOf = (ref: object) => this.serializables.get(ref) as Serializable;
    const copyArray = (items: unknown[], global: Global) =>
      global.Array.from(items, (item: unknown) => this.deserialize(item, global));
    const copyObject = (fields: object, global: Global) => {
      const copy = new global.Object();
      for (const [key, ref] of Object.entries(fields)) copy[key] = this.deserialize(ref, global);
      return copy;
    };
    const serializeWorklet = (worklet: object) =>
      serialize((global) => global.__valueUnpacker(copyObject(worklet, global)), true);
    const readSynchronizable = (ref: object) => this.deserialize(serializableOf(ref).content, home);
    const scheduleOnUI = (jobs: object) => {
      clock.setTimeout(() => {
        for (const job of [this.deserialize(jobs)].flat()) this.run(job);
      });
    };
    const runOnUISync = (job: object) => this.deserialize(this.run(this.deserialize(job)), home);

    return {
      createSerializableNull: () => byReference(null),
      createSerializableUndefined: () => byReference(undefined),
      createSerializableString: byReference,
      createSerializableNumber: byReference,
      createSerializableBoolean: byReference,
      createSerializableBigInt: byReference,
      createSerializableHostObject: byReference,
      createSerializableObject: (fields: object, keepsCopies: boolean, source: unknown) =>
        isShadowNode(source)
          ? byReference(source)
          : serialize((global) => copyObject(fields, global), keepsCopies),
      createSerializableArray: (items: unknown[], keepsCopies: boolean) =>
        serialize((global) => copyArray(items, global), keepsCopies),
      createSerializableSet: (items: unknown[]) =>
        serialize((global) => new global.Set(copyArray(items, global))),
      createSerializableMap: (keys: unknown[], values: unknown[]) =>
        serialize(
          (global) => new global.Map(keys.map((key, i) => copyArray([key, values[i]], global))),
        ),
      createSerializableRegExp: (pattern: string, flags: string) =>
        serialize((global) => new global.RegExp(pattern, flags)),
      createSerializableError: (_name: string, message: string) =>
        serialize((global) => new global.Error(message)),
      createSerializableWorklet: serializeWorklet,
      createSerializableLEGACY: (value: Untyped) =>
        value.__workletHash
          ? serializeWorklet(value)
          : serialize((global) => copyObject(value, global)),
      createSerializableInitializer: (initializer: object) =>
        serialize((global) => global.__valueUnpacker(copyObject(initializer, global)), true),
      createSerializableNonWorkletFunction: (plainFunction: () => unknown) => {
        const serializable: Serializable = {
          create: (global) => {
            if (global === home) return plainFunction;
            // The library's own stand-in: it can be passed to scheduleOnRN, and throws if called.
            const remote = global.__remoteFunctionUnpacker(plainFunction.name);
            this.serializables.set(remote, serializable);
            return remote;
          },
        };
        return createRef(serializable);
      },
      createSynchronizable: (content: unknown) => {
        const serializable: Serializable = {
          content,
          create: (global) => global.__synchronizableUnpacker(createRef(serializable, global)),
        };
        return createRef(serializable);
      },
      synchronizableGetDirty: readSynchronizable,
      synchronizableGetBlocking: readSynchronizable,
      synchronizableSetBlocking: (ref: object, content: unknown) => {
        serializableOf(ref).content = content;
      },
      synchronizableLock: noop,
      synchronizableUnlock: noop,
      createShareable: (_runtimeId: number, initial: object, _sync: boolean, decorator: object) => {
        const ref: object = serialize((global) => {
          if (global !== uiGlobal) return ref;
          const shareable = global.__shareableHostUnpacker(
            this.deserialize(initial),
            this.deserialize(decorator),
          );
          this.serializables.set(shareable, serializableOf(ref));
          return shareable;
        }, true);
        return ref;
      },
      scheduleOnUI,
      scheduleOnRuntimeWithId: (_runtimeId: number, job: object) => scheduleOnUI(job),
      runOnUISync,
      runOnRuntimeSyncWithId: (_runtimeId: number, job: object) => runOnUISync(job),
      scheduleOnRN: (callback: object, args?: object) => {
        const call = this.deserialize(callback, jsGlobal);
        clock.setTimeout(() => call(...(this.deserialize(args, jsGlobal) ?? [])));
      },
      handlePromise: (settle: object, value: object) => {
        clock.setTimeout(() =>
          this.deserialize(settle, jsGlobal)(this.deserialize(value, jsGlobal)),
        );
      },
      /** Receives code, location and source map of each unpacker. */
      loadUnpackers: (...unpackers: string[]) => {
        for (const code of unpackers.filter((_, index) => index % 3 === 0)) {
          uiGlobal.eval(`(${code})`).call({ __closure: {} });
        }
      },
      getStaticFeatureFlag: () => false,
      setDynamicFeatureFlag: noop,
      getUIRuntimeHolder: () => ({}),
      getUISchedulerHolder: () => ({}),
      registerCustomSerializable: noop,
    };
  }
}
