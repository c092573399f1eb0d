export { confirmLogout } from './confirmLogout';
export { showLogoutDialog } from './showLogoutDialog';
