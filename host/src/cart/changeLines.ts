/*
 * Computes the next cart lines for a change without altering the given ones, so a caller can keep
 * the old list to compare or restore.
 */
import type { CartLine } from './CartLine';

type Lines = readonly CartLine[];

export interface ArticleChange {
  articleId: string;
  count: number;
  lineId?: string;
  contexts?: readonly unknown[];
}

/** An article may stand in several lines; the change names one, or means the first. */
const lineFor = (lines: Lines, { articleId, lineId }: ArticleChange) =>
  lines.find((line) => line.articleId === articleId && line.id === lineId) ??
  lines.find((line) => line.articleId === articleId);

/**
 * `changed` must be an object taken from `lines`, because it is matched by identity. A quantity of
 * 0 or less removes the line.
 */
const withQuantity = (lines: Lines, changed: CartLine, quantity: number): Lines =>
  lines.flatMap((line) => {
    if (line !== changed) return line;
    return quantity > 0 ? { ...line, quantity } : [];
  });

export const addArticle = (lines: Lines, change: ArticleChange): Lines => {
  const line = lineFor(lines, change);
  if (line) return withQuantity(lines, line, line.quantity + change.count);
  const { articleId, count, contexts = [] } = change;
  return [...lines, { id: `line-${articleId}`, articleId, quantity: count, contexts }];
};

/**
 * Removing 3 units from a line of 2 drops that line and leaves the article's other lines alone. An
 * article that isn't in the cart returns the same list.
 */
export const removeArticle = (lines: Lines, change: ArticleChange): Lines => {
  const line = lineFor(lines, change);
  return line ? withQuantity(lines, line, line.quantity - change.count) : lines;
};

export const removeLine = (lines: Lines, lineId: string): Lines =>
  lines.filter(({ id }) => id !== lineId);

/** The alternative comes in place of what can't be delivered. */
export const swapArticle = (lines: Lines, change: ArticleChange, unavailableId: string): Lines =>
  addArticle(
    lines.filter(({ articleId }) => articleId !== unavailableId),
    change,
  );
