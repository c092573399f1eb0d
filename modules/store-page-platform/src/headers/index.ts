export { getCollapsedHeaderHeight } from './headerGeometry';
export { PageHeaderView } from './PageHeaderView';
