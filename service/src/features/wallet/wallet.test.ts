import { startWithClient } from '../../testClient';

test('every transaction leads to a delivery, for its owner only', async () => {
  const { as, send, service } = await startWithClient();
  const get = (path: string, email = 'noor@example.com') =>
    send(`GET api/${path}`, { headers: as(email) });
  try {
    const { body } = await send('POST api/wallet/transactions', {
      body: { page_number: 1 },
      headers: as('noor@example.com'),
    });
    expect(body).toHaveLength(20);
    for (const { id } of body as { id: string }[]) {
      const details = await get(`wallet/transactions/${id}`);
      const { deliveryId } = details.body as { deliveryId: string };
      expect((await get(`deliveries/${deliveryId}`)).body).toMatchObject({ deliveryId });
    }
    expect((await get('deliveries/delivery-past-1', 'jonas@example.com')).status).toBe(404);
  } finally {
    await service.close();
  }
}, 30_000);
