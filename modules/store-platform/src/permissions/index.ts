export { PermissionRepositoryImpl } from './PermissionRepositoryImpl';
export {
  IOSPermissions,
  isRequestPermissionError,
  RejectReason,
  RequestPermissionError,
  SharedPermissions,
} from './permissions';
