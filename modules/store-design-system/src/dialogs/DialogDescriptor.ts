import type { ReactNode } from 'react';

export interface ConfirmationDialogButton {
  /** Distinct within a dialog. */
  title: string;
  /** Without it the last button is red and the others are grey. */
  color?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  onPress?: () => void;
}

export interface ConfirmationDialogModel {
  title: string;
  /** A text may hold rich-text markup; a view is shown as it is. */
  body?: ReactNode;
  /** From left to right; the last one is the primary one. */
  buttons: readonly ConfirmationDialogButton[];
}

/** A dialog as effects ask for it. */
export interface DialogDescriptor {
  dialogModel: ConfirmationDialogModel;
  /** Whether it comes up gradually; it always goes gradually. */
  animated: boolean;
  /** Whether a tap beside the buttons or the back button closes it. */
  dismissable: boolean;
  /** Runs when it has gone without a press on a button. */
  onDismiss?: () => void;
}
