/*
 * Shows what a container can do with one text card: border, shadow, separate corner radii and
 * opacity. The last variant leaves the card and combines boxes for an overlapping badge and a
 * clipped icon.
 */
import { box, column, icon, row, sides, text, variants } from '../../../markup';

const card = (label: string, fields = {}) =>
  box(text(label, 'BODY2'), {
    backgroundColor: 'WHITE',
    borderRadius: 12,
    padding: sides(16),
    width: '100%',
    ...fields,
  });

/**
 * The badge is 12 wide with radius 6, hence a circle, and its offsets of -4 push it 4 beyond the
 * 32 by 32 corner. The leaf box is 64 wide with aspectRatio 1, so 64 high and round at radius 32;
 * overflow hidden cuts the larger 96 icon to that circle.
 */
export const container = () =>
  variants('Container', {
    'with a border': card('Order above 40 € and we deliver for free', {
      borderColor: 'GREY2',
      borderWidth: 1,
    }),
    'with a shadow': card('Your driver today is Jorinde', {
      shadow: {
        color: 'BLACK',
        elevation: 4,
        offset: { height: 2 },
        opacity: 0.15,
        radius: 8,
      },
    }),
    'rounded top corners': card('Baked this morning', {
      backgroundColor: 'YELLOW2',
      borderRadius: { topLeft: 24, topRight: 24 },
    }),
    translucent: card('Closed on Sunday', { backgroundColor: 'GREY1', opacity: 0.75 }),
    'a badge at the corner, and a clipped leaf': row(
      [
        box(
          column([
            icon('mail', 32, { color: 'GREY4' }),
            box(undefined, {
              absolutePosition: { right: -4, top: -4 },
              backgroundColor: 'RED1',
              borderRadius: 6,
              height: 12,
              width: 12,
            }),
          ]),
          { height: 32, width: 32 },
        ),
        box(icon('leaf', 96, { color: 'GREEN2' }), {
          aspectRatio: 1,
          backgroundColor: 'GREEN5',
          borderRadius: 32,
          overflow: 'hidden',
          width: 64,
        }),
      ],
      { spacing: 32 },
    ),
  });
