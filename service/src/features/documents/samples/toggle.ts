/*
 * Builds rows with a label on one side and a toggle on the other. The label doubles as the
 * toggle's accessibility label, and extra fields go to the toggle, not to the row. Off is shown by
 * leaving value out.
 */
import { row, text, variants } from '../../../markup';

const setting = (label: string, fields = {}) =>
  row([text(label), { type: 'TOGGLE', accessibilityLabel: label, ...fields }], {
    distribution: 'SPACE_BETWEEN',
    width: '100%',
  });

export const toggle = () =>
  variants('Toggle', {
    off: setting('Only organic products'),
    on: setting('Remind me of my order', { value: true }),
    'with custom styling': setting('Surprise me', {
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
