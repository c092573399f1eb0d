/*
 * Stands in for the native side that React Native and Expo JavaScript call into: one factory
 * builds the turbo module registry, the other the Expo global. Both start from a table of prepared
 * answers, spread the caller's overrides over it and wrap the result in a registry proxy. A lookup
 * by name then yields the listed module, or an empty one, padded with methods that do nothing.
 * Stored items live in closures made along with the table, so each registry has storage of its
 * own.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import type { Clock } from './Clock';
import { type Platform, safeAreaInsets, screen } from './device';
import type { Copy, Untyped } from './hermes';
import { noop, withNoopMethods } from './stubs';

type Modules = Record<string, object>;
type Callback = (...values: unknown[]) => void;

/**
 * Optional modules that a host does not have. Every other name resolves to a module whose methods
 * do nothing; list a module below only if JavaScript needs its results.
 */
const absentModules = new RegExp(
  [
    'AppMetrics|DevLauncher|^DevLoading|^EXDev|ExpoGo|ExpoModulesCore|ExpoObserve|ExpoUpdates',
    '^NativeModulesProxy|NativePerformance|NativeUnimoduleProxy|(Mutation|Intersection)Observer',
    'PlatformLocalStorage|ReactDevTools|^RedBox|RNC_AsyncSQL|RNEdgeToEdge|^UIManager$',
  ].join('|'),
);

/**
 * Modules are wrapped on first access and then kept, so repeated lookups return the same object.
 * `missing` is what a refused name reads as: null for turbo modules, undefined for Expo modules.
 */
const createRegistry = (modules: Modules, missing: null | undefined) => {
  const instances: Modules = {};
  return new Proxy(instances, {
    get: (_, name) => {
      // The pattern is tested before the table is read, so an override whose name matches it is
      // never reached. Symbol keys cannot name a module and get the same answer.
      if (typeof name !== 'string' || absentModules.test(name)) return missing;
      // For a name outside the table this passes undefined, which becomes an empty object whose
      // methods resolve to undefined.
      instances[name] ??= withNoopMethods(modules[name]);
      return instances[name];
    },
  });
};

/**
 * Answers go to callbacks with the error first, and `done` runs before the method returns.
 */
const createAsyncStorage = () => {
  const items = new Map<string, string>();
  return {
    // Keeps the order of the keys and pairs an unknown key with null: if only "a" is stored, as
    // "1", asking for "a" and "b" gives [["a", "1"], ["b", null]].
    multiGet: (keys: string[], done: Callback) =>
      done(
        null,
        keys.map((key) => [key, items.get(key) ?? null]),
      ),
    multiSet: (entries: [string, string][], done: Callback) => {
      for (const [key, value] of entries) items.set(key, value);
      done(null);
    },
    multiRemove: (keys: string[], done: Callback) => {
      for (const key of keys) items.delete(key);
      done(null);
    },
    getAllKeys: (done: Callback) => done(null, [...items.keys()]),
  };
};

/** Natively driven animations jump to their end; Animated then re-renders with the final value. */
const createNativeAnimated = (clock: Clock) => ({
  // Android would otherwise send all operations as one opaque array.
  queueAndExecuteBatchedOperations: undefined,
  // No frames are stepped: a single timer on the given clock reports `toValue` after 200 ms,
  // whatever the length or curve in the config.
  startAnimatingNode: (_id: number, _node: number, config: Untyped, onEnd: Callback) =>
    clock.setTimeout(() => onEnd({ finished: true, value: config.toValue }), 200),
});

/** `global.nativeModuleProxy` */
export const createTurboModules = (
  platform: Platform,
  clock: Clock,
  copy: Copy,
  overrides: Modules,
) => {
  // Runs `copy` at each `getConstants` call instead of handing out the object in the table.
  const withConstants = (constants: object) => ({ getConstants: () => copy(constants) });
  const replyFalse = (callback: Callback) => callback(false);
  const nativeAnimated = createNativeAnimated(clock);
  // Overrides come last and replace a module whole, without merging: an override of DeviceInfo
  // must bring its own `getConstants`, or callers get the empty object from `withNoopMethods`.
  const modules: Modules = {
    AccessibilityInfo: { isTouchExplorationEnabled: replyFalse, isReduceMotionEnabled: replyFalse },
    AccessibilityManager: {
      getCurrentVoiceOverState: replyFalse,
      getCurrentReduceMotionState: replyFalse,
    },
    Appearance: { getColorScheme: () => 'light' },
    AppState: withConstants({ initialAppState: 'active' }),
    DeviceInfo: withConstants({ Dimensions: { window: screen, screen } }),
    I18nManager: {
      ...withConstants({ isRTL: false, doLeftAndRightSwapInRTL: true }),
      localeIdentifier: 'nl_NL',
    },
    ImageLoader: {
      // The shape differs by platform: a [width, height] pair on iOS, an object with named fields
      // otherwise.
      getSize: async () => (platform === 'ios' ? [100, 100] : { width: 100, height: 100 }),
    },
    NativeAnimatedModule: nativeAnimated,
    NativeAnimatedTurboModule: nativeAnimated,
    // Every flag keeps its default.
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { has: () => true, get: () => noop }),
    PlatformConstants: withConstants({
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      isTesting: false,
      ...(platform === 'android'
        ? { Version: 34 }
        : { osVersion: '18.0', interfaceIdiom: 'phone' }),
    }),
    RNCAsyncStorage: createAsyncStorage(),
    RNCSafeAreaContext: withConstants({
      initialWindowMetrics: { insets: safeAreaInsets, frame: { x: 0, y: 0, ...screen } },
    }),
    RNGetRandomValues: { getRandomBase64: (size: number) => randomBytes(size).toString('base64') },
    SettingsManager: { settings: { AppleLocale: 'nl_NL' } },
    SourceCode: withConstants({
      scriptURL: platform === 'ios' ? 'file:///app/main.jsbundle' : 'assets://index.android.bundle',
    }),
    StatusBarManager: withConstants({ HEIGHT: safeAreaInsets.top }),
    ...overrides,
  };
  return createRegistry(modules, null);
};

class SharedObject {
  addListener() {
    return { remove: noop };
  }
}

const addListener = () => ({ remove: noop });

/**
 * Setting takes the value before the key, the reverse of `Map.set`. Both are strings, so the type
 * checker does not notice a swap.
 */
const createSecureStore = () => {
  const items = new Map<string, string>();
  return {
    getValueWithKeyAsync: async (key: string) => items.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void items.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void items.delete(key),
  };
};

const grant = async () => ({ canAskAgain: true, granted: true, status: 'granted' });

/**
 * Answers as if the user had backed out, so callers take their cancel path and must not read
 * `assets`.
 */
const cancelPicker = async () => ({ assets: null, canceled: true });

/** `global.expo` */
export const createExpoGlobal = (overrides: Modules) => {
  const modules: Modules = {
    ExpoClipboard: { isPasteButtonAvailable: false },
    ExpoCrypto: { randomUUID },
    ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
    ExpoImage: { Image: SharedObject, ViewPrototypes: { ExpoImage: {} } },
    ExpoImageManipulator: { Context: SharedObject, Image: SharedObject },
    ExpoLocalization: {
      addListener,
      getLocales: () => [{ languageCode: 'nl', languageTag: 'nl-NL', regionCode: 'NL' }],
    },
    ExpoCamera: { getCameraPermissionsAsync: grant, requestCameraPermissionsAsync: grant },
    ExpoNetwork: {
      addListener,
      getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true }),
    },
    ExpoSecureStore: createSecureStore(),
    ExponentConstants: { manifest: null },
    ExponentDeviceMotion: { addListener },
    ExponentImagePicker: {
      launchCameraAsync: cancelPicker,
      launchImageLibraryAsync: cancelPicker,
      requestMediaLibraryPermissionsAsync: grant,
    },
    ...overrides,
  };
  // Four names share one class, so `instanceof` cannot tell an emitter from a shared object. Its
  // listeners are accepted but never called.
  return {
    EventEmitter: SharedObject,
    NativeModule: SharedObject,
    SharedObject,
    SharedRef: SharedObject,
    uuidv4: randomUUID,
    modules: createRegistry(modules, undefined),
    getViewConfig: () => ({
      validAttributes: { source: true, colors: true },
      directEventTypes: { topLoad: { registrationName: 'onLoad' } },
    }),
  };
};
