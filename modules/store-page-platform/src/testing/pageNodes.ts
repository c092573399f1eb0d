// Builders for page trees as the server sends them.
import type {
  PageBlockComponent,
  PageComponent,
  PageStateBoundary,
  PageSuspense,
  PageZMLComponent,
} from '../document';

export const leaf = (id: string, fields: object = {}): PageZMLComponent => ({
  id,
  type: 'ZML',
  zml: { zmlVersion: '0.1.0', component: { type: 'RICH_TEXT', markdown: id } },
  ...fields,
});

export const tile = (id: string, content: object = {}, fields: object = {}): PageZMLComponent =>
  leaf(`tile-${id}`, {
    content: { type: 'SELLING_UNIT_TILE', sellingUnit: { id }, ...content },
    ...fields,
  });

export const block = (
  id: string,
  children: PageComponent[],
  fields: object = {},
): PageBlockComponent<PageComponent> => ({
  id,
  type: 'BLOCK',
  layout: { type: 'FLOW' },
  children,
  ...fields,
});

export const boundary = (
  id: string,
  state: Record<string, unknown>,
  child: PageComponent,
  refreshBehavior?: string,
): PageStateBoundary => ({ id, type: 'STATE_BOUNDARY', state, child, refreshBehavior });

export const slot = (suspenseId: string, fields: Partial<PageSuspense> = {}): PageSuspense => ({
  id: `slot-${suspenseId}`,
  type: 'SUSPENSE',
  suspenseId,
  pageConfig: { id: `${suspenseId}-content` },
  ...fields,
});
