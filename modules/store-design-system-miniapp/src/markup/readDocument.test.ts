/*
 * Pins down how a document from the host is read: JSON text gets camelCase field names, a record
 * passes through untouched, and anything else gives undefined.
 */
import { readDocument } from './readDocument';

/**
 * Mixes field names with ids that look just like them. Below `presets`, the id `in_cart` must stay
 * as it is, while the field `background_color` inside it still becomes `backgroundColor`.
 */
const text = JSON.stringify({
  zml_version: '0.5.0',
  images: { photo_a: 'R0lGOD' },
  component: {
    type: 'ANIMATION_CONTAINER',
    selected_preset: 'in_cart',
    presets: { in_cart: { background_color: { type: 'TIMING', to_value: 'RED1' } } },
    child: {
      type: 'RICH_TEXT',
      text_type: 'BODY1',
      actions: {
        to_cart: {
          action_type: 'SET_CART',
          cart: { selling_units: { s_1a: { availability_status: { type: 'AVAILABLE' } } } },
        },
      },
    },
  },
});

it('reads the field names of a text, and leaves its ids and names alone', () => {
  expect(readDocument(text)).toEqual({
    zmlVersion: '0.5.0',
    images: { photo_a: 'R0lGOD' },
    component: {
      type: 'ANIMATION_CONTAINER',
      selectedPreset: 'in_cart',
      presets: { in_cart: { backgroundColor: { type: 'TIMING', toValue: 'RED1' } } },
      child: {
        type: 'RICH_TEXT',
        textType: 'BODY1',
        actions: {
          to_cart: {
            actionType: 'SET_CART',
            cart: { sellingUnits: { s_1a: { availabilityStatus: { type: 'AVAILABLE' } } } },
          },
        },
      },
    },
  });
});

it('takes a record as it is', () => {
  // A conversion would turn `some_key` into `someKey`, and `toBe` also rules out a copy.
  const document = { zmlVersion: '0.5.0', some_key: 1 };
  expect(readDocument(document)).toBe(document);
});

it.each(['{"zml_version":', '', 'null', '7', undefined, null])('finds no document in %j', (zml) => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  expect(readDocument(zml)).toBeUndefined();
  // Only these two fail to parse and are logged. The texts `null` and `7` are valid JSON but no
  // records, so they are turned down silently.
  const isBroken = zml === '' || zml === '{"zml_version":';
  expect(report).toHaveBeenCalledTimes(isBroken ? 1 : 0);
  report.mockRestore();
});
