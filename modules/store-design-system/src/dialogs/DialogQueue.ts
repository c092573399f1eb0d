import { Stage } from '../stage';
import type { DialogDescriptor } from './DialogDescriptor';
import { DIALOG_DURATION } from './dialogPoses';
import { dismissKeyboard } from './dismissKeyboard';

/** A root's place for dialogs. */
export interface DialogView {
  /** Runs when no dialog is left. */
  onDismiss?: () => void;
}

export interface ShownDialog {
  /** The same descriptor may come twice. */
  id: number;
  descriptor: DialogDescriptor;
  isHiding: boolean;
  /** Another dialog follows: the screen stays dark in between. */
  isFollowed: boolean;
}

/** Shows one dialog at a time, in the order in which they came. */
export class DialogQueue {
  readonly stage = new Stage<ShownDialog, DialogView>();
  private readonly queue: DialogDescriptor[] = [];
  /** Ends a hiding before its time. */
  private finishHiding?: () => void;
  private lastId = 0;

  show(descriptor: DialogDescriptor): void {
    dismissKeyboard();
    this.addDialog(descriptor);
    if (!this.stage.shown) this.showFirstOfQueue();
  }

  /** Leaves the showing to the next root that is mounted. */
  addDialog(descriptor: DialogDescriptor): void {
    this.queue.push(descriptor);
  }

  showFirstOfQueue(): void {
    const { view } = this.stage;
    const [descriptor] = this.queue;
    if (!descriptor) {
      view?.onDismiss?.();
    } else if (view) {
      this.stage.show({ id: ++this.lastId, descriptor, isHiding: false, isFollowed: false });
    }
  }

  /** With `shift` the dialog leaves the queue too. One that is hiding already is left to it. */
  hideFirstOfQueue(animated = true, shift = false, then?: () => void): void {
    const { shown } = this.stage;
    if (!shown) {
      then?.();
      if (this.queue.length === 0) this.showFirstOfQueue();
    } else if (!shown.isHiding) {
      this.stage.show({ ...shown, isHiding: true, isFollowed: this.queue.length > 1 });
      const finish = () => {
        clearTimeout(timer);
        this.finishHiding = undefined;
        if (shift) this.queue.shift();
        this.goOn(then);
      };
      const timer = setTimeout(finish, animated ? DIALOG_DURATION : 0);
      this.finishHiding = finish;
    }
  }

  /** Gives back what takes the view away. */
  place(view: DialogView): () => void {
    this.stage.enter(view);
    if (!this.stage.shown && this.queue.length > 0) this.showFirstOfQueue();
    return () => {
      if (!this.stage.leave(view)) return;
      // The dialog's buttons act on a root that is gone.
      if (this.finishHiding) this.finishHiding();
      else this.goOn(this.queue.shift()?.onDismiss);
    };
  }

  private goOn(then?: () => void) {
    const views = this.stage.drawnBy;
    this.stage.show(undefined);
    try {
      then?.();
    } finally {
      // The action may have brought up the next dialog itself.
      if (!this.stage.shown) {
        if (this.queue.length > 0) this.showFirstOfQueue();
        else for (const view of views) view.onDismiss?.();
      }
    }
  }
}
