export { LumtorPageApp } from './LumtorPageApp';
export type { LumtorPageAppProps } from './types';
