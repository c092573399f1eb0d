/*
 * Shows icons by key, size, tint and rotation. The helper is imported as iconModel since the
 * sample itself is exported as icon. One unknown key appears twice, and only the first has a
 * fallback image, so the two outcomes stand side by side.
 */
import { icon as iconModel, row, variants } from '../../../markup';

export const icon = () =>
  variants('Icon', {
    'plain and tinted': row(
      [
        iconModel('truck'),
        iconModel('truck', 24, { color: 'GREEN1' }),
        iconModel('heartFilled', 32, { color: 'RED1' }),
        iconModel('apple', 48),
      ],
      { spacing: 20 },
    ),
    'turned by 90, 180 and 270 degrees': row(
      [90, 180, 270].map((rotation) => iconModel('rightArrow', 24, { rotation })),
      { spacing: 20 },
    ),
    'unknown to this app, with and without a fallback image': row(
      [
        iconModel('pumpkin2031', 48, { fallback: { id: 'strawberries' } }),
        iconModel('pumpkin2031', 48),
      ],
      { spacing: 20 },
    ),
  });
