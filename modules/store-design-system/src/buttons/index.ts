export type { ButtonProps, MarkdownButtonProps } from './Button';
export { FilledButton, FilledButtonWithAffixes, OutlinedButton } from './Button';
export { DimmingTouchable, type DimmingTouchableProps } from './DimmingTouchable';
export type { IconButtonProps } from './iconButtons';
export {
  BackButton,
  CloseButton,
  type CloseButtonProps,
  DeleteButton,
  OverflowButton,
} from './iconButtons';
export { TextButton, type TextButtonProps } from './TextButton';
