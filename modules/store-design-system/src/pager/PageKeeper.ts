/** Knows on which page a pager rests, and where it has been sent. */
export class PageKeeper {
  private target?: number;

  constructor(private restingPage?: number) {}

  /** Nothing while the customer moves the pages. */
  get page(): number | undefined {
    return this.target ?? this.restingPage;
  }

  sendTo(page: number): void {
    this.target = page;
  }

  letGo(): void {
    this.target = undefined;
    this.restingPage = undefined;
  }

  /** Tells whether the pages are where they were to go. */
  restAt(page: number): boolean {
    // The end of an earlier scroll may come when they have been sent on.
    if (this.target !== undefined && this.target !== page) return false;
    this.target = undefined;
    this.restingPage = page;
    return true;
  }
}
