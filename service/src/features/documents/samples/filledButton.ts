/*
 * Builds filled buttons that all open the checkout, from a template that wraps the title in white
 * markup.
 */
import { icon, open, variants } from '../../../markup';

const button = (markdown: string, fields = {}) => ({
  type: 'FILLED_BUTTON',
  markdown: `#(WHITE)${markdown}#(WHITE)`,
  textType: 'SUBTITLE1',
  onPress: open('checkout'),
  ...fields,
});

/**
 * The small button passes its markdown again to replace the wrapped one, so that #333333 from
 * textAttributes is not competing with white markup, and it clears textType for the same reason.
 */
export const filledButton = () =>
  variants('Filled button', {
    plain: button('To the checkout'),
    'with icons beside its title': button('Choose a **delivery slot**', {
      borderRadius: 24,
      fillColor: 'GREEN1',
      leftAffix: icon('truck', 20, { color: 'WHITE' }),
      rightAffix: icon('rightChevron', 12, { color: 'WHITE' }),
    }),
    'small, with custom text attributes': button('Invite friends', {
      fillColor: 'YELLOW2',
      height: 36,
      markdown: 'Invite friends',
      textAttributes: { color: '#333333', size: 14, weight: 600 },
      textType: undefined,
    }),
    disabled: button('Pay 43.20 €', { disabled: true }),
  });
