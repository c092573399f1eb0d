import type { AccessibilityRole } from 'react-native';

const roles: ReadonlySet<string> = new Set<AccessibilityRole>([
  'adjustable',
  'alert',
  'button',
  'checkbox',
  'combobox',
  'header',
  'image',
  'imagebutton',
  'keyboardkey',
  'link',
  'list',
  'menu',
  'menubar',
  'menuitem',
  'none',
  'progressbar',
  'radio',
  'radiogroup',
  'scrollbar',
  'search',
  'spinbutton',
  'summary',
  'switch',
  'tab',
  'tablist',
  'text',
  'timer',
  'togglebutton',
  'toolbar',
]);

/** The role as it is. Android ends the app over one that it does not know, so there it is none. */
export const accessibilityRoleFromZML = (
  role: string | undefined,
): AccessibilityRole | undefined =>
  role !== undefined && roles.has(role) ? (role as AccessibilityRole) : undefined;
