import { useEffect, useMemo, useRef } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { useLatestCallback } from '../screenHooks';
import { DIALOG_DURATION } from './DialogQueue';

const hidden = { dialogOpacity: 0, dialogScale: 0.7, dimOpacity: 0 };

const dialogStates = {
  hidden,
  shown: { dialogOpacity: 1, dialogScale: 1, dimOpacity: 1 },
  /** Between two queued dialogs the backdrop stays visible. */
  betweenDialogs: { ...hidden, dimOpacity: 1 },
};

export interface DialogAnimatedValues {
  dialogOpacity: SharedValue<number>;
  dialogScale: SharedValue<number>;
  dimOpacity: SharedValue<number>;
}

export const useDialogValues = () => {
  const dialogOpacity = useSharedValue(dialogStates.hidden.dialogOpacity);
  const dialogScale = useSharedValue(dialogStates.hidden.dialogScale);
  const dimOpacity = useSharedValue(dialogStates.hidden.dimOpacity);

  return useMemo(() => {
    const values: DialogAnimatedValues = { dialogOpacity, dialogScale, dimOpacity };
    /** Animates from the current values. */
    const animateTo = (state: keyof typeof dialogStates, duration = DIALOG_DURATION) => {
      const target = dialogStates[state];
      dialogOpacity.set(withTiming(target.dialogOpacity, { duration }));
      dialogScale.set(withTiming(target.dialogScale, { duration }));
      dimOpacity.set(withTiming(target.dimOpacity, { duration }));
    };
    return { values, animateTo };
  }, [dialogOpacity, dialogScale, dimOpacity]);
};

interface DialogAnimationOptions {
  onFinishedShowing?: () => void;
  onFinishedHiding?: () => void;
}

/**
 * Animates a dialog in and out. Each callback fires exactly once per transition, also when the next
 * transition or an unmount interrupts it.
 */
export const useDialogAnimation = (
  isVisible: boolean,
  { onFinishedShowing, onFinishedHiding }: DialogAnimationOptions = {},
): DialogAnimatedValues => {
  const { values, animateTo } = useDialogValues();
  const wasShown = useRef(false);
  const onEnd = useLatestCallback((isShown: boolean) =>
    isShown ? onFinishedShowing?.() : onFinishedHiding?.(),
  );

  useEffect(() => {
    if (isVisible === wasShown.current) return;
    wasShown.current = isVisible;
    animateTo(isVisible ? 'shown' : 'hidden');

    let hasEnded = false;
    const end = () => {
      if (hasEnded) return;
      hasEnded = true;
      clearTimeout(timer);
      onEnd(isVisible);
    };
    const timer = setTimeout(end, DIALOG_DURATION);
    return end;
  }, [isVisible, animateTo, onEnd]);

  return values;
};
