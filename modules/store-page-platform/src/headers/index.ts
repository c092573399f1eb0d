export { BAR_HEIGHT, getCollapsedHeaderHeight } from './headerGeometry';
export { NavigationButton } from './NavigationButton';
export { PageHeaderContext, pageHeaderContent } from './PageHeaderContent';
export { PageHeaderView } from './PageHeaderView';
