export interface CartLine {
  id: string;
  articleId: string;
  quantity: number;
  /** Where the customer found the article. Passed back to the app unchanged. */
  contexts: readonly unknown[];
  /** The reason and the replacements, if the article is unavailable. */
  unavailable?: Decorator;
}

/** Extra data on an order line, in wire format. */
export interface Decorator {
  type: string;
  [field: string]: unknown;
}

/** Cached from the app's `cacheArticles` event or the service's product list. */
export interface Article {
  id: string;
  name: string;
  /** In cents. */
  price: number;
  deposit?: number;
  unitText?: string;
  imageIds: readonly string[];
}

export interface HostCart {
  lines: readonly CartLine[];
  articles: ReadonlyMap<string, Article>;
}

export const emptyCart: HostCart = { lines: [], articles: new Map() };

type Lines = readonly CartLine[];

export interface ArticleChange {
  articleId: string;
  count: number;
  lineId?: string;
  contexts?: readonly unknown[];
}

/** An article can be in several lines. Without a matching `lineId`, the first one is used. */
const lineFor = (lines: Lines, { articleId, lineId }: ArticleChange) =>
  lines.find((line) => line.articleId === articleId && line.id === lineId) ??
  lines.find((line) => line.articleId === articleId);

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

export const removeArticle = (lines: Lines, change: ArticleChange): Lines => {
  const line = lineFor(lines, change);
  return line ? withQuantity(lines, line, line.quantity - change.count) : lines;
};

export const removeLine = (lines: Lines, lineId: string): Lines =>
  lines.filter(({ id }) => id !== lineId);

/** Replaces an unavailable article with an alternative. */
export const swapArticle = (lines: Lines, change: ArticleChange, unavailableId: string): Lines =>
  addArticle(
    lines.filter(({ articleId }) => articleId !== unavailableId),
    change,
  );
