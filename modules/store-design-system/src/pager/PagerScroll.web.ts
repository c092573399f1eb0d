import { glide } from './glide.web';

/** How far the mouse moves before a press becomes a drag. */
const slop = 5;
/** In pixels per millisecond: what is let go faster than this goes on to the next page. */
const flingSpeed = 0.3;

/** Some browsers take the end of a drag for a click on what lay under its start. */
const ignoreNextClick = () => {
  const stop = (event: MouseEvent) => event.stopPropagation();
  window.addEventListener('click', stop, { capture: true });
  setTimeout(() => window.removeEventListener('click', stop, { capture: true }));
};

interface Drag {
  startX: number;
  startOffset: number;
  lastX: number;
  lastTime: number;
  /** Of the pages. */
  speed: number;
  hasMoved: boolean;
}

export interface PagerScrollOptions {
  /** Read at every use, since it may change. */
  pageWidth: () => number;
  isEnabled: () => boolean;
  /** Called when the customer moves the pages, in whatever way. */
  onMove: () => void;
  /** Called when the keyboard's focus goes into a page. */
  onFocus: (page: number) => void;
  onRest: (page: number) => void;
}

/**
 * Browsers scroll and snap by finger, trackpad and keys. This adds what they lack: dragging by
 * mouse, a way to a given page that feels the same, and word of the page that was reached.
 */
export class PagerScroll {
  private drag?: Drag;
  private touches = 0;
  private stopGliding?: () => void;

  constructor(
    private readonly element: HTMLElement,
    private readonly options: PagerScrollOptions,
  ) {}

  listen(): () => void {
    const listeners = new AbortController();
    const { signal } = listeners;
    const { element } = this;
    element.addEventListener('scroll', this.restIfInPlace, { passive: true, signal });
    for (const type of ['touchstart', 'touchend', 'touchcancel'] as const) {
      element.addEventListener(type, this.countTouches, { passive: true, signal });
    }
    element.addEventListener('focusin', this.showFocused, { signal });
    element.addEventListener('pointerdown', this.press, { signal });
    element.addEventListener('pointermove', this.move, { signal });
    element.addEventListener('pointerup', this.release, { signal });
    element.addEventListener('pointercancel', this.release, { signal });
    return () => {
      this.stopGliding?.();
      listeners.abort();
    };
  }

  glideTo(page: number, speed = 0): void {
    this.stopGliding?.();
    // While it snaps, a scroller takes no places between the pages.
    this.element.style.scrollSnapType = 'none';
    this.stopGliding = glide(this.element, page * this.options.pageWidth(), speed, () => {
      this.stopGliding = undefined;
      this.element.style.scrollSnapType = '';
      this.restIfInPlace();
    });
  }

  private readonly restIfInPlace = () => {
    if (this.drag?.hasMoved || this.touches > 0 || this.stopGliding) return;
    const position = this.position;
    const page = Math.round(position);
    // Browsers take long for the last few pixels.
    const isInPlace = Math.abs(position - page) * this.options.pageWidth() < 4;
    if (isInPlace) this.options.onRest(page);
    else this.options.onMove();
  };

  /** Browsers are content with a piece of it. */
  private readonly showFocused = ({ target }: FocusEvent) => {
    // What the mouse presses has to stay under it.
    if (!(target instanceof Element && target.matches(':focus-visible'))) return;
    const pages = [...(this.element.firstElementChild?.children ?? [])];
    const page = pages.findIndex((one) => one.contains(target));
    if (page >= 0) this.options.onFocus(page);
  };

  private get position(): number {
    return this.element.scrollLeft / this.options.pageWidth();
  }

  private readonly countTouches = (event: TouchEvent) => {
    const isFirst = this.touches === 0 && event.touches.length > 0;
    this.touches = event.touches.length;
    if (isFirst) {
      this.options.onMove();
      this.stopGliding?.();
    } else if (this.touches === 0 && this.stopGliding) {
      // Caught on its way and let go again.
      this.glideTo(Math.round(this.position));
    } else {
      this.restIfInPlace();
    }
  };

  private readonly press = ({ button, clientX, pointerType, timeStamp }: PointerEvent) => {
    if (pointerType !== 'mouse' || button !== 0 || !this.options.isEnabled()) return;
    this.drag = {
      hasMoved: false,
      lastTime: timeStamp,
      lastX: clientX,
      speed: 0,
      startOffset: this.element.scrollLeft,
      startX: clientX,
    };
  };

  private readonly move = ({ buttons, clientX, pointerId, timeStamp }: PointerEvent) => {
    const { drag, element } = this;
    if (!drag) return;
    // Let go elsewhere, before it was a drag.
    if (buttons === 0) return this.release();
    if (!drag.hasMoved) {
      if (Math.abs(clientX - drag.startX) < slop) return;
      drag.hasMoved = true;
      this.options.onMove();
      this.stopGliding?.();
      this.stopGliding = undefined;
      // What lies under the mouse is no longer pressed, and hears of no click either.
      element.setPointerCapture(pointerId);
      element.style.scrollSnapType = 'none';
    }
    const time = Math.max(timeStamp - drag.lastTime, 1);
    // The latest moves count most.
    drag.speed = drag.speed * 0.4 + ((drag.lastX - clientX) / time) * 0.6;
    drag.lastX = clientX;
    drag.lastTime = timeStamp;
    element.scrollLeft = drag.startOffset + drag.startX - clientX;
  };

  private readonly release = (event?: PointerEvent) => {
    const { drag } = this;
    this.drag = undefined;
    if (!drag?.hasMoved) return;
    ignoreNextClick();
    // A mouse that stood still before it was let go throws nothing.
    const speed = event && event.timeStamp - drag.lastTime < 50 ? drag.speed : 0;
    const isFling = Math.abs(speed) > flingSpeed;
    const roundTo = !isFling ? Math.round : speed > 0 ? Math.ceil : Math.floor;
    const last = Math.round(
      (this.element.scrollWidth - this.element.clientWidth) / this.options.pageWidth(),
    );
    this.glideTo(Math.min(Math.max(roundTo(this.position), 0), last), speed);
  };
}
