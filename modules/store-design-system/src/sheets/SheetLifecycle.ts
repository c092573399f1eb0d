import { ANIMATION_STATUS, SHEET_STATE, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { State } from 'react-native-gesture-handler';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

interface SheetActions {
  open: () => void;
  close: () => void;
  onClosed: () => void;
}

/**
 * - `offScreen`: below the bottom edge, with no animation or gesture in progress.
 * - `showing`: above the bottom edge, open or opening. Only then does `close()` always work.
 * - `moving`: closing, being dragged, or about to open.
 */
type SheetPhase = 'offScreen' | 'showing' | 'moving';

/** Long enough for the library to reposition the sheet after a layout change. */
const SETTLE_DELAY = 100;

/**
 * Makes closing reliable and calls `onClosed` exactly once. Works around @gorhom/bottom-sheet 5,
 * which:
 * - ignores `close()` until the opening animation has moved the sheet. The call is therefore
 *   repeated when the sheet shows.
 * - skips `onClose` when the keyboard or the content changes while closing, or when the sheet is
 *   dragged all the way down. A sheet that stays off screen for a moment therefore counts as closed.
 *
 * Closing and dragging pass through `moving`. A sheet that goes from `showing` to `offScreen` was
 * left behind by a smaller window. It opens again if the library does not reposition it.
 */
export class SheetLifecycle {
  private isCloseRequested = false;
  private isFinished = false;
  private phase: SheetPhase = 'offScreen';
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly actions: SheetActions) {}

  close(): void {
    this.isCloseRequested = true;
    this.actions.close();
    if (this.phase === 'offScreen') this.scheduleFinish();
  }

  /** Reopens a sheet that is still closing. */
  reopen(): void {
    clearTimeout(this.timer);
    this.isCloseRequested = false;
    this.actions.open();
  }

  setPhase(phase: SheetPhase): void {
    clearTimeout(this.timer);
    const previousPhase = this.phase;
    this.phase = phase;
    if (phase === 'offScreen') {
      if (this.isCloseRequested || previousPhase === 'moving') this.scheduleFinish();
      else if (previousPhase === 'showing') this.onSettled(this.actions.open);
    } else if (phase === 'showing' && this.isCloseRequested) {
      this.actions.close();
    }
  }

  finish(): void {
    if (!this.isFinished) {
      this.dispose();
      this.actions.onClosed();
    }
  }

  /** Call on unmount. Does not call `onClosed`. */
  dispose(): void {
    this.isFinished = true;
    clearTimeout(this.timer);
  }

  private scheduleFinish() {
    this.onSettled(() => this.finish());
  }

  private onSettled(callback: () => void) {
    // The last phase change can arrive after the unmount.
    if (this.isFinished) return;
    clearTimeout(this.timer);
    this.timer = setTimeout(callback, SETTLE_DELAY);
  }
}

/** Reports each change of the sheet's phase. Render it inside the sheet. */
export const SheetPhaseObserver = ({ onChange }: { onChange: (phase: SheetPhase) => void }) => {
  const sheet = useBottomSheetInternal();
  useAnimatedReaction(
    (): SheetPhase => {
      const isDragged =
        sheet.animatedContentGestureState.value === State.ACTIVE ||
        sheet.animatedHandleGestureState.value === State.ACTIVE;
      if (isDragged) return 'moving';

      const { nextIndex, status } = sheet.animatedAnimationState.value;
      const isAnimating = status === ANIMATION_STATUS.RUNNING;
      if (sheet.animatedSheetState.value === SHEET_STATE.CLOSED) {
        return isAnimating ? 'moving' : 'offScreen';
      }
      return isAnimating && nextIndex === -1 ? 'moving' : 'showing';
    },
    (phase, previousPhase) => {
      if (phase !== previousPhase) scheduleOnRN(onChange, phase);
    },
  );
  return null;
};
