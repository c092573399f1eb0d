/** Tracks a pager's settled page and the target of a programmatic scroll. */
export class PageTracker {
  private target?: number;

  constructor(private settledPage?: number) {}

  /** Undefined while the user is dragging. */
  get page(): number | undefined {
    return this.target ?? this.settledPage;
  }

  setTarget(page: number): void {
    this.target = page;
  }

  startDrag(): void {
    this.target = undefined;
    this.settledPage = undefined;
  }

  /** Returns false for a stale scroll end, which the caller should ignore. */
  settleAt(page: number): boolean {
    // An earlier scroll may report its end after a new one has started.
    if (this.target !== undefined && this.target !== page) return false;
    this.target = undefined;
    this.settledPage = page;
    return true;
  }
}
