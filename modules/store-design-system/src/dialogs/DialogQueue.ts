import { Portal } from '../modal';
import type { DialogDescriptor } from './DialogDescriptor';
import { dismissKeyboard } from './dialogFocus';

/** Duration of the show and hide animations, in milliseconds. */
export const DIALOG_DURATION = 200;

/** A mounted `<DialogProviderImpl />`. */
export interface DialogHostProps {
  /** Called when the queue becomes empty. */
  onDismiss?: () => void;
}

export interface ShownDialog {
  /** Unique per presentation: the same descriptor may be queued twice. */
  id: number;
  descriptor: DialogDescriptor;
  isHiding: boolean;
  /** Another dialog is queued, so the backdrop stays visible in between. */
  hasNext: boolean;
}

/** Shows one dialog at a time, first in, first out. */
export class DialogQueue {
  readonly portal = new Portal<ShownDialog, DialogHostProps>();
  private readonly queue: DialogDescriptor[] = [];
  /** The mounted hosts that have displayed a dialog since the queue was last empty. */
  private readonly hostsToNotify = new Set<DialogHostProps>();
  /** Set while hiding; completes the hide immediately. */
  private finishHiding?: () => void;
  private lastId = 0;

  show(descriptor: DialogDescriptor): void {
    dismissKeyboard();
    this.addDialog(descriptor);
    if (!this.portal.content) this.showFirstOfQueue();
  }

  /** Queues without showing. The next root that mounts shows it. */
  addDialog(descriptor: DialogDescriptor): void {
    this.queue.push(descriptor);
  }

  showFirstOfQueue(): void {
    const host = this.portal.activeHost;
    const [descriptor] = this.queue;
    if (!descriptor) {
      host?.onDismiss?.();
    } else if (host) {
      this.portal.show({ id: ++this.lastId, descriptor, isHiding: false, hasNext: false });
    }
  }

  /** `shift` also removes the dialog from the queue. Ignored while it is already hiding. */
  hideFirstOfQueue(animated = true, shift = false, then?: () => void): void {
    const shown = this.portal.content;
    if (!shown) {
      then?.();
      if (this.queue.length === 0) this.showFirstOfQueue();
    } else if (!shown.isHiding) {
      this.portal.update({ ...shown, isHiding: true, hasNext: this.queue.length > 1 });
      const finish = () => {
        clearTimeout(timer);
        this.finishHiding = undefined;
        if (shift) this.queue.shift();
        this.advance(then);
      };
      const timer = setTimeout(finish, animated ? DIALOG_DURATION : 0);
      this.finishHiding = finish;
    }
  }

  /** Returns the unregister function. */
  registerHost(host: DialogHostProps): () => void {
    this.portal.addHost(host);
    if (!this.portal.content && this.queue.length > 0) this.showFirstOfQueue();
    return () => {
      this.hostsToNotify.delete(host);
      if (!this.portal.removeHost(host)) return;
      // Close the dialog with its owner: its buttons would act on an unmounted root.
      if (this.finishHiding) this.finishHiding();
      else this.advance(this.queue.shift()?.onDismiss);
    };
  }

  private advance(then?: () => void) {
    for (const host of this.portal.renderedBy) this.hostsToNotify.add(host);
    this.portal.show(undefined);
    try {
      then?.();
    } finally {
      // `then` may have shown another dialog already.
      if (!this.portal.content) {
        if (this.queue.length > 0) this.showFirstOfQueue();
        else this.notifyEmpty();
      }
    }
  }

  private notifyEmpty() {
    const hosts = [...this.hostsToNotify];
    this.hostsToNotify.clear();
    for (const host of hosts) host.onDismiss?.();
  }
}
