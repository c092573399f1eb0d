/*
 * Builds text buttons that share one action, opening the slots, and differ only in title and in
 * style or decoration.
 */
import { open, row, variants } from '../../../markup';

const button = (title: string, fields = {}) => ({
  type: 'TEXT_BUTTON',
  onPress: open('slots'),
  title,
  ...fields,
});

export const textButton = () =>
  variants('Text button', {
    'primary, secondary': row(
      [button('Keep slot', { style: 'PRIMARY' }), button('Not now', { style: 'SECONDARY' })],
      { spacing: 32 },
    ),
    underlined: row([button('Terms and conditions', { textDecoration: 'underline' })]),
  });
