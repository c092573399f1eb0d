/** Knows on which page a pager rests, and where it has been sent. */
export class PageKeeper {
  private target?: number;

  constructor(private restingPage: number) {}

  get page(): number {
    return this.target ?? this.restingPage;
  }

  sendTo(page: number): void {
    this.target = page;
  }

  /** The customer takes over. */
  letGo(): void {
    this.target = undefined;
  }

  /** Tells whether the pages have come to rest on another page than before. */
  restAt(page: number): boolean {
    // A pager that is on its way may be slowed down by its next errand.
    if (this.target !== undefined && this.target !== page) return false;
    this.target = undefined;
    const isNew = page !== this.restingPage;
    this.restingPage = page;
    return isNew;
  }
}
