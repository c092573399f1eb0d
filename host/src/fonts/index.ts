export { loadInter } from './loadInter';
