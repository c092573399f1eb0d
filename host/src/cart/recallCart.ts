/*
 * Rebuilds the cart from the service with plain `fetch` calls and the session's own headers. The
 * cart is asked for first, and the products only if it has lines. Values are read one by one
 * through `Fields`, with defaults for missing ones. A missing token or a thrown error gives the
 * empty cart, so callers need no error handling of their own.
 */
import { Fields, isRecord } from '../bridge';
import type { Sessions } from '../sessions';
import { type Article, type CartLine, type Decorator, emptyCart, type HostCart } from './CartLine';

/**
 * Anything but an array becomes an empty list, and entries that are not records are skipped.
 */
const records = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

/**
 * A missing status defaults to an empty record, which has no type and so gives `undefined`.
 */
const readUnavailable = (status: Record<string, unknown> = {}): Decorator | undefined => {
  const { type, label, deeplink, reason, replacements } = status;
  if (type !== 'UNAVAILABLE') return undefined;
  return {
    type,
    explanation: { shortExplanation: label },
    deeplink,
    reason,
    replacements: records(replacements).map(({ sellingUnitId, imageId }) => ({
      id: sellingUnitId,
      imageId,
    })),
  };
};

const readLine = ([articleId, unit]: [string, unknown]): CartLine => {
  const fields = new Fields(unit);
  return {
    id: `line-${articleId}`,
    articleId,
    quantity: fields.number('quantity') ?? 0,
    contexts: [],
    unavailable: readUnavailable(fields.entries('availabilityStatus')),
  };
};

/**
 * Returns a key and value pair, ready for the `Map` constructor. The id also serves as name and
 * image id when those are missing.
 */
const readArticle = (entry: Record<string, unknown>): [string, Article] => {
  const fields = new Fields(entry);
  const id = fields.text('id') ?? '';
  return [
    id,
    {
      id,
      name: fields.text('name') ?? id,
      price: fields.number('price') ?? 0,
      deposit: fields.number('deposit'),
      unitText: fields.text('unitQuantity'),
      imageIds: [fields.text('imageId') ?? id],
    },
  ];
};

/** What the customer has left in the cart; it waits on the service while the app is closed. */
export const recallCart = async ({ device, locale, network }: Sessions): Promise<HostCart> => {
  if (!network.token) return emptyCart;
  const headers = {
    'accept-language': locale,
    'x-lumtor-agent': `${device.clientId};${device.appVersion}-${device.appBuild}`,
    'x-lumtor-auth': network.token,
    'x-lumtor-did': device.deviceId,
  };
  const ask = async (path: string): Promise<unknown> => {
    // An error status gives `undefined` instead of throwing. For the products that means an empty
    // article map with the lines kept, whereas a lost connection or invalid JSON ends in the
    // `catch` below.
    const answer = await fetch(`${network.baseUrl}/api/${device.apiVersion}/${path}`, { headers });
    return answer.ok ? answer.json() : undefined;
  };
  try {
    const units = new Fields(await ask('cart')).entries('sellingUnits') ?? {};
    const lines = Object.entries(units).map(readLine);
    if (lines.length === 0) return emptyCart;
    return { lines, articles: new Map(records(await ask('products')).map(readArticle)) };
  } catch {
    return emptyCart;
  }
};
