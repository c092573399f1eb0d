/** Of a dialog that comes or goes, in milliseconds. */
export const DIALOG_DURATION = 200;

const hidden = { dialogOpacity: 0, dialogScale: 0.7, dimOpacity: 0 };

/** The ends of a dialog's way. */
export const dialogPoses = {
  hidden,
  shown: { dialogOpacity: 1, dialogScale: 1, dimOpacity: 1 },
  /** Between two dialogs the screen stays dark. */
  followed: { ...hidden, dimOpacity: 1 },
};
