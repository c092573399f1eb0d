export {
  type ContentInset,
  ContentInsetZero,
  defined,
  getBorderRadius,
  type MeasuredSize,
  toNumber,
  WRAP_CONTENT,
} from './FlowItem';
export { FlowLayoutView } from './FlowLayoutView';
export type { PageScroll } from './FlowList';
export type { RenderPresentationalComponent } from './FlowListItem';
export { InsetHeader } from './InsetHeader';
export { MountedIdsContext } from './MountedIdsContext';
