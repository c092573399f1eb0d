export { Pager } from './Pager';
export type { PagerProps, PagerView } from './PagerProps';
