/*
 * Builds delivery fixtures for tests: `line` and `order` give plain objects, and `delivery` parses
 * them with `DeliverySchema`, so a fixture that breaks the schema throws at once.
 */
import * as v from 'valibot';
import { DeliverySchema } from '../repositories';

/** Quantities by article id. More than one article makes a bundle. */
export const line = (id: string, articles: Record<string, number>, fields: object = {}) => ({
  id,
  displayPrice: 300,
  items: Object.entries(articles).map(([articleId, quantity]) => ({
    id: articleId,
    name: articleId,
    decorators: [{ type: 'QUANTITY', quantity }],
  })),
  ...fields,
});

/**
 * The status doubles as the id, so two orders with the same status share one.
 */
export const order = (status: string, ...items: object[]) => ({ id: status, status, items });

export const delivery = (orders: object[], issues: [string, string, number][] = []) =>
  v.parse(DeliverySchema, {
    deliveryId: 'delivery',
    orders,
    decorators: [
      {
        type: 'ARTICLE_DELIVERY_ISSUES',
        issues: issues.map(([articleId, type, quantity]) => ({
          articleId,
          quantity,
          reason: { type },
        })),
      },
    ],
  });
