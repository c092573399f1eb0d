/*
 * Checks the two input forms of `parseDocument`, JSON text and a ready object, and that anything
 * else gives undefined.
 */
import { parseDocument } from './parseDocument';

/**
 * Every id map holds a key with an underscore (`photo_a`, `in_cart`, `to_cart`, `s_1a`), so
 * converting one by mistake would show. Fields below those ids still need converting, such as
 * `to_value` under `in_cart`.
 */
const json = JSON.stringify({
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

it('converts the field names of a JSON string, but not its ids', () => {
  expect(parseDocument(json)).toEqual({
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

it('returns an object unchanged', () => {
  const document = { zmlVersion: '0.5.0', some_key: 1 };
  // `toBe` demands the same reference, so the object is neither copied nor converted: `some_key`
  // keeps its underscore.
  expect(parseDocument(document)).toBe(document);
});

it.each(['{"zml_version":', '', 'null', '7', undefined, null])(
  'returns undefined for %j',
  (zml) => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    expect(parseDocument(zml)).toBeUndefined();
    // Only text that `JSON.parse` rejects is reported. `null` and `7` parse well but are not
    // records, so they are turned down silently.
    const isBroken = zml === '' || zml === '{"zml_version":';
    expect(report).toHaveBeenCalledTimes(isBroken ? 1 : 0);
    report.mockRestore();
  },
);
