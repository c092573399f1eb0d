/**
 * Something of which the whole process has one, such as the toast. Each root places a view for
 * it; the view that was placed last draws it, and when that one goes, the one before it does.
 */
export class Stage<Shown, View extends object = object> {
  private readonly views: View[] = [];
  private readonly listeners = new Set<() => void>();
  private current?: Shown;
  private drawers = new Set<View>();

  get shown(): Shown | undefined {
    return this.current;
  }

  /** The view that draws. */
  get view(): View | undefined {
    return this.views.at(-1);
  }

  /** The placed views in which the current thing has been seen. */
  get drawnBy(): readonly View[] {
    return [...this.drawers];
  }

  show(shown: Shown | undefined): void {
    this.current = shown;
    if (shown === undefined) this.drawers.clear();
    this.change();
  }

  enter(view: View): void {
    this.views.push(view);
    this.change();
  }

  /** Tells whether the current thing has been seen in that view. */
  leave(view: View): boolean {
    this.views.splice(this.views.indexOf(view), 1);
    const hasDrawn = this.drawers.delete(view);
    this.change();
    return hasDrawn;
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private change() {
    if (this.view && this.current !== undefined) this.drawers.add(this.view);
    for (const listener of this.listeners) listener();
  }
}
