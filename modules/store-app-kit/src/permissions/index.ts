export { CameraPermissionsView } from './CameraPermissionsView';
export {
  type RejectedPermission,
  RejectedPermissionDialogModal,
} from './RejectedPermissionDialogModal';
