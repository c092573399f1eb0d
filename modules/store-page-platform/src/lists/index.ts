export { CopyContext } from './CopyContext';
export type { ItemAxisSizes, ListProps, StickyItem, ViewabilityPair } from './ListProps';
export { ListRenderer } from './ListRenderer';
