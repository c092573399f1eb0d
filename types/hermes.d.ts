// tsconfig.json stops at ES2022, because Hermes lacks parts of every later edition: `toSorted`,
// `Object.groupBy`, iterator helpers. These are the later array methods that it does have.
// phone-check/runtime/hermes.ts removes the missing features when the bundles are executed.

interface ArrayMethodsOfHermes<T> {
  findLast<S extends T>(predicate: (value: T, index: number) => value is S): S | undefined;
  findLast(predicate: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(predicate: (value: T, index: number) => unknown): number;
  toReversed(): T[];
  toSpliced(start: number, deleteCount?: number, ...items: T[]): T[];
  with(index: number, value: T): T[];
}

interface Array<T> extends ArrayMethodsOfHermes<T> {}
interface ReadonlyArray<T> extends ArrayMethodsOfHermes<T> {}
