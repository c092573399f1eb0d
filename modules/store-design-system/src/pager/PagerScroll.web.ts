/** Per millisecond; scrolls one page in about a third of a second. */
const SPRING_RATE = 0.018;

const isMotionReduced = () => window.matchMedia('(prefers-reduced-motion: reduce)').matches;

/**
 * Animates `scrollLeft` as a critically damped spring with the initial `velocity`, in pixels
 * per millisecond. Returns the cancel function.
 */
const springScroll = (
  element: HTMLElement,
  target: number,
  velocity: number,
  onEnd: () => void,
): (() => void) => {
  const distance = element.scrollLeft - target;
  const start = performance.now();
  let frame = 0;

  const finish = () => {
    element.scrollLeft = target;
    onEnd();
  };
  const step = (now: number) => {
    // The first frame's timestamp can be earlier than `start`.
    const time = Math.max(now - start, 0);
    const remaining =
      (distance + (velocity + SPRING_RATE * distance) * time) * Math.exp(-SPRING_RATE * time);
    if (Math.abs(remaining) < 0.5 || remaining * distance < 0) return finish();
    element.scrollLeft = target + remaining;
    frame = requestAnimationFrame(step);
  };

  frame = requestAnimationFrame(isMotionReduced() ? finish : step);
  return () => cancelAnimationFrame(frame);
};

/** Mouse movement, in pixels, after which a press becomes a drag. */
const DRAG_SLOP = 5;
/** Release velocity, in pixels per millisecond, above which a drag flings to the next page. */
const FLING_VELOCITY = 0.3;

/** Some browsers fire a click on the element where a drag started. */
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
  /** Scroll velocity in pixels per millisecond. */
  velocity: number;
  hasMoved: boolean;
}

interface PagerScrollOptions {
  /** Getters, since the values may change. */
  pageWidth: () => number;
  isEnabled: () => boolean;
  /** Called when the user scrolls, by any input. */
  onMove: () => void;
  /** Called when keyboard focus enters a page. */
  onFocus: (page: number) => void;
  onSettle: (page: number) => void;
}

/**
 * CSS scroll snapping covers touch, trackpad and keys. This adds mouse dragging, animated scrolling
 * to a page, and a callback when scrolling settles.
 */
export class PagerScroll {
  private drag?: Drag;
  private touches = 0;
  private cancelAnimation?: () => void;

  constructor(
    private readonly element: HTMLElement,
    private readonly options: PagerScrollOptions,
  ) {}

  attach(): () => void {
    const listeners = new AbortController();
    const { signal } = listeners;
    const { element } = this;
    element.addEventListener('scroll', this.settleIfAligned, { passive: true, signal });
    for (const type of ['touchstart', 'touchend', 'touchcancel'] as const) {
      element.addEventListener(type, this.onTouchChange, { passive: true, signal });
    }
    element.addEventListener('focusin', this.onFocusIn, { signal });
    element.addEventListener('pointerdown', this.onPointerDown, { signal });
    element.addEventListener('pointermove', this.onPointerMove, { signal });
    element.addEventListener('pointerup', this.onPointerUp, { signal });
    element.addEventListener('pointercancel', this.onPointerUp, { signal });
    return () => {
      this.cancelAnimation?.();
      listeners.abort();
    };
  }

  animateTo(page: number, velocity = 0): void {
    this.cancelAnimation?.();
    // With snapping on, `scrollLeft` cannot be set between two pages.
    this.element.style.scrollSnapType = 'none';
    this.cancelAnimation = springScroll(
      this.element,
      page * this.options.pageWidth(),
      velocity,
      () => {
        this.cancelAnimation = undefined;
        this.element.style.scrollSnapType = '';
        this.settleIfAligned();
      },
    );
  }

  private readonly settleIfAligned = () => {
    if (this.drag?.hasMoved || this.touches > 0 || this.cancelAnimation) return;
    const position = this.position;
    const page = Math.round(position);
    // Native snapping is slow over the last few pixels, so do not wait for them.
    const isAligned = Math.abs(position - page) * this.options.pageWidth() < 4;
    if (isAligned) this.options.onSettle(page);
    else this.options.onMove();
  };

  /** Browsers scroll a focused element only partly into view. */
  private readonly onFocusIn = ({ target }: FocusEvent) => {
    // Keyboard focus only: scrolling on a mouse press would move the target away.
    if (!(target instanceof Element && target.matches(':focus-visible'))) return;
    const pages = [...(this.element.firstElementChild?.children ?? [])];
    const page = pages.findIndex((one) => one.contains(target));
    if (page >= 0) this.options.onFocus(page);
  };

  private get position(): number {
    return this.element.scrollLeft / this.options.pageWidth();
  }

  private readonly onTouchChange = (event: TouchEvent) => {
    const isFirst = this.touches === 0 && event.touches.length > 0;
    this.touches = event.touches.length;
    if (isFirst) {
      this.options.onMove();
      this.cancelAnimation?.();
    } else if (this.touches === 0 && this.cancelAnimation) {
      // A touch interrupted the animation and has ended.
      this.animateTo(Math.round(this.position));
    } else {
      this.settleIfAligned();
    }
  };

  private readonly onPointerDown = ({ button, clientX, pointerType, timeStamp }: PointerEvent) => {
    if (pointerType !== 'mouse' || button !== 0 || !this.options.isEnabled()) return;
    this.drag = {
      hasMoved: false,
      lastTime: timeStamp,
      lastX: clientX,
      velocity: 0,
      startOffset: this.element.scrollLeft,
      startX: clientX,
    };
  };

  private readonly onPointerMove = ({ buttons, clientX, pointerId, timeStamp }: PointerEvent) => {
    const { drag, element } = this;
    if (!drag) return;
    // The button was released outside the element before the drag began.
    if (buttons === 0) return this.onPointerUp();
    if (!drag.hasMoved) {
      if (Math.abs(clientX - drag.startX) < DRAG_SLOP) return;
      drag.hasMoved = true;
      this.options.onMove();
      this.cancelAnimation?.();
      this.cancelAnimation = undefined;
      // Capturing the pointer cancels the press on the child under the mouse.
      element.setPointerCapture(pointerId);
      element.style.scrollSnapType = 'none';
    }
    const time = Math.max(timeStamp - drag.lastTime, 1);
    // Exponential moving average.
    drag.velocity = drag.velocity * 0.4 + ((drag.lastX - clientX) / time) * 0.6;
    drag.lastX = clientX;
    drag.lastTime = timeStamp;
    element.scrollLeft = drag.startOffset + drag.startX - clientX;
  };

  private readonly onPointerUp = (event?: PointerEvent) => {
    const { drag } = this;
    this.drag = undefined;
    if (!drag?.hasMoved) return;
    ignoreNextClick();
    // No fling if the mouse paused before the release.
    const velocity = event && event.timeStamp - drag.lastTime < 50 ? drag.velocity : 0;
    const isFling = Math.abs(velocity) > FLING_VELOCITY;
    const roundTo = !isFling ? Math.round : velocity > 0 ? Math.ceil : Math.floor;
    const last = Math.round(
      (this.element.scrollWidth - this.element.clientWidth) / this.options.pageWidth(),
    );
    this.animateTo(Math.min(Math.max(roundTo(this.position), 0), last), velocity);
  };
}
