/*
 * Checks the document helpers as pure functions, mostly with tables of input and expected output.
 */
import { applyZmlTransform, isSupportedVersion, removeMarkdownTags, zipObjectDeep } from '.';

// Semver ranges leave out prereleases by default, so "0.4.0-beta" fails although it sorts below
// 1.0.0. Values that are not strings are refused before any parsing.
it.each([
  ['0.9.3', true],
  ['0.0.1', true],
  ['1.0.0', false],
  ['1.2.0', false],
  ['0.4.0-beta', false],
  ['1.0.0-alpha', false],
  ['soon', false],
  [undefined, false],
  [0.9, false],
])('supports version %s: %s', (version, isSupported) => {
  expect(isSupportedVersion(version)).toBe(isSupported);
});

describe('applyZmlTransform', () => {
  const bold = (start: number, end: number) => ({ type: 'bold', start, end });
  const italic = (start: number, end: number) => ({ type: 'italic', start, end });
  const color = (name: string, start: number, end: number) => ({
    type: 'color',
    color: name,
    start,
    end,
  });

  // Ranges include their end and count code points, so `bold(1, 1)` wraps the whole carrot. Where
  // bold 0–2 overlaps a colour 1–3, the colour is closed before the bold ends and reopened for
  // "d".
  it.each([
    ['abcdef', [bold(0, 2), color('RED1', 3, 5)], '**abc**#(RED1)def#(RED1)'],
    ['abc', [italic(1, 1)], 'a*b*c'],
    ['a🥕c', [bold(1, 1)], 'a**🥕**c'],
    ['abc', [bold(1, 99)], 'a**bc**'],
    ['abc', [bold(3, 4), bold(2, 1), { type: 'blink', start: 0, end: 1 }], 'abc'],
    ['', [bold(0, 1)], ''],
    // Earlier markers must not shift later ranges.
    ['abcdef', [bold(0, 0), bold(2, 2), bold(4, 4)], '**a**b**c**d**e**f'],
    ['abcd', [color('RED1', 1, 2), bold(0, 3)], '**a#(RED1)bc#(RED1)d**'],
    ['abcd', [bold(0, 2), color('RED1', 1, 3)], '**a#(RED1)bc#(RED1)**#(RED1)d#(RED1)'],
    ['abcd', [bold(0, 1), bold(2, 3)], '**abcd**'],
    [
      'abcd',
      [color('RED1', 0, 3), color('#fff', 1, 1)],
      '#(RED1)a#(RED1)#(#fff)b#(#fff)#(RED1)cd#(RED1)',
    ],
  ])('%s', (text, transforms, markup) => {
    expect(applyZmlTransform(text, transforms)).toBe(markup);
  });
});

it('removeMarkdownTags strips colour, underline and bold, but not italics', () => {
  expect(removeMarkdownTags('#(RED1)Nur#(RED1) **heute** __gültig__ (*)')).toBe(
    'Nur heute gültig (*)',
  );
});

describe('zipObjectDeep', () => {
  it('builds nested objects and arrays, extended by later paths', () => {
    // Later paths win: `opacity` is 1, then 0.5, then an object, because a number cannot hold
    // `deep`. The numeric segment makes `transform` an array.
    expect(
      zipObjectDeep(
        ['opacity', 'transform[0].translateY', 'transform[1].scale', 'opacity', 'opacity.deep'],
        [1, 20, 2, 0.5, 7],
      ),
    ).toEqual({ opacity: { deep: 7 }, transform: [{ translateY: 20 }, { scale: 2 }] });
    expect(zipObjectDeep([], [])).toEqual({});
  });

  it('does not pollute prototypes', () => {
    // One forbidden segment discards the whole path, so not even `a` is created. The last path has
    // no segments at all.
    const paths = [
      '__proto__.polluted',
      'constructor.prototype.polluted',
      'a[__proto__].polluted',
      '',
    ];
    expect(zipObjectDeep(paths, [1, 1, 1, 1])).toEqual({});
    expect(({} as Record<string, unknown>).polluted).toBeUndefined();
  });
});
