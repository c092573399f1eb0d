import { type Client, startWithClient } from '../../testClient';
import { documents } from './samples';

let client: Client;
beforeAll(async () => {
  client = await startWithClient();
});
afterAll(() => client.service.close());

it.each(Object.keys(documents))('serves the document %s without a token', async (name) => {
  const { status, body } = await client.send(`GET api/documents/${name}`);
  expect(status).toBe(200);
  expect(body).toMatchObject({ zmlVersion: expect.any(String), component: expect.any(Object) });
});

it('localizes documents', async () => {
  const headers = { 'accept-language': 'fr' };
  const { body } = await client.send('GET api/documents/tile-wall', { headers });
  expect(JSON.stringify(body)).toContain('Frais pour vous');
});

it('accepts the cart actions of its own stepper documents', async () => {
  const { body } = await client.send('GET api/documents/stepper');
  const [, press] = /"onIncrementPress":(\{.*?\}\}\})/.exec(JSON.stringify(body)) ?? [];
  const { path, payload } = JSON.parse(press ?? '').onNext;
  const { operationId: operation_id, operations } = payload;
  const [{ sellingUnitId: selling_unit_id, ...operation }] = operations;
  const response = await client.send(`POST api/zml-actions/${path}`, {
    body: { operation_id, operations: [{ selling_unit_id, ...operation }] },
    headers: client.as('noor@example.com'),
  });
  expect(response.body).toMatchObject({
    actionType: 'SET_CART',
    cart: { sellingUnits: { [selling_unit_id]: { quantity: 1 } } },
    operationId: operation_id,
  });
});
