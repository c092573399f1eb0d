export { notifyOfChange } from './notifyOfChange';
export {
  type NativeNavigationDestination,
  NativeNavigationDestinationType,
  ProfileApi,
  type ProfileEvents,
} from './ProfileApi';
