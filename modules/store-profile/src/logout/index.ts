export { showLogoutDialog } from './showLogoutDialog';
