import type { ReactNode } from 'react';
import { Stage } from '../stage';

/** A root's place for the component. */
export interface FullScreenView {
  /** Runs when the component has been hidden. */
  onDismiss?: () => void;
}

interface ShownComponent {
  /** Tells a component from another one of its kind. */
  id: number;
  render: () => ReactNode;
}

/** Shows one component above everything else. */
export class FullScreenPresenter {
  readonly stage = new Stage<ShownComponent, FullScreenView>();
  private lastId = 0;

  /** Takes the place of the component before. Without a root to show it, it waits for the next. */
  show(render: () => ReactNode): void {
    this.stage.show({ id: ++this.lastId, render });
  }

  hide(): void {
    const views = this.stage.drawnBy;
    this.stage.show(undefined);
    for (const view of views) view.onDismiss?.();
  }

  /** The reference for a root's view, by which the view gets what to show. */
  readonly ref = (view: FullScreenView): (() => void) => {
    this.stage.enter(view);
    return () => {
      // The component acts on a root that is gone.
      if (this.stage.leave(view)) this.hide();
    };
  };
}
