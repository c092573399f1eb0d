/**
 * Something of which the whole process has one, such as the toast. Each root places a view for
 * it; the view that was placed last draws it, and when that one goes, the one before it does.
 */
export class Stage<Shown, View extends object = object> {
  private readonly views: View[] = [];
  private readonly listeners = new Set<() => void>();
  private current?: Shown;

  get shown(): Shown | undefined {
    return this.current;
  }

  /** The view that draws. */
  get view(): View | undefined {
    return this.views.at(-1);
  }

  show(shown: Shown | undefined): void {
    this.current = shown;
    this.tell();
  }

  enter(view: View): void {
    this.views.push(view);
    this.tell();
  }

  leave(view: View): void {
    this.views.splice(this.views.indexOf(view), 1);
    this.tell();
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private tell() {
    for (const listener of this.listeners) listener();
  }
}
