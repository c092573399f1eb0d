export { getCollapsedHeaderHeight } from './headerGeometry';
export { NavigationButton } from './NavigationButton';
export { PageHeaderView } from './PageHeaderView';
