import type { Untyped } from './hermes';

export const noop = (): void => undefined;

/** A native module in which every method that is not given does nothing and resolves. */
export const withNoopMethods = (members: object = {}): Untyped =>
  new Proxy(members, {
    get: (target, key) => {
      if (key in target || typeof key !== 'string' || key === 'then')
        return Reflect.get(target, key);
      return key === 'getConstants' ? () => ({}) : async () => undefined;
    },
  });
