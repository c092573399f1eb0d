/*
 * Builds a page in which nearly every row pairs a valid icon and label with malformed models, to
 * show that a mistake stays confined to its own spot. The row helper takes any number of mistakes
 * and appends them after the label. Wrong values that the types would reject go through a cast
 * that changes nothing at runtime. A plain text closes the page, so a reader can see that
 * rendering got to the end.
 */
import { type Document, document, icon, type Model, page, row, text } from '../../../markup';

/** Casts malformed data to a model. */
const broken = (fields: unknown): Model => fields as Model;

/** A label that must still render, next to components that cannot. */
const line = (label: string, ...mistakes: Model[]): Model =>
  row([icon('checkmark', 16, { color: 'GREEN1' }), text(label, 'BODY2'), ...mistakes], {
    spacing: 8,
  });

/**
 * The mistakes are deliberate and must not be tidied up. The types constructor and __proto__ would
 * be found by a plain lookup in an object, since every ordinary object inherits them. The key
 * '__proto__.polluted' is an ordinary own key here, and becomes dangerous only when something
 * splits it at the dot. The slider has min 9 above max 1 and no width. The last argument is broken
 * as well: the embedded images get a number where a string belongs.
 */
export const mistakes = (): Document =>
  document(
    page(
      'Full of mistakes',
      [
        line('A type from next year', {
          type: 'HOLOGRAM',
          child: text('shows its child', 'SUBTITLE2'),
        }),
        line('Types that every object inherits', { type: 'constructor' }, { type: '__proto__' }),
        line('No type at all', broken({ title: 'Nameless' }), broken({})),
        line('Words, numbers and lists for components', broken('STACK'), broken(7), broken([])),
        line('Nothing for a component', broken(null)),
        line('A price in words', { type: 'PRICE', price: 'cheap' }, { type: 'PRICE' }),
        line('Texts made of other things', text(broken({ de: 'Hallo' }) as never), {
          type: 'RICH_TEXT',
          markdown: 42,
          children: 'none',
        }),
        line('Children in one word', { type: 'STACK', axis: 'DIAGONAL', children: 'many' }),
        line('A padding of words', {
          type: 'CONTAINER',
          backgroundColor: 'nearly red',
          borderRadius: 'very',
          child: text('still here', 'SUBTITLE2'),
          padding: 'much',
          shadow: 'long',
          width: {},
        }),
        line('An image of nothing', { type: 'IMAGE' }, { type: 'IMAGE', source: null, width: 16 }),
        line('An animation towards nowhere', {
          type: 'ANIMATION_CONTAINER',
          child: text('still here', 'SUBTITLE2'),
          presets: {
            ODD: {
              '__proto__.polluted': { type: 'TIMING', toValue: 1 },
              opacity: null,
              'transform[2].scale': { type: 'TIMING', toValue: {} },
              transform: { type: 'TIMING', toValue: 'round' },
            },
          },
          selectedPreset: 'ODD',
        }),
        line('A slider without a width', {
          type: 'SLIDER',
          accessibilityLabel: 'Slider',
          min: 9,
          max: 1,
        }),
        line('A toggle of text', {
          type: 'TOGGLE',
          accessibilityLabel: 'Toggle',
          value: 'perhaps',
        }),
        line('A field in no colour', {
          type: 'TEXT_INPUT',
          accessibilityLabel: 'Field',
          borderColor: 'nearly red',
          error: 'wrong',
          height: 24,
          textColor: 'plaid',
          value: 12,
          width: 80,
        }),
        line('An accordion of nothing', { type: 'ACCORDION', items: [null, {}, 'item'] }),
        line('Actions that are none', {
          type: 'TEXT_BUTTON',
          accessibilityActions: 'all',
          onPress: 'somewhere',
          title: 'Press me',
        }),
        text('The last line is there as well.', 'SUBTITLE1'),
      ],
      { spacing: 12 },
    ),
    broken({ heart: 12 }) as never,
  );
