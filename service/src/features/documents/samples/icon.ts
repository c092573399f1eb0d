import { icon as draw, row, variants } from '../../../markup';

export const icon = () =>
  variants('Icon', {
    'plain and tinted': row(
      [
        draw('truck'),
        draw('truck', 24, { color: 'GREEN1' }),
        draw('heartFilled', 32, { color: 'RED1' }),
        draw('apple', 48),
      ],
      { spacing: 20 },
    ),
    'turned by 90, 180 and 270 degrees': row(
      [90, 180, 270].map((rotation) => draw('rightArrow', 24, { rotation })),
      { spacing: 20 },
    ),
    'unknown to this app, with and without a picture in its place': row(
      [draw('pumpkin2031', 48, { fallback: { id: 'strawberries' } }), draw('pumpkin2031', 48)],
      { spacing: 20 },
    ),
  });
