// Builders for page documents. A page is a tree of blocks whose leaves are markup documents.
import { document, type Model } from './markup';

type Fields = Record<string, unknown>;

/** A page component in wire format. Its id must be unique within the page. */
export interface PageNode {
  id: string;
  type: string;
  [field: string]: unknown;
}

export interface PageDocument {
  id: string;
  body: PageNode;
  [field: string]: unknown;
}

/** Points, or an expression such as "CONTAINER_WIDTH / 2". */
type Size = number | string;

/** A value that the app computes. It is allowed almost anywhere, also inside markup. */
export const expression = (source: string) => ({ expression: source });

/** In a vertical block, the height and the width. In a horizontal one, the width and the height. */
export const size = (mainAxis?: Size, crossAxis?: Size) => ({ size: { mainAxis, crossAxis } });

export const leaf = (id: string, component: Model, fields: Fields = {}): PageNode => ({
  id,
  type: 'ZML',
  zml: document(component),
  ...fields,
});

/** A vertical flow whose rows wrap. Nested without `fields`, it joins its parent's list. */
export const block = (
  id: string,
  children: PageNode[],
  layout: Fields = {},
  fields: Fields = {},
): PageNode => ({
  id,
  type: 'BLOCK',
  layout: { type: 'FLOW', axis: 'VERTICAL', ...layout },
  children,
  ...fields,
});

export const horizontalBlock = (
  id: string,
  height: Size,
  children: PageNode[],
  layout: Fields = {},
): PageNode => block(id, children, { axis: 'HORIZONTAL', ...layout }, size(height));

/** Expressions inside `child` read and write the state by the boundary's id: `filter.selected`. */
export const stateBoundary = (id: string, state: Fields, child: PageNode): PageNode => ({
  id,
  type: 'STATE_BOUNDARY',
  state,
  child,
});

/** A slot that `reload(id)` fills from "GET pages/<id>", which responds with a bare `PageNode`. */
export const suspense = (
  id: string,
  { child, error, loading }: { child?: PageNode; error?: PageNode; loading?: PageNode },
): PageNode => ({
  id,
  type: 'SUSPENSE',
  suspenseId: id,
  pageConfig: { id, parameters: {} },
  loadingConfig: loading && { component: loading, presentation: 'WHEN_EMPTY' },
  errorConfig: error && { component: error },
  child,
});

export const reload = (suspenseId: string) => ({ actionType: 'RELOAD', suspenseId });

/** Runs an arrow function, such as "() => filter.selected = 'all'". */
export const callback = (source: string) => ({
  actionType: 'CALLBACK',
  callback: expression(source),
});

export const fullScreenPage = (id: string, body: PageNode, header?: Fields): PageDocument => ({
  id,
  header,
  body,
  presentation: { type: 'FULL_SCREEN', style: { backgroundColor: 'WHITE' } },
});

export const sheetPage = (id: string, body: PageNode, footer?: PageNode): PageDocument => ({
  id,
  body,
  presentation: { type: 'BOTTOM_SHEET', footer, style: { backgroundColor: 'WHITE' } },
});

const link = (kind: string) => (pageId: string, query?: Record<string, string>) => ({
  actionType: 'OPEN',
  target: `${kind}/${pageId}${query ? `?${new URLSearchParams(query)}` : ''}`,
});

/** The host pushes the page, with a back button. */
export const openPage = link('page');

/** The host shows the page above the current one. For a `sheetPage`. */
export const openSheet = link('sheet');
