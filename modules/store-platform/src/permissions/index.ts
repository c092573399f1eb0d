export { PermissionRepositoryImpl } from './PermissionRepositoryImpl';
export {
  IOSPermissions,
  isRequestPermissionError,
  type Permission,
  RejectReason,
  RequestPermissionError,
  SharedPermissions,
} from './permissions';
