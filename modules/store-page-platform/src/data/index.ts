export type * from './PageData';
