import { useMemo } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { DIALOG_DURATION, dialogPoses } from './dialogPoses';

/** Where a dialog is on its way up or down. */
export interface DialogAnimatedValues {
  dialogOpacity: SharedValue<number>;
  dialogScale: SharedValue<number>;
  dimOpacity: SharedValue<number>;
}

export const useDialogMotion = () => {
  const dialogOpacity = useSharedValue(dialogPoses.hidden.dialogOpacity);
  const dialogScale = useSharedValue(dialogPoses.hidden.dialogScale);
  const dimOpacity = useSharedValue(dialogPoses.hidden.dimOpacity);

  return useMemo(() => {
    const motion: DialogAnimatedValues = { dialogOpacity, dialogScale, dimOpacity };
    /** From wherever the dialog is. */
    const moveTo = (pose: keyof typeof dialogPoses, duration = DIALOG_DURATION) => {
      const target = dialogPoses[pose];
      dialogOpacity.set(withTiming(target.dialogOpacity, { duration }));
      dialogScale.set(withTiming(target.dialogScale, { duration }));
      dimOpacity.set(withTiming(target.dimOpacity, { duration }));
    };
    return { motion, moveTo };
  }, [dialogOpacity, dialogScale, dimOpacity]);
};
