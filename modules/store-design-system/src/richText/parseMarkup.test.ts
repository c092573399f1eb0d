/*
 * Feeds `parseMarkup` long texts of about 300,000 characters that tempt a parser to rescan or
 * recurse, and checks CPU time and nesting depth. A second table covers link brackets with exact
 * results.
 */
import { parseMarkup, type Run } from './parseMarkup';

const LENGTH = 300_000;
const repeat = (unit: string) => unit.repeat(LENGTH / unit.length);
/**
 * Gives 15,000 units that differ by index, so that colour names do not repeat by accident.
 */
const numbered = (unit: (index: number) => string) =>
  Array.from({ length: LENGTH / 20 }, (_, index) => unit(index));

/**
 * Counts styled levels: plain text alone is 0, and a bold word is 1.
 */
const depthOf = (runs: Run[]): number =>
  runs.reduce(
    (max, run) => (typeof run === 'string' ? max : Math.max(max, 1 + depthOf(run.content))),
    0,
  );

it.each<[string, () => string]>([
  ['unclosed link targets', () => repeat('[a](')],
  ['unclosed link labels', () => repeat('[')],
  ['nested links', () => `${repeat('[a')}${repeat('](b)')}`],
  ['unclosed bold', () => `**${repeat('a\\** ')}`],
  ['unclosed italics', () => repeat(' *a _b')],
  ['only asterisks', () => repeat('*')],
  ['unclosed underline', () => `__${repeat('a_b')}`],
  ['only underscores', () => repeat('_')],
  ['unclosed colour names', () => repeat('#(')],
  ['unclosed colour spans', () => numbered((index) => `#(C${index})some text`).join('')],
  [
    'nested colour spans',
    () => {
      // The reversed half closes the spans from the inside out, so they would nest 15,000 deep if
      // `MAX_DEPTH` did not stop the recursion.
      const markers = numbered((index) => `#(C${index})a`);
      return [...markers, ...markers.toReversed()].join('');
    },
  ],
  ['only backslashes', () => repeat('\\')],
  ['a long word', () => `*${repeat('a')}`],
])('parses %s in linear time and to a bounded depth', (_case, createMarkup) => {
  const markup = createMarkup();
  // CPU time, so that a busy machine does not matter. A quadratic parser needs minutes.
  const start = process.cpuUsage();
  const runs = parseMarkup(markup);
  // `cpuUsage` counts microseconds, so the limit is five seconds.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(5000);
  expect(depthOf(runs)).toBeLessThan(20);
});

it.each([
  ['[a](https://x.example/a_(b)_c)', 'https://x.example/a_(b)_c', 'a'],
  ['[a [1]](b\\))', 'b)', 'a [1]'],
])('allows paired or escaped brackets in the link %s', (markup, linkTarget, label) => {
  // In the second row the escaped bracket is masked while pairing, so the target runs on to the
  // last one and then loses its backslash.
  expect(parseMarkup(markup)).toEqual([{ content: [label], linkTarget }]);
});
