import { FontStyle, FontWeight } from 'lumtor-store-core';
import type { TextStyle } from 'react-native';
import { getFontWeightStyle } from '../theme';
import { ZMLColorFormatter } from '../zmlMappers';

/*
 * Markup comes from the server, so parsing must take linear time on any input. Regex-based parsers
 * such as simple-markdown rescan the rest of the text for every unclosed marker. Here, each
 * nesting level scans its text a fixed number of times, and the nesting depth is limited.
 */

export interface StyledRun {
  style?: TextStyle;
  linkTarget?: string;
  content: Run[];
}

/** A piece of text: plain, styled or a link. */
export type Run = string | StyledRun;

/** A construct found in the text. `end` is the index after its closing marker. */
interface Span extends Omit<StyledRun, 'content'> {
  inner: string;
  end: number;
}

/** Markup nested deeper than this stays plain text. */
const MAX_DEPTH = 16;
const MAX_CACHED_TEXTS = 500;

const MARKUP_START = /[*_[\\]|#\(/;
const ESCAPE = /\\([^0-9A-Za-z\s])/g;
// Parentheses in a name must pair up, as in "rgb(0,0,0)". Otherwise two spans of one colour could
// be read as a single span with a long name.
const COLOR_MARKER = /#\((?:[^\s()]|\([^\s()]{0,64}\)){0,64}\)/g;

const removeEscapes = (text: string) => text.replace(ESCAPE, '$1');

/**
 * Returns a function that gives the end index of the first match at or after `from`. It remembers
 * its result, so calls with a non-decreasing `from` scan the text only once in total.
 */
const createFinder = (text: string, pattern: RegExp) => {
  let match: RegExpExecArray | null | undefined;
  return (from: number): number | undefined => {
    if (match === undefined || (match && match.index < from)) {
      pattern.lastIndex = from;
      match = pattern.exec(text);
    }
    return match ? match.index + match[0].length : undefined;
  };
};

/** Maps the index of each "[" and "(" to the index of its closing partner. */
const pairBrackets = (text: string): Map<number, number> => {
  const pairs = new Map<number, number>();
  const square: number[] = [];
  const round: number[] = [];
  for (const { 0: char, index } of text.matchAll(/[[\]()]/g)) {
    const stack = char === '[' || char === ']' ? square : round;
    if (char === '[' || char === '(') {
      stack.push(index);
    } else {
      const opening = stack.pop();
      if (opening !== undefined) pairs.set(opening, index);
    }
  }
  return pairs;
};

/** Maps the index of each colour marker to the next equal marker that leaves some content. */
const pairColorMarkers = (text: string) => {
  const pairs = new Map<number, { marker: string; closing: number }>();
  const nextTwo = new Map<string, number[]>();
  for (const { 0: marker, index } of [...text.matchAll(COLOR_MARKER)].reverse()) {
    const following = nextTwo.get(marker) ?? [];
    const closing = following.find((next) => next > index + marker.length);
    if (closing !== undefined) pairs.set(index, { closing, marker });
    nextTwo.set(marker, [index, ...following.slice(0, 1)]);
  }
  return pairs;
};

/** Returns a function that gives the span opening at an index. Call it with increasing indexes. */
const createSpanMatcher = (text: string) => {
  // Same length as `text`, with the escaped characters blanked out.
  const masked = text.replace(ESCAPE, '\0\0');
  const brackets = pairBrackets(masked);
  const colors = pairColorMarkers(masked);
  // A backslash does not escape the end of an underline.
  const findUnderlineEnd = createFinder(text, /__(?!_)/g);
  const findBoldEnd = createFinder(masked, /\*\*(?!\*)/g);
  // Italics end with an odd run of markers: pairs belong to a bold or underlined span inside.
  const findStarItalicEnd = createFinder(masked, /(?<![*\s])(?:\*\*){0,2}\*(?!\*)/g);
  const findUnderscoreItalicEnd = createFinder(masked, /(?<!_)(?:__){0,2}_(?!\w)/g);

  const span = (start: number, end: number | undefined, markerLength: number, style: TextStyle) =>
    end === undefined
      ? undefined
      : { end, inner: text.slice(start + markerLength, end - markerLength), style };
  const italic = (start: number, end?: number) =>
    span(start, end, 1, { fontStyle: FontStyle.Italic });

  const matchColor = (start: number) => {
    const pair = colors.get(start);
    if (!pair) return undefined;
    const { closing, marker } = pair;
    const color = ZMLColorFormatter(marker.slice(2, -1));
    return span(start, closing + marker.length, marker.length, { color });
  };

  const matchStar = (start: number) => {
    const ahead = masked.slice(start, start + 4);
    const stars = /^(\*|\*\*\*)[^*\s]/.exec(ahead)?.[1];
    const asItalic = stars ? italic(start, findStarItalicEnd(start + stars.length)) : undefined;
    const asBold = ahead.startsWith('**')
      ? span(start, findBoldEnd(start + 3), 2, getFontWeightStyle(FontWeight.Bold))
      : undefined;
    // "***" opens both; the one that ends later is the outer one.
    return asBold && (!asItalic || asBold.end > asItalic.end) ? asBold : asItalic;
  };

  const matchUnderscore = (start: number) => {
    if (masked[start + 1] === '_') {
      return span(start, findUnderlineEnd(start + 3), 2, { textDecorationLine: 'underline' });
    }
    const isInsideWord = /\w/.test(masked[start - 1] ?? '');
    return isInsideWord ? undefined : italic(start, findUnderscoreItalicEnd(start + 2));
  };

  const matchLink = (start: number) => {
    const labelEnd = brackets.get(start);
    if (labelEnd === undefined || masked[labelEnd + 1] !== '(') return undefined;
    const targetEnd = brackets.get(labelEnd + 1);
    if (targetEnd === undefined) return undefined;
    const linkTarget = removeEscapes(text.slice(labelEnd + 2, targetEnd).trim());
    return { end: targetEnd + 1, inner: text.slice(start + 1, labelEnd), linkTarget };
  };

  const matchers: Partial<Record<string, (start: number) => Span | undefined>> = {
    '#': matchColor,
    '*': matchStar,
    '[': matchLink,
    _: matchUnderscore,
  };
  return (start: number) => matchers[masked.charAt(start)]?.(start);
};

/** Each styled run renders a `Text`, so a run that only wraps another one is merged with it. */
const flatten = (run: StyledRun): StyledRun => {
  const [inner] = run.content;
  return typeof inner === 'object' && run.content.length === 1
    ? { ...run, ...inner, style: { ...run.style, ...inner.style } }
    : run;
};

const parse = (text: string, depth: number): Run[] => {
  if (depth > MAX_DEPTH || !MARKUP_START.test(text)) return [text];
  const matchSpan = createSpanMatcher(text);
  const runs: Run[] = [];
  let plainStart = 0;
  let index = 0;
  while (index < text.length) {
    const span = matchSpan(index);
    if (!span) {
      index += 1;
      continue;
    }
    const { end, inner, ...props } = span;
    if (index > plainStart) runs.push(removeEscapes(text.slice(plainStart, index)));
    runs.push(flatten({ ...props, content: parse(inner, depth + 1) }));
    index = end;
    plainStart = end;
  }
  if (plainStart < text.length) runs.push(removeEscapes(text.slice(plainStart)));
  return runs;
};

const cache = new Map<string, Run[]>();

/** Cached, since lists render the same texts over and over. */
export const parseMarkup = (markup: string): Run[] => {
  if (!MARKUP_START.test(markup)) return [markup];
  let runs = cache.get(markup);
  if (!runs) {
    runs = parse(markup, 0);
    const [oldest] = cache.keys();
    if (cache.size >= MAX_CACHED_TEXTS && oldest !== undefined) cache.delete(oldest);
    cache.set(markup, runs);
  }
  return runs;
};

/** Makes a name or a customer's own text safe to insert into markup. */
export const escapeMarkup = (text: string): string => text.replace(/[\\*_#[\]()]/g, '\\$&');

const joinRuns = (runs: Run[]): string =>
  runs.map((run) => (typeof run === 'string' ? run : joinRuns(run.content))).join('');

/** The text as it is displayed. Unlike `removeMarkdownTags`, it understands escapes. */
export const markupToPlainText = (markup: string): string => joinRuns(parseMarkup(markup));
