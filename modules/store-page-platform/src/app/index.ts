export { LumtorPageApp } from './LumtorPageApp';
