export { PageTreeView } from './PageTreeView';
