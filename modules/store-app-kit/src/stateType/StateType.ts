/** How far an asynchronous piece of a screen has come. */
export enum StateType {
  Default = 'Default',
  Draft = 'Draft',
  Error = 'Error',
  Loading = 'Loading',
  Success = 'Success',
}
