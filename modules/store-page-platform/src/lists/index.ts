export { CopyContext } from './CopyContext';
export type { ListProps, StickyItem, ViewabilityPair } from './ListProps';
export { ListRenderer } from './ListRenderer';
