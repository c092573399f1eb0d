import { runInThisContext } from 'node:vm';
import type { Platform } from './device';
import { createHermesRuntime } from './hermes';

it('has no part of JavaScript that Hermes lacks, and leaves Node.js its own', () => {
  const { global } = createHermesRuntime('android');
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

it.each(['DateTimeFormat', 'NumberFormat'])('has formatToParts of %s on Android only', (name) => {
  const typeOn = (platform: Platform) =>
    createHermesRuntime(platform).global.eval(`typeof new Intl.${name}().formatToParts`);
  expect([typeOn('android'), typeOn('ios')]).toEqual(['function', 'undefined']);
});

it.each([
  ['symbols', '[Symbol("a").description, Symbol.for("b") === Symbol.for("b")].join()', 'a,true'],
  ['iterables', '[...{ *[Symbol.iterator]() { yield 1; yield 2; } }].join()', '1,2'],
  ['subclasses of Array', '(class extends Array {}).of(1, 2).map((n) => n * 2).join()', '2,4'],
  ['dates', 'new Intl.DateTimeFormat("en", { timeZone: "UTC" }).format(0)', '1/1/1970'],
])('still has %s', (_, source, result) => {
  expect(createHermesRuntime('ios').global.eval(source)).toBe(result);
});
