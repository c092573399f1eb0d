import { accessibilityAnnouncement } from '../accessibility';
import { Portal } from '../modal';
import { listenToKeyboard } from '../screenHooks';

/** How long a toast stays fully visible, in milliseconds. */
export enum ToastLength {
  Short = 1000,
  Long = 2500,
}

/** Duration of the fade in and out, in milliseconds. */
export const FADE_DURATION = 500;

export interface ShownToast {
  /** Unique per `show` call, so that a repeated message fades in again. */
  id: number;
  message: string;
  isLeaving: boolean;
  keyboardHeight: number;
}

/** There is no queue: a new message replaces the current one immediately. */
export class ToastController {
  readonly portal = new Portal<ShownToast>();
  private keyboardHeight = 0;
  private unsubscribeFromKeyboard?: () => void;
  private timer?: ReturnType<typeof setTimeout>;
  private lastId = 0;
  /** Called once the current toast is hidden. */
  private hideCallbacks: (() => void)[] = [];

  /** Dropped if no host is mounted, since a delayed toast would be out of context. */
  show(message: string, length: number = ToastLength.Long): void {
    this.end();
    clearTimeout(this.timer);
    if (!this.portal.activeHost) return;
    const { keyboardHeight } = this;
    this.portal.show({ id: ++this.lastId, message, isLeaving: false, keyboardHeight });
    this.timer = setTimeout(() => this.hide(), FADE_DURATION + length);
    accessibilityAnnouncement(message);
  }

  hide(animated = true, then?: () => void): void {
    if (then) this.hideCallbacks.push(then);
    const toast = this.portal.content;
    if (!toast || !animated) {
      this.end();
    } else if (!toast.isLeaving) {
      clearTimeout(this.timer);
      this.portal.update({ ...toast, isLeaving: true });
      this.timer = setTimeout(() => this.end(), FADE_DURATION);
    }
  }

  /** Returns the unregister function. */
  registerHost(host: object): () => void {
    this.unsubscribeFromKeyboard ??= listenToKeyboard({
      onShow: (height) => this.setKeyboardHeight(height),
      onHide: () => this.setKeyboardHeight(0),
    });
    this.portal.addHost(host);
    return () => {
      this.portal.removeHost(host);
      if (this.portal.activeHost) return;
      this.unsubscribeFromKeyboard?.();
      this.unsubscribeFromKeyboard = undefined;
      // Without the listeners it would go stale.
      this.setKeyboardHeight(0);
    };
  }

  private end() {
    clearTimeout(this.timer);
    const { hideCallbacks } = this;
    this.hideCallbacks = [];
    this.portal.show(undefined);
    for (const callback of hideCallbacks) callback();
  }

  private setKeyboardHeight(keyboardHeight: number) {
    this.keyboardHeight = keyboardHeight;
    const toast = this.portal.content;
    if (toast) this.portal.update({ ...toast, keyboardHeight });
  }
}
