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
  /** Of the screen's buttons, which the toast must not cover. */
  footerHeight: number;
}

/** The buttons of a mounted screen, which may be in a hidden root. */
interface Footer {
  isRootInFront: () => boolean;
}

/** There is no queue: a new message replaces the current one immediately. */
export class ToastController {
  readonly portal = new Portal<ShownToast>();
  private keyboardHeight = 0;
  /** In the order in which they were mounted, so the last one is on the top screen. */
  private readonly footerHeights = new Map<Footer, number>();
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
    const { footerHeight, keyboardHeight } = this;
    const id = ++this.lastId;
    this.portal.show({ id, message, isLeaving: false, footerHeight, keyboardHeight });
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

  /** 0 removes the footer. */
  setFooterHeight(footer: Footer, height: number): void {
    if (height > 0) this.footerHeights.set(footer, height);
    else this.footerHeights.delete(footer);
    const toast = this.portal.content;
    if (toast) this.portal.update({ ...toast, footerHeight: this.footerHeight });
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

  private get footerHeight(): number {
    return [...this.footerHeights].findLast(([footer]) => footer.isRootInFront())?.[1] ?? 0;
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
