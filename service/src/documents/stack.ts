/*
 * Shows how rows and columns place their children, as named variants for comparing by eye: each
 * distribution, each alignment, wrapping and a plain column.
 */
import { box, column, type Model, row, sides, text, variants } from './elements';

const chip = (words: string): Model =>
  box(text(words, 'SUBTITLE2'), {
    backgroundColor: 'GREEN5',
    borderRadius: 16,
    padding: sides(12, 8),
  });

/**
 * The full width leaves room to spare beside the three chips; without it the distributions would
 * look alike.
 */
const shelf = (distribution: string) =>
  row(['Fruit', 'Dairy', 'Bread'].map(chip), {
    backgroundColor: 'GREY1',
    distribution,
    width: '100%',
  });

/**
 * Steps of 32, 48 and 64 in a row 72 high make the alignments differ. For FILL the height is left
 * out, so that the row can stretch them.
 */
const stairs = (alignment: string) =>
  row(
    [32, 48, 64].map((height) =>
      box(undefined, {
        backgroundColor: 'GREEN2',
        borderRadius: 8,
        width: 40,
        ...(alignment !== 'FILL' && { height }),
      }),
    ),
    { alignment, height: 72, spacing: 8 },
  );

/**
 * Each word becomes both the variant's name and its setting, as in "distribution CENTER".
 */
export const stack = () =>
  variants('Stack', {
    ...Object.fromEntries(
      ['START', 'CENTER', 'END', 'SPACE_BETWEEN', 'SPACE_AROUND', 'FILL'].map((word) => [
        `distribution ${word}`,
        shelf(word),
      ]),
    ),
    'alignment START, CENTER, END, FILL': row(['START', 'CENTER', 'END', 'FILL'].map(stairs), {
      spacing: { horizontal: 24, vertical: 16 },
      width: '100%',
      wrap: 'WRAP',
    }),
    'wrapped, with a hidden chip that leaves no gap': row(
      [
        ...['Fruit', 'Vegetables', 'Dairy'].map(chip),
        { ...chip('Never shown'), isHidden: true },
        ...['Bread & pastry', 'Drinks', 'Frozen'].map(chip),
      ],
      { spacing: 8, wrap: 'WRAP' },
    ),
    'a column': column(['Breakfast', 'Lunch', 'Dinner'].map(chip), { spacing: 8 }),
  });
