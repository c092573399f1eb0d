export { CopyContext } from './CopyContext';
export type { ListFocus, ListProps, StickyItem, ViewabilityPair } from './ListProps';
export { ListRenderer } from './ListRenderer';
