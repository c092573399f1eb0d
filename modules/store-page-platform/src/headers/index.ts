export { BAR_HEIGHT, getCollapsedHeaderHeight } from './headerGeometry';
export { NavigationButton } from './NavigationButton';
export { PageHeaderView } from './PageHeaderView';
