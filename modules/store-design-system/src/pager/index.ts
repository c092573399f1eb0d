export type { PagerHandle } from './Pager';
export { Pager } from './Pager';
