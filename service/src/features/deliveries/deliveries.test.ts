import { type Client, errorBody, startWithClient } from '../../testClient';
import { getLedger } from '../payments';

const customer_id = 'customer-noor';

let client: Client;
beforeEach(async () => {
  client = await startWithClient();
});
afterEach(() => client.service.close());

const control = (path: string, body: object) => client.send(`POST /_control/${path}`, { body });
const api = async (endpoint: string, body?: object) =>
  (await client.send(endpoint, { body, headers: client.as('noor@example.com') })).body;

const placeOrder = async () => {
  await control('cart', { customer_id, quantities: { cheese: 8 }, slot_id: 'slot-1-14' });
  const { orderId } = (await api('POST api/cart/checkout/start', {})) as { orderId: string };
  await api('POST api/cart/checkout/initiate_payment', { order_id: orderId, app_return_url: 'x:' });
  return { orderId, deliveryId: getLedger(client.service)[0]?.deliveryId };
};

test('an order is delivered once, keeps its rating, and can no longer be added to', async () => {
  const { deliveryId } = await placeOrder();
  const arrival = { customer_id, delivery_id: deliveryId };
  await control('deliver', arrival);
  await api(`POST api/deliveries/${deliveryId}/rating`, { rating: 8 });

  expect(await api(`GET api/deliveries/${deliveryId}`)).toMatchObject({
    orders: [{ items: [{ items: [{ id: 'cheese' }] }], status: 'COMPLETED' }],
    rating: 8,
    status: 'DELIVERED',
    tippingAllowed: true,
  });
  expect(await api('GET api/cart/details')).toMatchObject({ ongoingDeliveries: [] });
  expect((await control('deliver', arrival)).body).toEqual(errorBody('INVALID_DATA'));
});

test("an order has the date of its slot, also when it is still yesterday in the browser's zone", async () => {
  await client.service.close();
  // 00:30 in Amsterdam.
  client = await startWithClient({ now: () => Date.parse('2026-05-04T22:30:00Z') });
  const { deliveryId } = await placeOrder();
  const { date } = (await api(`GET api/deliveries/${deliveryId}`)) as { date: string };
  expect(date).toBe('2026-05-06T14:00:00.000Z');
});

test('a chargeback makes a debt of a paid order only', async () => {
  expect((await control('chargeback', { order_id: 'order-1' })).body).toEqual(
    errorBody('INVALID_DATA'),
  );
  const { deliveryId, orderId } = await placeOrder();
  await control('chargeback', { order_id: orderId });
  expect(await api(`GET api/wallet/debts/${deliveryId}`)).toMatchObject({
    summary: { amount: getLedger(client.service)[0]?.amount },
  });
});
