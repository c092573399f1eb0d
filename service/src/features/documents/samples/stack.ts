/*
 * Demonstrates stack layout with small chips and bars: distribution along the axis, alignment
 * across it, wrapping, and a plain column. The helpers are passed straight to map, which also
 * hands over an index, so a second parameter added to one of them would receive that number.
 */
import { box, column, type Model, row, sides, text, variants } from '../../../markup';

const chip = (label: string): Model =>
  box(text(label, 'SUBTITLE2'), {
    backgroundColor: '#dbe8bd',
    borderRadius: 16,
    padding: sides(12, 8),
  });

/**
 * The first chip shows the name of the distribution, so each shelf labels itself.
 */
const shelf = (distribution: string) =>
  box(row([distribution, 'Milk', 'Tea'].map(chip), { distribution, width: '100%' }), {
    backgroundColor: 'GREY1',
    borderRadius: 16,
  });

/**
 * The bars are lower than the row's 56, which leaves room for the alignment to show. For FILL the
 * spread of false adds no height, so the bars can stretch.
 */
const stairs = (alignment: string) =>
  row(
    [16, 28, 40].map((height) =>
      box(undefined, {
        backgroundColor: 'GREEN2',
        borderRadius: 4,
        width: 14,
        ...(alignment !== 'FILL' && { height }),
      }),
    ),
    { alignment, backgroundColor: 'GREY1', height: 56, padding: sides(8, 4), spacing: 4 },
  );

export const stack = () =>
  variants('Stack', {
    'along its axis': column(
      ['START', 'CENTER', 'END', 'SPACE_BETWEEN', 'SPACE_AROUND', 'FILL'].map(shelf),
      { alignment: 'FILL', spacing: 6 },
    ),
    'across it: START, CENTER, END, FILL': row(['START', 'CENTER', 'END', 'FILL'].map(stairs), {
      spacing: 8,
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
