export interface CartLine {
  id: string;
  articleId: string;
  quantity: number;
  /** Where the customer found the article; goes back to the system untouched. */
  contexts: readonly unknown[];
  /** Why it can't be delivered, and what could come in its place. */
  unavailable?: Decorator;
}

/** What the system reads of a line, beside its own fields. */
export interface Decorator {
  type: string;
  [field: string]: unknown;
}

/** What the host remembers of an article that some page has shown. */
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
