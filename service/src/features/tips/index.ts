/*
 * Tells the client how a delivery's runner can be tipped, and accepts tips. Both routes find the
 * delivery through `requireDelivery` before doing anything else. A tip with an amount becomes a
 * payable, while one with only a message just gets an id.
 */
import * as v from 'valibot';
import { type ApiRequest, count, type Feature, invalidData, nonBlank, route } from '../../http';
import { defineCustomerState } from '../../state';
import { requireDelivery } from '../deliveries';
import { createPayable } from '../payments';
import { runnerImages } from './images';

const getTips = defineCustomerState(() => ({ count: 0 }));

/**
 * Both ends are allowed: 50 passes, 49 does not. The config route sends the same object that the
 * schema enforces.
 */
const tipLimits = { min: 50, max: 2500 };

const NewTip = v.object({
  delivery_id: nonBlank,
  value: v.optional(v.pipe(count, v.minValue(tipLimits.min), v.maxValue(tipLimits.max))),
  comment: v.optional(v.string()),
});

/**
 * Without a runner, tipping is reported as not allowed and `runner` is undefined.
 */
function tipConfig(request: ApiRequest) {
  const { runner } = requireDelivery(request, request.params.id);
  return {
    config: {
      tippingAllowed: runner?.acceptsTips ?? false,
      tipAmounts: [100, 200, 350],
      tipLimits,
    },
    runner: runner && {
      runnerFirstName: runner.firstName,
      runnerImageUrl: `${request.baseUrl}/images/${runner.imageId}/medium.png`,
    },
  };
}

export const tipsFeature: Feature = {
  images: runnerImages,
  routes: [
    route('GET api/tips/delivery/:id/config', {}, tipConfig),

    route('POST api/tips', { body: NewTip }, (request) => {
      const { delivery_id, value } = request.body;
      const { runner } = requireDelivery(request, delivery_id);
      // Refused before the count goes up, so a failed request uses no tip number.
      if (!runner) throw invalidData(['delivery_id'], 'The delivery has not arrived yet');
      const tips = getTips(request);
      tips.count += 1;
      const tipId = `tip-${tips.count}`;
      // A message without an amount needs no payment.
      if (value) {
        createPayable(request, { kind: 'TIP', id: tipId, amount: value, deliveryId: delivery_id });
      }
      return { tipId };
    }),
  ],
};
