import { type Client, errorBody, startWithClient } from '../../testClient';

interface SetCart {
  actionType: string;
  operationId?: string;
  cart: {
    sellingUnits: Record<string, { quantity: number; contexts?: unknown[] }>;
    generatedAt: number;
  };
}

let client: Client;
let headers: Record<string, string>;

beforeAll(async () => {
  client = await startWithClient();
});
beforeEach(() => {
  client.service.reset();
  headers = client.as('noor@example.com');
});
afterAll(() => client.service.close());

async function modify(body: object): Promise<SetCart> {
  const response = await client.send('POST api/zml-actions/cart/modify', { body, headers });
  expect(response.status).toBe(200);
  return response.body as SetCart;
}

const change = (type: string, selling_unit_id: string, quantity: number, more: object = {}) => ({
  type,
  selling_unit_id,
  quantity,
  selling_unit_price: 1,
  ...more,
});

it('applies operations at its own prices and echoes the operation id', async () => {
  const operations = [
    change('ADD', 'water', 3),
    change('ADD', 'milk', 1),
    change('REMOVE', 'water', 1),
  ];
  expect(await modify({ operation_id: 'press-1', operations })).toEqual({
    actionType: 'SET_CART',
    operationId: 'press-1',
    cart: {
      sellingUnits: {
        water: { quantity: 2, availabilityStatus: { type: 'AVAILABLE' } },
        milk: { quantity: 1, availabilityStatus: { type: 'AVAILABLE' } },
      },
      sellingUnitsTotalPrice: 2 * 79 + 119,
      checkoutTotalPrice: 2 * (79 + 25) + 119,
      generatedAt: expect.any(Number),
    },
  });
});

it('sets an absolute quantity idempotently', async () => {
  await modify({ selling_unit_id: 'milk', quantity: 4 });
  const again = await modify({ selling_unit_id: 'milk', quantity: 4 });
  expect(again.cart.sellingUnits).toMatchObject({ milk: { quantity: 4 } });
  expect((await modify({ selling_unit_id: 'milk', quantity: 0 })).cart.sellingUnits).toEqual({});
});

it('increases generatedAt with every cart, also across a reset', async () => {
  const before = Date.now();
  const timestamps: number[] = [];
  for (let round = 0; round < 5; round += 1) {
    timestamps.push((await modify({ selling_unit_id: 'milk', quantity: round })).cart.generatedAt);
    if (round === 2) {
      client.service.reset();
      headers = client.as('noor@example.com');
    }
  }
  expect(timestamps[0]).toBeGreaterThanOrEqual(before);
  expect(timestamps).toEqual([...new Set(timestamps)].sort((a, b) => a - b));
});

it('counts the units of each context', async () => {
  const search = { contexts: [{ type: 'SEARCH', search_term: 'melk' }] };
  const page = { contexts: [{ type: 'PAGE', page_id: 'home' }] };
  const { cart } = await modify({
    operations: [
      change('ADD', 'milk', 2, search),
      change('ADD', 'milk', 1, page),
      change('ADD', 'milk', 1, search),
      change('REMOVE', 'milk', 1, page),
    ],
  });
  expect(cart.sellingUnits.milk).toMatchObject({
    quantity: 3,
    contexts: [{ quantity: 3, details: [{ type: 'SEARCH', searchTerm: 'melk' }] }],
  });
});

it('includes the localized reason why a unit is unavailable', async () => {
  headers = { ...headers, 'accept-language': 'de' };
  const { cart } = await modify({ selling_unit_id: 'ice-cream', quantity: 1 });
  expect(cart.sellingUnits['ice-cream']).toMatchObject({
    availabilityStatus: {
      type: 'UNAVAILABLE',
      label: 'Nicht verfügbar',
      reason: 'OUT_OF_STOCK',
      replacements: [{ sellingUnitId: 'yoghurt', imageId: 'yoghurt' }],
    },
  });
});

it('applies no operation if one has an unknown product', async () => {
  const operations = [change('ADD', 'milk', 1), change('ADD', 'unicorn', 1)];
  const response = await client.send('POST api/zml-actions/cart/modify', {
    body: { operations },
    headers,
  });
  expect(response.body).toEqual(errorBody('INVALID_DATA', { field: 'selling_unit_id' }));
  expect((await client.send('GET api/cart', { headers })).body).toMatchObject({ sellingUnits: {} });
});
