/*
 * Builds spinner models in the default size, in a named size and at 56, plus one beside a text; a
 * spinner without fields carries nothing but its type.
 */
import { row, text, variants } from '../../../markup';

const spinner = (fields = {}) => ({ type: 'ACTIVITY_INDICATOR', ...fields });

export const activityIndicator = () =>
  variants('Activity indicator', {
    'small, large, 56 wide': row(
      [
        spinner({ color: '#787570' }),
        spinner({ color: '#4B8505', size: 'large' }),
        spinner({ color: '#e1171e', size: 56 }),
      ],
      { spacing: 32 },
    ),
    'next to text': row([spinner({ color: '#4B8505' }), text('Looking for free slots', 'BODY2')], {
      spacing: 12,
    }),
  });
