export interface CartLine {
  id: string;
  articleId: string;
  quantity: number;
  /** Where the customer found the article; goes back to the system untouched. */
  contexts: readonly unknown[];
}

/** What the host remembers of an article that some page has shown. */
export interface Article {
  id: string;
  name: string;
  /** In cents. */
  price: number;
  unitText?: string;
  imageIds: readonly string[];
}

export interface HostCart {
  lines: readonly CartLine[];
  articles: ReadonlyMap<string, Article>;
}

export const emptyCart: HostCart = { lines: [], articles: new Map() };
