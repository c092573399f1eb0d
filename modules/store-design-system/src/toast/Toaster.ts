import { type EmitterSubscription, Keyboard } from 'react-native';
import { accessibilityAnnouncement } from '../accessibility';
import { Stage } from '../stage';
import { ToastLength } from './ToastLength';

/** Of a toast that comes or goes, in milliseconds. */
export const FADE_DURATION = 500;

export interface ShownToast {
  /** Tells a message from the same one shown again. */
  id: number;
  message: string;
  isLeaving: boolean;
  keyboardHeight: number;
}

/** There is no queue: a message takes the place of the one before at once. */
export class Toaster {
  readonly stage = new Stage<ShownToast>();
  private keyboardHeight = 0;
  private subscriptions: EmitterSubscription[] = [];
  private timer?: ReturnType<typeof setTimeout>;
  private lastId = 0;
  /** What to do when the current toast has gone. */
  private followers: (() => void)[] = [];

  /** Without a root to show it, a message is lost: later it would say nothing to anybody. */
  show(message: string, length: number = ToastLength.Long): void {
    this.end();
    clearTimeout(this.timer);
    if (!this.stage.view) return;
    const { keyboardHeight } = this;
    this.stage.show({ id: ++this.lastId, message, isLeaving: false, keyboardHeight });
    this.timer = setTimeout(() => this.hide(), FADE_DURATION + length);
    accessibilityAnnouncement(message);
  }

  hide(animated = true, then?: () => void): void {
    if (then) this.followers.push(then);
    const toast = this.stage.shown;
    if (!toast || !animated) {
      this.end();
    } else if (!toast.isLeaving) {
      clearTimeout(this.timer);
      this.stage.show({ ...toast, isLeaving: true });
      this.timer = setTimeout(() => this.end(), FADE_DURATION);
    }
  }

  /** Gives back what takes the view away. */
  place(view: object): () => void {
    if (!this.stage.view) this.followKeyboard();
    this.stage.enter(view);
    return () => {
      this.stage.leave(view);
      if (!this.stage.view) this.forgetKeyboard();
    };
  }

  private end() {
    clearTimeout(this.timer);
    const { followers } = this;
    this.followers = [];
    this.stage.show(undefined);
    for (const follow of followers) follow();
  }

  private followKeyboard() {
    this.subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        this.setKeyboardHeight(endCoordinates.height),
      ),
      Keyboard.addListener('keyboardDidHide', () => this.setKeyboardHeight(0)),
    ];
  }

  /** Nobody tells what the keyboard does until the next view is placed. */
  private forgetKeyboard() {
    for (const subscription of this.subscriptions) subscription.remove();
    this.setKeyboardHeight(0);
  }

  private setKeyboardHeight(keyboardHeight: number) {
    this.keyboardHeight = keyboardHeight;
    const toast = this.stage.shown;
    if (toast) this.stage.show({ ...toast, keyboardHeight });
  }
}
