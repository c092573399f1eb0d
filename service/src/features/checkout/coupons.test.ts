import { type Client, startWithClient } from '../../testClient';

const noor = 'noor@example.com';

let client: Client;
beforeEach(async () => {
  client = await startWithClient();
});
afterEach(() => client.service.close());

const shop = async (customer_id: string) => {
  const cart = { customer_id, quantities: { cheese: 8 }, slot_id: 'slot-1-14' };
  await client.send('POST /_control/cart', { body: cart });
};

const post = async (email: string, path: string, body: object) => {
  const response = await client.send(`POST api/cart/checkout/${path}`, {
    body,
    headers: client.as(email),
  });
  return response.body as { orderId: string; totalPrice: number; couponCode?: object };
};

const redeem = async (email: string, coupon_code: string) => {
  const { orderId } = await post(email, 'start', {});
  return post(email, 'set_coupon_code', { transaction_id: orderId, coupon_code });
};

const pay = (email: string, order_id: string) =>
  post(email, 'initiate_payment', { order_id, app_return_url: 'x:' });

test('a code stays redeemed until it is paid with', async () => {
  await shop('customer-noor');
  const { totalPrice } = await post(noor, 'start', {});
  const redeemed = await redeem(noor, 'welcome');
  expect(redeemed.totalPrice).toBe(totalPrice - 500);

  await post(noor, 'cancel', { transaction_id: redeemed.orderId });
  const reopened = await post(noor, 'start', {});
  expect(reopened).toEqual({ ...redeemed, orderId: reopened.orderId });

  await pay(noor, reopened.orderId);
  await shop('customer-noor');
  expect(await post(noor, 'start', {})).not.toHaveProperty('couponCode');
});

test("a friend's invitation code is worth what it promises, on a first order only", async () => {
  const mila = 'mila@example.com';
  const { body } = await client.send('GET api/profile-menu?fetch_mgm=true', {
    headers: client.as(noor),
  });
  const { mgmCode, inviteeValue } = (body as { user: { mgm: Record<string, string> } }).user.mgm;
  const code = String(mgmCode);

  await shop('customer-noor');
  expect(await redeem(noor, code)).toMatchObject({ couponCode: { valid: false } });

  await client.send('POST /_control/checkout', { body: { customer_id: 'customer-mila' } });
  await shop('customer-mila');
  const { orderId, couponCode } = await redeem(mila, code);
  expect(couponCode).toEqual({ code, valid: true, savings: inviteeValue });

  await pay(mila, orderId);
  await client.send('POST api/cart/modify', {
    body: { selling_unit_id: 'cheese', quantity: 8 },
    headers: client.as(mila),
  });
  expect(await redeem(mila, code)).toMatchObject({ couponCode: { valid: false } });
});
