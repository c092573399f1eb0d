/*
 * Merges the articles a page sends into the ones already known. Text that does not hold a JSON
 * list returns the same map; otherwise the result is a new map and `known` is not modified.
 */
import { Fields, isRecord, parseJson } from '../bridge';
import type { Article } from './CartLine';

const readArticle = (entry: Record<string, unknown>): Article | undefined => {
  const fields = new Fields(entry);
  const id = fields.text('id');
  if (!id) return undefined;
  // A list of images takes precedence over the single `image_id`, and the id is the last resort.
  const { image_ids: imageIds } = entry;
  return {
    id,
    name: fields.text('name') ?? id,
    price: fields.number('display_price') ?? fields.number('price') ?? 0,
    deposit: fields.number('deposit'),
    unitText: fields.text('unit_quantity'),
    imageIds: Array.isArray(imageIds) ? imageIds.map(String) : [fields.text('image_id') ?? id],
  };
};

/** Takes the articles of a page as the system sends them: a JSON list, keys in snake_case. */
export const rememberArticles = (
  known: ReadonlyMap<string, Article>,
  text: unknown,
): ReadonlyMap<string, Article> => {
  const list = typeof text === 'string' ? parseJson(text) : undefined;
  if (!Array.isArray(list)) return known;
  const read = list.filter(isRecord).flatMap((entry) => readArticle(entry) ?? []);
  // The new articles come last, so they replace known ones with the same id.
  return new Map([...known, ...read.map((article) => [article.id, article] as const)]);
};
