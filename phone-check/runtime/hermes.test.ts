import { runInThisContext } from 'node:vm';
import { createHermesRuntime } from './hermes';

it('has no part of JavaScript that Hermes lacks, and leaves Node.js its own', () => {
  const { global } = createHermesRuntime();
  const missing = [
    'Symbol.species',
    'Array.prototype.toSorted',
    'Intl.ListFormat',
    'Intl.PluralRules',
    'Intl.Segmenter',
    'new Intl.DateTimeFormat().formatRange',
  ];
  const isMissing = (value: unknown) => value === undefined;
  expect(missing.filter((source) => !isMissing(global.eval(source)))).toEqual([]);
  expect(missing.filter((source) => isMissing(runInThisContext(source)))).toEqual([]);
});

it.each([
  ['symbols', '[Symbol("a").description, Symbol.for("b") === Symbol.for("b")].join()', 'a,true'],
  ['iterables', '[...{ *[Symbol.iterator]() { yield 1; yield 2; } }].join()', '1,2'],
  ['subclasses of Array', '(class extends Array {}).of(1, 2).map((n) => n * 2).join()', '2,4'],
  ['dates', 'new Intl.DateTimeFormat("en", { timeZone: "UTC" }).format(0)', '1/1/1970'],
])('still has %s', (_, source, result) => {
  expect(createHermesRuntime().global.eval(source)).toBe(result);
});
