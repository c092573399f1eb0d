interface SheetActions {
  /** Asks the sheet view to bring the sheet up. */
  open: () => void;
  /** Asks the sheet view to slide the sheet away. */
  close: () => void;
  onClosed: () => void;
}

/** Long enough for the sheet view to place itself anew when its surroundings change. */
const REST = 100;

/**
 * Sees to it that a sheet that is asked to close does so, and that its end is reported once. The
 * sheet view ignores who closes it before its first layout. It reports no end when the keyboard
 * or the content changes while it closes, nor when a finger drags it all the way down; so a sheet
 * that lies out of sight for a moment counts as closed.
 */
export class SheetLife {
  private hasRisen = false;
  private isCloseAsked = false;
  private isOver = false;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly actions: SheetActions) {}

  close(): void {
    this.actions.close();
    if (this.hasRisen) return;
    this.isCloseAsked = true;
    this.waitForEnd();
  }

  /** For a sheet that is closing. */
  reopen(): void {
    clearTimeout(this.timer);
    this.isCloseAsked = false;
    this.actions.open();
  }

  /** Whether the sheet lies out of sight, without a finger on it. */
  setIsDown(isDown: boolean): void {
    clearTimeout(this.timer);
    if (isDown) {
      if (this.hasRisen) this.waitForEnd();
      return;
    }
    if (!this.hasRisen && this.isCloseAsked) this.actions.close();
    this.hasRisen = true;
  }

  end(): void {
    if (!this.isOver) {
      this.forget();
      this.actions.onClosed();
    }
  }

  /** Of a sheet that is unmounted: whoever does that knows. */
  forget(): void {
    this.isOver = true;
    clearTimeout(this.timer);
  }

  private waitForEnd() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.end(), REST);
  }
}
