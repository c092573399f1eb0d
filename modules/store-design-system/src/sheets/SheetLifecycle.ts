import { ANIMATION_STATUS, SHEET_STATE, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { State } from 'react-native-gesture-handler';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

interface SheetActions {
  open: () => void;
  close: () => void;
  onClosed: () => void;
}

/** Long enough for the library to reposition the sheet after a layout change. */
const SETTLE_DELAY = 100;

/**
 * Makes closing reliable and calls `onClosed` exactly once. Works around @gorhom/bottom-sheet 5,
 * which ignores `close()` before its first layout, and skips `onClose` when the keyboard or the
 * content changes while closing, or when the sheet is dragged all the way down. A sheet that stays
 * off screen for a moment therefore counts as closed.
 */
export class SheetLifecycle {
  private hasOpened = false;
  private isCloseRequested = false;
  private isFinished = false;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly actions: SheetActions) {}

  close(): void {
    this.actions.close();
    if (this.hasOpened) return;
    this.isCloseRequested = true;
    this.scheduleFinish();
  }

  /** Reopens a sheet that is still closing. */
  reopen(): void {
    clearTimeout(this.timer);
    this.isCloseRequested = false;
    this.actions.open();
  }

  /** Whether the sheet is off screen, with no animation or gesture in progress. */
  setIsOffScreen(isOffScreen: boolean): void {
    clearTimeout(this.timer);
    if (isOffScreen) {
      if (this.hasOpened) this.scheduleFinish();
      return;
    }
    if (!this.hasOpened && this.isCloseRequested) this.actions.close();
    this.hasOpened = true;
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
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.finish(), SETTLE_DELAY);
  }
}

/** Reports when the sheet settles off screen, or leaves that state. Render it inside the sheet. */
export const OffScreenObserver = ({ onChange }: { onChange: (isOffScreen: boolean) => void }) => {
  const sheet = useBottomSheetInternal();
  useAnimatedReaction(
    () =>
      sheet.animatedSheetState.value === SHEET_STATE.CLOSED &&
      sheet.animatedAnimationState.value.status !== ANIMATION_STATUS.RUNNING &&
      sheet.animatedContentGestureState.value !== State.ACTIVE &&
      sheet.animatedHandleGestureState.value !== State.ACTIVE,
    (isOffScreen, wasOffScreen) => {
      if (isOffScreen !== wasOffScreen) scheduleOnRN(onChange, isOffScreen);
    },
  );
  return null;
};
