/*
 * Provides the methods that expressions can call on arrays, strings and numbers. The interpreter
 * asks `findMethod` with the receiver and a name, evaluates the arguments only after a match, and
 * passes them to the bound function as one list. The tables wrap native methods: they convert
 * arguments, charge steps for work that grows with the input, and check the size of new arrays and
 * strings. Without a match, the interpreter reads the name as an ordinary member instead.
 */
import { checkArrayLength, checkStringLength, spendOnString, spendSteps } from './limits';
import { call, elementsOf, join, mutate, own, toPrimitive, toText } from './values';

type Method<Receiver> = (receiver: Receiver, args: unknown[]) => unknown;

/**
 * Undefined stays undefined so that native defaults apply. `[1, 2, 3].slice(1)` gives `[2, 3]`; an
 * end of NaN would count as 0 and give `[]`.
 */
const toNumber = (value: unknown) => (value === undefined ? undefined : Number(toPrimitive(value)));

const newArray = (elements: unknown[]): unknown[] => {
  checkArrayLength(elements.length);
  return own(elements);
};

/** At worst, a search compares the whole of what it looks for at every position. */
const searchTerm = <Term>(term: Term, positions: number): Term => {
  // A term of 64 characters at 1000 positions costs 2 * 1000 steps; one below 32 characters costs
  // none. A term longer than the text makes `positions` negative, which without `Math.max` would
  // give steps back.
  spendOnString(term, Math.max(positions, 0));
  return term;
};

const substringToFind = (text: string, value: unknown): string => {
  const part = toText(value);
  return searchTerm(part, text.length - part.length);
};

/**
 * Adapts a native iteration to sandbox callbacks, which have to run through `call`. The callback
 * gets the receiver itself as its third argument. On an empty array it is never looked at.
 */
const iterating =
  (run: (elements: unknown[], visit: (element: unknown, index: number) => unknown) => unknown) =>
  (array: unknown[], [callback]: unknown[]) =>
    run(elementsOf(array), (element, index) => call(callback, [element, index, array]));

const arrayMethods: Record<string, Method<unknown[]>> = {
  every: iterating((elements, visit) => elements.every(visit)),
  filter: iterating((elements, visit) => newArray(elements.filter(visit))),
  find: iterating((elements, visit) => elements.find(visit)),
  findIndex: iterating((elements, visit) => elements.findIndex(visit)),
  forEach: iterating((elements, visit) => elements.forEach(visit)),
  map: iterating((elements, visit) => newArray(elements.map(visit))),
  some: iterating((elements, visit) => elements.some(visit)),
  // The rest parameter tells a missing initial value from an undefined one. Without it the first
  // element becomes the total, and an empty array makes the native `reduce` throw.
  reduce: (array, [callback, ...initial]) => {
    const step = (total: unknown, element: unknown, index: number) =>
      call(callback, [total, element, index, array]);
    const elements = elementsOf(array);
    return initial.length > 0 ? elements.reduce(step, initial[0]) : elements.reduce(step);
  },

  // Flattens one level: `[1].concat([2, [3]], 4)` gives `[1, 2, [3], 4]`.
  concat: (array, args) =>
    newArray([array, ...args].flatMap((part) => (Array.isArray(part) ? elementsOf(part) : [part]))),
  includes: (array, [value, from]) =>
    elementsOf(array).includes(searchTerm(value, array.length), toNumber(from)),
  indexOf: (array, [value, from]) =>
    elementsOf(array).indexOf(searchTerm(value, array.length), toNumber(from)),
  join: (array, [separator = ',']) => join(array, toText(separator)),
  slice: (array, [start, end]) => newArray(elementsOf(array).slice(toNumber(start), toNumber(end))),

  push: (array, args) =>
    mutate(array, args, (elements) => {
      // Has to come before the native push, which would already have grown the array.
      checkArrayLength(array.length + elements.length);
      return array.push(...elements);
    }),
  splice: (array, args) =>
    mutate(array, args.slice(2), (elements) => {
      // With a start alone, everything from there on is removed, as the native method does; the
      // count may exceed what is left. With no arguments, start and count both become 0 and
      // nothing is removed.
      const [start, count] = args.length === 1 ? [args[0], array.length] : args;
      spendSteps(array.length);
      checkArrayLength(array.length + elements.length);
      const removed = array.splice(toNumber(start) ?? 0, toNumber(count) ?? 0, ...elements);
      return newArray([...removed]);
    }),
};

const stringMethods: Record<string, Method<string>> = {
  // Compares at one position only, so it needs no charge for a search.
  endsWith: (text, [part, end]) => text.endsWith(toText(part), toNumber(end)),
  includes: (text, [part, from]) => text.includes(substringToFind(text, part), toNumber(from)),
  indexOf: (text, [part, from]) => text.indexOf(substringToFind(text, part), toNumber(from)),
  slice: (text, [start, end]) => text.slice(toNumber(start), toNumber(end)),
  split: (text, [separator, limit]) => {
    const parts =
      separator === undefined
        ? [text]
        : text.split(substringToFind(text, separator), toNumber(limit));
    // A short separator costs nothing to search for but can yield many parts, so these are charged
    // too: `'a,b,c'` split at `','` costs 3 steps.
    spendSteps(parts.length);
    return newArray(parts);
  },
  startsWith: (text, [part, from]) => text.startsWith(toText(part), toNumber(from)),
  toLowerCase: (text) => text.toLowerCase(),
  toUpperCase: (text) => text.toUpperCase(),
  trim: (text) => text.trim(),
};

const numberMethods: Record<string, Method<number>> = {
  toFixed: (number, [digits]) => number.toFixed(toNumber(digits)),
};

const bind = <Receiver>(
  methods: Record<string, Method<Receiver>>,
  receiver: Receiver,
  name: string,
) => {
  // Without `hasOwn`, a name such as `constructor` would be found on the prototype of the table.
  const method = Object.hasOwn(methods, name) ? methods[name] : undefined;
  if (!method) return undefined;
  return (args: unknown[]) => {
    // Charged on each call: a text of 3200 characters costs 100 steps, an array or number none
    // here.
    spendOnString(receiver);
    const result = method(receiver, args);
    // Even a change of case can lengthen a text: `'ß'` becomes `'SS'`.
    if (typeof result === 'string') checkStringLength(result.length);
    return result;
  };
};

/** docs/pages.md lists them. */
export const methods = { arrays: arrayMethods, numbers: numberMethods, strings: stringMethods };

/** A method can only be called: it is no value that an expression could hold or pass on. */
export const findMethod = (receiver: unknown, name: string) => {
  if (Array.isArray(receiver)) return bind(arrayMethods, receiver, name);
  if (typeof receiver === 'string') return bind(stringMethods, receiver, name);
  if (typeof receiver === 'number') return bind(numberMethods, receiver, name);
};
