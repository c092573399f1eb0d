import { createContext, runInContext, type Script } from 'node:vm';
import type { Platform } from './device';

/** A value from inside a bundle, which has no types. */
// biome-ignore lint/suspicious/noExplicitAny: see above
export type Untyped = any;

export type Copy = (data: unknown) => Untyped;

export interface JsRuntime {
  global: Untyped;
  run(script: Script): void;
  /** Copies JSON data in. Worklets refuse objects that have another runtime's prototype. */
  copy: Copy;
}

/** What Node.js has and the Hermes of React Native 0.86 lacks. See also types/hermes.d.ts. */
const removeMissingFeatures = `
  delete Array.prototype.toSorted;
  delete Array.fromAsync;
  delete Object.groupBy;
  delete Map.groupBy;
  delete RegExp.escape;
  {
    const iteratorPrototype = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
    for (const helper of Object.getOwnPropertyNames(iteratorPrototype)) {
      delete iteratorPrototype[helper];
    }
  }
  for (const name of [
    'Atomics', 'FinalizationRegistry', 'Iterator', 'SharedArrayBuffer', 'WebAssembly', 'console',
  ]) {
    delete globalThis[name];
  }
  {
    const features = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];
    for (const name of Object.getOwnPropertyNames(Intl)) {
      if (!features.includes(name)) delete Intl[name];
    }
    for (const { prototype } of [Intl.DateTimeFormat, Intl.NumberFormat]) {
      delete prototype.formatRange;
      delete prototype.formatRangeToParts;
    }
  }
  {
    // V8 refuses to delete Symbol.species. An arrow function, since "new Symbol()" must throw.
    const { species, ...properties } = Object.getOwnPropertyDescriptors(Symbol);
    const createSymbol = Symbol;
    globalThis.Symbol = Object.defineProperties((name) => createSymbol(name), properties);
    Symbol.prototype.constructor = Symbol;
  }
`;

const removeMissingOnIos = `
  delete Intl.DateTimeFormat.prototype.formatToParts;
  delete Intl.NumberFormat.prototype.formatToParts;
`;

/** A fresh V8 context with the built-ins of Hermes. */
export const createHermesRuntime = (platform: Platform): JsRuntime => {
  const context = createContext({});
  const global = runInContext('globalThis', context);
  runInContext(removeMissingFeatures, context);
  if (platform === 'ios') runInContext(removeMissingOnIos, context);
  Object.assign(global, {
    TextEncoder,
    atob,
    btoa,
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker: () => undefined },
  });
  return {
    global,
    run: (script) => script.runInContext(context),
    copy: (data) => (data === undefined ? data : global.JSON.parse(JSON.stringify(data))),
  };
};
