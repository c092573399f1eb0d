export const StructuredEventCategory = 'GENERIC';

export enum StructuredEventAction {
  ViewComponent = 'VIEW_COMPONENT',
}
