import type { PageBlockComponent } from './PageComponent';

/** Stands in for a suspense slot that has nothing to show. It takes no room in its flow. */
export const emptyPageComponent: PageBlockComponent = {
  id: 'empty-page-component',
  type: 'BLOCK',
  layout: { type: 'NONE' },
  children: [],
  isHidden: true,
};
