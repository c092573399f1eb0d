import { hostBridge } from 'lumtor-store-platform';
import { ShoppingApi, ShoppingBridge } from '.';

const delivered = () => new Promise((resolve) => setTimeout(resolve));

/** What the host hears of one event. */
const heard = async (event: string, send: () => void) => {
  const payloads: unknown[] = [];
  const handle = hostBridge.listen(
    `rov.evovovodore.shoppingapi.ern.api.event.${event}`,
    (payload) => payloads.push(payload),
  );
  send();
  await delivered();
  hostBridge.stopListening(handle);
  return payloads;
};

it.each([
  { about: 'with nothing more to say', options: {} },
  { about: 'with an empty list of contexts', contexts: [], options: { contexts: '[]' } },
  { about: 'with an empty order line', orderLineId: '', options: {} },
  { about: 'without a context', contexts: [undefined], options: { contexts: '[null]' } },
  {
    about: 'with nested contexts',
    contexts: [{ contextType: 'SEARCH', details: [{ searchTerm: 'oatMilk' }] }],
    orderLineId: 'line',
    options: {
      contexts: '[{"context_type":"SEARCH","details":[{"search_term":"oatMilk"}]}]',
      orderlineId: 'line',
    },
  },
])('tells the host of an article $about', async ({ contexts, orderLineId, options }) => {
  const shopping = new ShoppingBridge();
  const change = ['shop', 'milk', 2, contexts, orderLineId] as const;
  const payload = { viewId: 'shop', sellingUnitId: 'milk', count: 2, ...options };
  expect(await heard('addArticle', () => shopping.addSellingUnit(...change))).toEqual([payload]);
  expect(await heard('removeArticle', () => shopping.removeSellingUnit(...change))).toEqual([
    payload,
  ]);
});

it('shows a snackbar that leads to no page', async () => {
  expect(
    await heard('onShowSnackbar', () =>
      ShoppingApi.events().emitOnShowSnackbar('shop', 'Saved', undefined, { duration: 2500 }),
    ),
  ).toEqual([{ viewId: 'shop', message: 'Saved', duration: 2500 }]);
});
