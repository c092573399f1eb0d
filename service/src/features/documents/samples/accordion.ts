import { box, column, icon, type Model, row, sides, text, variants } from '../../../markup';

const header = (title: string, iconKey?: string): Model =>
  row([...(iconKey ? [icon(iconKey, 20, { color: 'GREEN1' })] : []), text(title, 'SUBTITLE1')], {
    paddingVertical: 14,
    spacing: 12,
  });

const body = (content: string): Model =>
  column([text(`#(GREY4)${content}#(GREY4)`, 'BODY2')], { padding: { bottom: 16 } });

const separator = box(undefined, { backgroundColor: '#ebe8e5', height: 1, width: '100%' });

const questions = [
  {
    header: header('When do you deliver?', 'clock'),
    body: body('Every day between 8 and 22 o’clock, in the hour that you choose.'),
  },
  {
    header: header('What about empty bottles?', 'recycle'),
    body: body('Hand them to the driver. The deposit is on your account the same evening.'),
  },
  {
    header: header('Can I still change my order?', 'edit'),
    body: body('Until 23:59 on the day before: just put more into the basket.'),
  },
];

const presetExpanded = box(
  {
    type: 'ACCORDION',
    iconCollapsed: icon('plus', 16, { color: 'GREY3' }),
    iconExpanded: icon('minus', 16, { color: 'GREY3' }),
    isLastSeparatorOmitted: true,
    items: [
      { ...questions[0], isExpanded: true },
      { ...questions[1], isExpanded: false },
    ],
    separator,
  },
  { backgroundColor: 'GREY1', borderRadius: 12, padding: sides(16, 4), width: '100%' },
);

export const accordion = () =>
  variants('Accordion', {
    'one open at a time': {
      type: 'ACCORDION',
      iconCollapsed: icon('chevron', 16, { color: 'GREY3', rotation: 180 }),
      iconExpanded: icon('chevron', 16, { color: 'GREY3' }),
      items: questions,
      maxExpandedItems: 1,
      separator,
    },
    'expanded by the document, with custom icons': presetExpanded,
  });
