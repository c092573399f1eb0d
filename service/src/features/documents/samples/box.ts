/*
 * Puts a bordered, filled box inside parents of fixed height, once without a size of its own and
 * once 160 wide. The helper is imported as container because the exported sample takes the name
 * box.
 */
import { column, box as container, sides, text, variants } from '../../../markup';

const filled = (label: string, fields = {}) => ({
  type: 'BOX',
  backgroundColor: 'GREEN5',
  borderColor: 'GREEN2',
  borderRadius: 12,
  borderWidth: 1,
  child: column([text(label, 'BODY2')], { padding: sides(12) }),
  ...fields,
});

export const box = () =>
  variants('Box', {
    'as large as its parent': container(filled('Fills the 96 of its parent'), {
      height: 96,
      width: '100%',
    }),
    'with a fixed width': container(filled('160 wide', { width: 160 }), {
      height: 64,
      width: '100%',
    }),
  });
