import { row, text, variants } from '../../../markup';

const setting = (words: string, fields = {}) =>
  row([text(words), { type: 'TOGGLE', accessibilityLabel: words, ...fields }], {
    distribution: 'SPACE_BETWEEN',
    width: '100%',
  });

export const toggle = () =>
  variants('Toggle', {
    off: setting('Only organic products'),
    on: setting('Remind me of my order', { value: true }),
    'with a look of its own': setting('Surprise me', {
      activeBackgroundColor: 'ORANGE1',
      backgroundColor: 'GREY1',
      borderWidth: 2,
      height: 40,
      thumbColor: 'YELLOW2',
      value: true,
      width: 72,
    }),
    disabled: setting('Deliver to the neighbour', { disabled: true }),
  });
