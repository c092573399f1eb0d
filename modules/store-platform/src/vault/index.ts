export { cardVault, isVaultError } from './cardVault';
export { VaultFieldType } from './VaultFieldType';
export {
  type CardIcons,
  useVaultFieldState,
  VaultField,
  VaultForm,
  type VaultFormHandle,
} from './VaultForm';
export type { VaultFieldState } from './VaultSession';
