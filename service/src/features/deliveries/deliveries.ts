import { type Customer, customers } from '../../accounts';
import { type ApiRequest, commonErrors } from '../../http';
import type { Language } from '../../language';
import { defineCustomerState, type HasState } from '../../state';
import { deliverySlots, getOngoingDeliveries, type OngoingDelivery } from '../cart';
import { findProduct, promotions } from '../products';
import { seededTransactions } from '../wallet';

/** Quantities by product id. More than one product makes a bundle. */
type Line = Record<string, number>;

export interface Issue {
  articleId: string;
  quantity: number;
  reason: 'PRODUCT_ABSENT' | 'PRODUCT_DAMAGED' | 'PRODUCT_LOW_QUALITY' | 'PRODUCT_SUBSTITUTED';
}

export interface Delivery {
  id: string;
  /** Negative in the past. */
  daysFromNow: number;
  orders: { status: 'CANCELLED' | 'COMPLETED' | 'CURRENT' | 'IN_TRANSIT'; lines: Line[] }[];
  issues: Issue[];
  /** Only a delivery that has arrived has one. */
  runner?: { firstName: string; imageId: string; acceptsTips: boolean };
  rating?: number;
  reportCount: number;
}

const pastaBundle = { pasta: 1, 'tomato-sauce': 2, mozzarella: 1 };

const sami = { firstName: 'Sami', imageId: 'runner-sami', acceptsTips: true };

const sampleDeliveries = (): Delivery[] => [
  {
    id: 'upcoming',
    daysFromNow: 1,
    orders: [
      {
        status: 'CURRENT',
        lines: [{ yoghurt: 3 }, { bread: 1 }, { avocado: 3 }, pastaBundle, { coffee: 2 }],
      },
      { status: 'CANCELLED', lines: [{ honey: 1 }] },
    ],
    issues: [],
    reportCount: 0,
  },
  {
    id: 'yesterday',
    daysFromNow: -1,
    orders: [
      {
        status: 'COMPLETED',
        lines: [
          { bananas: 1 },
          { milk: 2 },
          { strawberries: 3 },
          { eggs: 2 },
          pastaBundle,
          { water: 12 },
          { tea: 1 },
        ],
      },
      { status: 'COMPLETED', lines: [{ croissants: 2 }, { milk: 1 }] },
      { status: 'CANCELLED', lines: [{ honey: 1 }] },
      { status: 'IN_TRANSIT', lines: [{ coffee: 1 }] },
    ],
    issues: [
      { articleId: 'eggs', quantity: 1, reason: 'PRODUCT_DAMAGED' },
      { articleId: 'water', quantity: 2, reason: 'PRODUCT_ABSENT' },
      { articleId: 'pasta', quantity: 1, reason: 'PRODUCT_SUBSTITUTED' },
    ],
    runner: sami,
    reportCount: 0,
  },
  {
    id: 'last-week',
    daysFromNow: -7,
    orders: [{ status: 'COMPLETED', lines: [{ apples: 2 }, { butter: 1 }, { rice: 1 }] }],
    issues: [],
    runner: { firstName: 'Lotte', imageId: 'runner-lotte', acceptsTips: false },
    reportCount: 0,
  },
];

/** Every demo customer starts with the samples. Orders join them when they are delivered. */
const getStoredDeliveries = defineCustomerState((customerId) =>
  customers.some(({ id }) => id === customerId) ? sampleDeliveries() : [],
);

const toDelivery = ({ deliveryId, quantities, slotId }: OngoingDelivery): Delivery => ({
  id: deliveryId,
  daysFromNow: Number(slotId.split('-')[1]),
  orders: [
    {
      status: 'CURRENT',
      lines: Object.entries(quantities).map(([id, quantity]) => ({ [id]: quantity })),
    },
  ],
  issues: [],
  reportCount: 0,
});

/** Orders placed through the checkout come first. */
export const getDeliveries = (request: ApiRequest): Delivery[] => [
  ...getOngoingDeliveries(request).map(toDelivery),
  ...getStoredDeliveries(request),
];

/** Makes an upcoming delivery arrive today. Returns false if there is no such delivery. */
export function deliver(owner: HasState & { customer: Customer }, deliveryId: string): boolean {
  const ongoing = getOngoingDeliveries(owner);
  const stored = getStoredDeliveries(owner);
  const index = ongoing.findIndex((order) => order.deliveryId === deliveryId);
  if (index >= 0) stored.unshift(...ongoing.splice(index, 1).map(toDelivery));

  const delivery = stored.find(({ id, runner }) => id === deliveryId && !runner);
  if (!delivery) return false;
  delivery.daysFromNow = 0;
  delivery.runner = sami;
  for (const order of delivery.orders) {
    if (order.status === 'CURRENT') order.status = 'COMPLETED';
  }
  owner.customer.totalDeliveries += 1;
  return true;
}

const getArchive = defineCustomerState(() => new Map<string, Delivery>());

/** The deliveries behind the wallet's older transactions. They are not listed. */
function findArchivedDelivery(request: ApiRequest, id: string): Delivery | undefined {
  const archive = getArchive(request);
  const transactions = seededTransactions(request).filter(({ deliveryId }) => deliveryId === id);
  const oldest = transactions.at(-1);
  if (oldest && !archive.has(id)) {
    const lines = transactions
      .flatMap(({ receipt }) => receipt.lines)
      .map(({ articles }) =>
        Object.fromEntries(articles.map(({ product, quantity }) => [product.id, quantity])),
      );
    archive.set(id, {
      id,
      daysFromNow: Math.round((oldest.timestamp - request.now()) / 86_400_000),
      orders: [{ status: 'COMPLETED', lines }],
      issues: [],
      runner: { firstName: 'Lotte', imageId: 'runner-lotte', acceptsTips: false },
      reportCount: 0,
    });
  }
  return archive.get(id);
}

export function requireDelivery(request: ApiRequest, id = ''): Delivery {
  const delivery =
    getDeliveries(request).find((candidate) => candidate.id === id) ??
    findArchivedDelivery(request, id);
  if (!delivery) throw commonErrors.NOT_FOUND('No such delivery');
  return delivery;
}

/** The delivered units of an article that have not been reported yet. */
export function reportableQuantity({ issues, orders }: Delivery, articleId: string): number {
  const delivered = orders
    .filter(({ status }) => status === 'COMPLETED')
    .flatMap(({ lines }) => lines)
    .reduce((sum, line) => sum + (line[articleId] ?? 0), 0);
  return issues
    .filter((issue) => issue.articleId === articleId && issue.reason !== 'PRODUCT_SUBSTITUTED')
    .reduce((left, { quantity }) => left - quantity, delivered);
}

function toOrderLineResponse(id: string, line: Line, language: Language) {
  const articles = Object.entries(line).flatMap(([productId, quantity]) => {
    const product = findProduct(productId);
    return product ? [{ product, quantity }] : [];
  });
  const displayPrice = articles.reduce((sum, item) => sum + item.product.price * item.quantity, 0);
  const [first] = articles;
  const promotion = first && articles.length === 1 ? promotions[first.product.id] : undefined;
  const free = first && promotion?.oneFreeIn ? Math.floor(first.quantity / promotion.oneFreeIn) : 0;
  return {
    id,
    displayPrice,
    decorators:
      first && promotion && free > 0
        ? [
            { type: 'PROMO', text: promotion.label[language] },
            { type: 'PRICE', displayPrice: displayPrice - free * first.product.price },
          ]
        : [],
    items: articles.map(({ product, quantity }) => ({
      id: product.id,
      name: product.name[language],
      imageIds: [product.id],
      decorators: [
        { type: 'QUANTITY', quantity },
        { type: 'UNIT_QUANTITY', unitQuantityText: product.unit[language] },
      ],
    })),
  };
}

/** An order's date is that of its slot: in another time zone, tomorrow can be another day. */
function deliveryDate({ daysFromNow, id }: Delivery, request: ApiRequest): string {
  const ongoing = getOngoingDeliveries(request).find(({ deliveryId }) => deliveryId === id);
  const slot = deliverySlots(request).find(({ slotId }) => slotId === ongoing?.slotId);
  return slot?.windowStart ?? new Date(request.now() + daysFromNow * 86_400_000).toISOString();
}

export function toDeliveryResponse(delivery: Delivery, request: ApiRequest) {
  const { id, issues, orders, rating, runner } = delivery;
  return {
    deliveryId: id,
    status: runner ? 'DELIVERED' : 'UPCOMING',
    date: deliveryDate(delivery, request),
    rating,
    tippingAllowed: runner?.acceptsTips ?? false,
    orders: orders.map(({ lines, status }, order) => ({
      id: `${id}-order-${order + 1}`,
      status,
      items: lines.map((line, index) =>
        toOrderLineResponse(`line-${order + 1}-${index + 1}`, line, request.language),
      ),
    })),
    ...(issues.length > 0 && {
      decorators: [
        {
          type: 'ARTICLE_DELIVERY_ISSUES',
          issues: issues.map(({ reason, ...issue }) => ({ ...issue, reason: { type: reason } })),
        },
      ],
    }),
  };
}
