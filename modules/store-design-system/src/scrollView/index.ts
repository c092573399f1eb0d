export { GestureScrollView } from './GestureScrollView';
export { RefreshControl } from './RefreshControl';
