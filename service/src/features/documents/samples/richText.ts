/*
 * Shows what a rich text accepts: named styles, inline markup, links, custom attributes, nested
 * texts and truncation. Each variant is a single text apart from the first, which repeats one
 * sentence per style.
 */
import { column, open, text, variants } from '../../../markup';

const styles = ['HEADER1', 'HEADER3', 'HEADLINE1', 'SUBTITLE1', 'BODY1', 'BODY2', 'CAPTION1'];

export const richText = () =>
  variants('Rich text', {
    'text styles': column(
      styles.map((style) => text('Strawberries from the region', style)),
      { spacing: 4 },
    ),
    markup: text('Only **today**: #(RED1)**25 %**#(RED1) off, __while stocks last__, *promised*.'),
    'links that open a page or run an action': text(
      'See __[the recipe](https://lumtor.example/recipes/jam)__ or __[copy the code](action://copy)__.',
      'BODY1',
      { actions: { copy: { actionType: 'COPY', text: 'JAM25' } } },
    ),
    'custom attributes': text('Summer kitchen', undefined, {
      textAttributes: { color: 'ORANGE1', letterSpacing: 2, size: 22, weight: 'BOLD' },
    }),
    'nested texts': text('One kilo is ', 'BODY1', {
      children: [
        { markdown: '**2.40 €**', textAttributes: { color: 'GREEN1' } },
        { markdown: ' cheaper than in winter.', textType: 'BODY1' },
      ],
    }),
    'centred, and cut after one line': text(
      'A very long sentence about strawberries that nobody reads to its very end',
      'BODY1',
      { ellipsizeMode: 'tail', numberOfLines: 1, textAlignment: 'CENTER' },
    ),
    'a link with an action': text('#(GREEN1)[All offers](action://offers)#(GREEN1)', 'SUBTITLE1', {
      actions: { offers: open('offers') },
    }),
  });
