/*
 * Puts two modals into one full-size column: a hidden one, listed as a captioned variant, and a
 * visible one beside it. The visible modal holds a parcel message with two buttons, and dismissing
 * it runs a close action.
 */
import { box, column, document, icon, open, sides, text, variants } from '../../../markup';

/**
 * Unlike the text colour, the fill is a parameter: callers put any colour markup into the markdown
 * themselves, as the white title on GREEN1 does and the one on GREY1 does not.
 */
const button = (markdown: string, fillColor: string, target: string) => ({
  type: 'FILLED_BUTTON',
  borderRadius: 12,
  fillColor,
  markdown,
  onPress: open(target),
  textType: 'SUBTITLE1',
});

/**
 * The variants are unwrapped to their component so that they can be a child of the column, which
 * is then wrapped once as the document.
 */
export const modal = () =>
  document(
    column(
      [
        variants('Modal', {
          hidden: {
            type: 'MODAL',
            isVisible: false,
            child: text('Never shown'),
          },
        }).component,
        {
          type: 'MODAL',
          avoidKeyboard: true,
          isVisible: true,
          onDismiss: { actionType: 'CLOSE' },
          child: box(
            column(
              [
                icon('parcel', 72),
                text('Your parcel is coming along', 'HEADER3', { textAlignment: 'CENTER' }),
                text(
                  '#(GREY4)We bring it with your groceries, today between 18 and 19 o’clock.#(GREY4)',
                  'BODY2',
                  {
                    textAlignment: 'CENTER',
                  },
                ),
                column(
                  [
                    button('#(WHITE)Track the delivery#(WHITE)', 'GREEN1', 'delivery'),
                    button('Another day', 'GREY1', 'delivery/change'),
                  ],
                  { alignment: 'FILL', padding: { top: 8 }, spacing: 8, width: '100%' },
                ),
              ],
              { alignment: 'CENTER', spacing: 12 },
            ),
            { backgroundColor: 'WHITE', borderRadius: 20, padding: sides(24), width: 288 },
          ),
        },
      ],
      { height: '100%', width: '100%' },
    ),
  );
