/*
 * Checks the unavailability contexts of a tile and the tracking of changes in unavailability. The
 * first part compares plain return values; the second renders the hook repeatedly and reads the
 * calls of a mocked tracker.
 */
import { renderHook } from '@testing-library/react-native';
import { AnalyticsHelper, SchemaUrl } from 'lumtor-store-app-kit';
import { type Decorator, DecoratorType } from 'lumtor-store-core';
import { getTileAnalyticsContexts, useUnavailabilityState } from '.';

const unavailable = (fields: object) =>
  ({ type: DecoratorType.Unavailable, ...fields }) as Decorator;
const quantity: Decorator = { type: DecoratorType.Quantity, quantity: 2 };

describe('getTileAnalyticsContexts', () => {
  it('has no context for an available article', () => {
    expect(getTileAnalyticsContexts({ id: 'milk' })).toEqual([]);
    expect(getTileAnalyticsContexts({ id: 'milk', decorators: [quantity] })).toEqual([]);
  });

  it("lists the cart's unavailability before the tile's own", () => {
    const own = unavailable({ reason: 'OUT_OF_SEASON', replacements: [{ id: 'a' }, { id: 'b' }] });
    // The cart's decorator has neither reason nor replacements, which gives "unknown" and an empty
    // list. The quantity decorator is skipped.
    expect(
      getTileAnalyticsContexts({ id: 'milk', decorators: [own] }, [quantity, unavailable({})]),
    ).toEqual([
      {
        schema: SchemaUrl.Unavailability,
        data: { reason: 'unknown', product_id: 'milk', product_ids: [] },
      },
      {
        schema: SchemaUrl.Unavailability,
        data: { reason: 'OUT_OF_SEASON', product_id: 'milk', product_ids: ['a', 'b'] },
      },
    ]);
  });
});

describe('useUnavailabilityState', () => {
  it('tracks each later change to a present value, with the contexts of that render', () => {
    const track = jest
      .spyOn(AnalyticsHelper.getInstance(), 'trackStructuredEvent')
      .mockImplementation(() => {});
    // Step 0 is only the starting value, and step 1 repeats it. The undefined of step 2 is not
    // tracked but is remembered, so the same reason counts as a change at step 3.
    const values = ['OUT_OF_STOCK', 'OUT_OF_STOCK', undefined, 'OUT_OF_STOCK', 'OUT_OF_SEASON'];
    const { rerender } = renderHook(
      (step: number) => useUnavailabilityState(values[step], [{ schema: 'step', data: { step } }]),
      { initialProps: 0 },
    );
    for (const step of [1, 2, 3, 4]) rerender(step);

    // Arguments 1 and 5 are the action and the contexts. The step inside the context shows which
    // render it came from.
    expect(track.mock.calls.map((call) => [call[1], call[5]?.[0]?.data.step])).toEqual([
      ['VIEW_COMPONENT', 3],
      ['VIEW_COMPONENT', 4],
    ]);
  });
});
