export type { ButtonProps } from './Button';
export { FilledButton, FilledButtonWithAffixes, OutlinedButton } from './Button';
export { DimmingTouchable, type DimmingTouchableProps } from './DimmingTouchable';
export {
  BackButton,
  CloseButton,
  DeleteButton,
  OverflowButton,
} from './iconButtons';
export { TextButton } from './TextButton';
