/*
 * Builds a bottom sheet document in one language: a title, four time slots and a footer button
 * that closes the sheet. Each slot is a touchable that sends its hours as the slot id, and its
 * look follows from whether it is chosen or full. Dismissing the sheet sends a refresh event
 * instead. The document is assembled by hand, with its own version and root component, rather than
 * through a helper.
 */
import type { Language, Localized } from '../../../language';
import { box, column, type Document, icon, type Model, row, sides, text } from '../../../markup';

const texts = {
  title: {
    de: 'Wann sollen wir kommen?',
    en: 'When shall we come?',
    fr: 'Quand pouvons-nous venir ?',
    nl: 'Wanneer komen we langs?',
  },
  greenest: {
    de: 'Wir sind ohnehin in der Nähe',
    en: 'We are nearby anyway',
    fr: 'Nous serons déjà tout près',
    nl: 'We zijn dan toch al in de buurt',
  },
  full: { de: 'Ausgebucht', en: 'Fully booked', fr: 'Complet', nl: 'Volgeboekt' },
  choose: {
    de: 'Zeitfenster wählen',
    en: 'Choose this slot',
    fr: 'Choisir ce créneau',
    nl: 'Kies dit moment',
  },
} satisfies Record<string, Localized>;

export const bottomSheet = (language: Language): Document => {
  // The hours serve both as the visible label and as the slotId of the event, so rewording them
  // also changes what is sent. A slot can have a note without being chosen.
  const slot = (hours: string, fields: { note?: Localized; isChosen?: boolean } = {}): Model => {
    const { isChosen = false, note } = fields;
    // Compares by reference: a slot is full only if it was given the texts.full object itself. A
    // copy with the same words would leave it enabled and in the normal colours.
    const isFull = note === texts.full;
    // A full slot keeps its onPress and is blocked by disabled alone. Its hours and note turn
    // GREY2, while other notes use GREY4; without a note the spread of an empty list adds no
    // second line.
    return {
      type: 'TOUCHABLE',
      borderRadius: 12,
      disabled: isFull,
      onPress: { actionType: 'EVENT', action: { type: 'SET_TIME_SLOT', slotId: hours } },
      child: box(
        row(
          [
            column(
              [
                text(isFull ? `#(GREY2)${hours}#(GREY2)` : hours, 'SUBTITLE1'),
                ...(note
                  ? [
                      text(
                        `#(${isFull ? 'GREY2' : 'GREY4'})${note[language]}#(${isFull ? 'GREY2' : 'GREY4'})`,
                        'CAPTION1',
                      ),
                    ]
                  : []),
              ],
              { spacing: 2 },
            ),
            ...(isChosen ? [icon('checkmark', 20, { color: 'GREEN1' })] : []),
          ],
          { distribution: 'SPACE_BETWEEN', width: '100%' },
        ),
        {
          backgroundColor: isChosen ? 'GREEN5' : 'WHITE',
          borderColor: isChosen ? 'GREEN1' : '#ebe8e5',
          borderRadius: 12,
          borderWidth: 1,
          padding: sides(16, 12),
        },
      ),
    };
  };

  return {
    zmlVersion: '0.9.0',
    component: {
      type: 'BOTTOM_SHEET',
      content: column(
        [
          text(texts.title[language], 'HEADER3'),
          slot('08:00 – 09:00'),
          slot('12:30 – 13:30', { isChosen: true, note: texts.greenest }),
          slot('18:00 – 19:00', { note: texts.full }),
          slot('20:15 – 21:15'),
        ],
        { alignment: 'FILL', padding: { ...sides(16, 8), bottom: 16 }, spacing: 12, width: '100%' },
      ),
      footer: column(
        [
          {
            type: 'FILLED_BUTTON',
            borderRadius: 12,
            fillColor: 'GREEN1',
            markdown: `#(WHITE)${texts.choose[language]}#(WHITE)`,
            onPress: { actionType: 'CLOSE' },
            textType: 'SUBTITLE1',
          },
        ],
        { alignment: 'FILL', padding: sides(16, 12), width: '100%' },
      ),
      onDismiss: { actionType: 'EVENT', action: { type: 'REFRESH', source: 'slots' } },
    },
  };
};
