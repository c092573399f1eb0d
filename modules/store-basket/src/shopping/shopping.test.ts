/*
 * Checks what arrives on the host's side of the bridge when articles change or a snackbar is
 * shown. A helper listens for one event, runs the sending code and returns the payloads collected.
 */
import { hostBridge } from 'lumtor-store-platform';
import { ShoppingApi, ShoppingBridge } from '.';

/**
 * A timer runs after the pending promise callbacks, which gives messages on the bridge time to
 * arrive.
 */
const flushBridge = () => new Promise((resolve) => setTimeout(resolve));

/** Runs `send` and returns the payloads that the host received for the event. */
const receivedByHost = async (event: string, send: () => void) => {
  const payloads: unknown[] = [];
  const handle = hostBridge.listen(
    `rov.evovovodore.shoppingapi.ern.api.event.${event}`,
    (payload) => payloads.push(payload),
  );
  // The listener has to be in place before this call and must stay until the flush, or the payload
  // would be missed.
  send();
  await flushBridge();
  hostBridge.stopListening(handle);
  return payloads;
};

// JSON has no undefined, so an undefined context is written as null. Keys are converted at every
// depth, but values are not: "oatMilk" keeps its capital.
it.each([
  { about: 'without options', options: {} },
  { about: 'with an empty list of contexts', contexts: [], options: { contexts: '[]' } },
  { about: 'with an empty order line id', orderLineId: '', options: {} },
  { about: 'with an undefined context', contexts: [undefined], options: { contexts: '[null]' } },
  {
    about: 'with nested contexts',
    contexts: [{ contextType: 'SEARCH', details: [{ searchTerm: 'oatMilk' }] }],
    orderLineId: 'line',
    options: {
      contexts: '[{"context_type":"SEARCH","details":[{"search_term":"oatMilk"}]}]',
      orderlineId: 'line',
    },
  },
])('notifies the host of an article $about', async ({ contexts, orderLineId, options }) => {
  const shopping = new ShoppingBridge();
  const change = ['shop', 'milk', 2, contexts, orderLineId] as const;
  const payload = { viewId: 'shop', sellingUnitId: 'milk', count: 2, ...options };
  // The same arguments go to both methods, and each must give exactly one payload of the same
  // form.
  expect(await receivedByHost('addArticle', () => shopping.addSellingUnit(...change))).toEqual([
    payload,
  ]);
  expect(
    await receivedByHost('removeArticle', () => shopping.removeSellingUnit(...change)),
  ).toEqual([payload]);
});

it('emits a snackbar without a page id', async () => {
  expect(
    await receivedByHost('onShowSnackbar', () =>
      ShoppingApi.events().emitOnShowSnackbar('shop', 'Saved', undefined, { duration: 2500 }),
    ),
  ).toEqual([{ viewId: 'shop', message: 'Saved', duration: 2500 }]);
});
