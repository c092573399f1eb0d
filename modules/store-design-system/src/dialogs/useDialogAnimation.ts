import { useEffect, useEffectEvent, useRef } from 'react';
import { DIALOG_DURATION } from './dialogPoses';
import { type DialogAnimatedValues, useDialogMotion } from './useDialogMotion';

interface DialogAnimationOptions {
  onFinishedShowing?: () => void;
  onFinishedHiding?: () => void;
}

/**
 * Brings a dialog up and down. Whoever waits for an end gets it once, also when the next change
 * or the unmounting cuts the way short.
 */
export const useDialogAnimation = (
  isVisible: boolean,
  { onFinishedShowing, onFinishedHiding }: DialogAnimationOptions = {},
): DialogAnimatedValues => {
  const { motion, moveTo } = useDialogMotion();
  const wasShown = useRef(false);
  const onEnd = useEffectEvent((isUp: boolean) =>
    isUp ? onFinishedShowing?.() : onFinishedHiding?.(),
  );

  useEffect(() => {
    if (isVisible === wasShown.current) return;
    wasShown.current = isVisible;
    moveTo(isVisible ? 'shown' : 'hidden');

    let hasEnded = false;
    const end = () => {
      if (hasEnded) return;
      hasEnded = true;
      clearTimeout(timer);
      onEnd(isVisible);
    };
    const timer = setTimeout(end, DIALOG_DURATION);
    return end;
  }, [isVisible, moveTo]);

  return motion;
};
