import type { ReactNode } from 'react';

export interface ConfirmationDialogButton {
  /** Must be unique within a dialog. */
  title: string;
  /** Defaults to red for the last button and grey for the others. */
  color?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  onPress?: () => void;
}

export interface ConfirmationDialogModel {
  title: string;
  /** A string is rendered as rich text; an element is rendered unchanged. */
  body?: ReactNode;
  /** From left to right; the last one is the primary one. */
  buttons: readonly ConfirmationDialogButton[];
}

/** An entry of the dialog queue. */
export interface DialogDescriptor {
  dialogModel: ConfirmationDialogModel;
  /** Whether it fades in. Hiding is always animated. */
  animated: boolean;
  /** Whether a tap outside the buttons, or the back button, closes it. */
  dismissable: boolean;
  /** Called after it closed without a button press. */
  onDismiss?: () => void;
}
