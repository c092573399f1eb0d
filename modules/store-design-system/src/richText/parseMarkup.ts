import SimpleMarkdown, { type SingleASTNode } from '@khanacademy/simple-markdown';
import { FontStyle, FontWeight } from 'lumtor-store-core';
import type { TextStyle } from 'react-native';
import { getFontWeightStyle } from '../theme';
import { ZMLColorFormatter } from '../zmlMappers';

export interface StyledRun {
  style?: TextStyle;
  linkTarget?: string;
  content: Run[];
}

/** A piece of a text: plain, or with a look or a link of its own. */
export type Run = string | StyledRun;

const { defaultRules, inlineRegex, parserFor } = SimpleMarkdown;
const { em, link, strong, text } = defaultRules;

const parse = parserFor(
  {
    color: {
      order: strong.order,
      // "#(RED1)…#(RED1)". The name's own parentheses pair up, as in "rgb(0,0,0)": otherwise a text
      // with two spans of one colour could be read as a single span with a strange name.
      match: inlineRegex(/^#\(((?:[^\s()]|\([^\s()]*\))*)\)((?:\\[\s\S]|[^\\])+?)#\(\1\)/),
      parse: ([, name, content = ''], parseContent, state) => ({
        name,
        content: parseContent(content, state),
      }),
    },
    underline: {
      // Before italics, which begin with an underscore too.
      order: em.order - 0.5,
      match: inlineRegex(/^__([\s\S]+?)__(?!_)/),
      parse: ([, content = ''], parseContent, state) => ({ content: parseContent(content, state) }),
    },
    em,
    escape: defaultRules.escape,
    link,
    strong,
    text,
  },
  { inline: true },
);

const looks: Record<string, (node: SingleASTNode) => Omit<StyledRun, 'content'>> = {
  color: ({ name }) => ({ style: { color: ZMLColorFormatter(name) } }),
  em: () => ({ style: { fontStyle: FontStyle.Italic } }),
  link: ({ target }) => ({ linkTarget: target }),
  strong: () => ({ style: getFontWeightStyle(FontWeight.Bold) }),
  underline: () => ({ style: { textDecorationLine: 'underline' } }),
};

/** Each run becomes a view: what holds nothing but another run is one with it. */
const joined = (run: StyledRun): StyledRun => {
  const [inner, ...others] = run.content;
  return typeof inner !== 'object' || others.length > 0
    ? run
    : { ...run, ...inner, style: { ...run.style, ...inner.style } };
};

const runsOf = (nodes: SingleASTNode[]): Run[] => {
  const runs: Run[] = [];
  for (const node of nodes) {
    const look = looks[node.type];
    const last = runs.at(-1);
    if (look) runs.push(joined({ ...look(node), content: runsOf(node.content) }));
    // The parser cuts plain text at every sign that could begin something.
    else if (typeof last === 'string') runs[runs.length - 1] = last + node.content;
    else runs.push(node.content);
  }
  return runs;
};

const couldHoldMarkup = /[*_[\\]|#\(/;
const parsed = new Map<string, Run[]>();
const maxParsed = 500;

/** Lists draw the same texts over and over: each is parsed once, and plain ones not at all. */
export const parseMarkup = (markup: string): Run[] => {
  if (!couldHoldMarkup.test(markup)) return [markup];
  let runs = parsed.get(markup);
  if (!runs) {
    runs = runsOf(parse(markup));
    const [oldest] = parsed.keys();
    if (parsed.size >= maxParsed && oldest !== undefined) parsed.delete(oldest);
    parsed.set(markup, runs);
  }
  return runs;
};
