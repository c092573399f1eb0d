/*
 * Turns pointer, wheel, click and key input into a translation and scale of the content in a box.
 * Handlers compute a new transform, `clampToBounds` limits its translation, and `applyTransform`
 * stores it, writes the CSS and reports when the zoomed state flips. Drags and pinches are
 * computed from the snapshot in `start` and not from the previous move, so rounding does not add
 * up. Box events arrive only between `attach` and the call of the function it returns.
 */
import { MAX_ZOOM } from './constants';

interface Point {
  x: number;
  y: number;
}

/** The content's translation from the centre, and its scale. */
interface Transform extends Point {
  scale: number;
}

/** The current position of the active pointers. */
interface PointerState {
  center: Point;
  /** Distance between two fingers. */
  distance: number;
}

interface ZoomGesturesOptions {
  /** A getter, since the value may change. */
  contentSize: () => number;
  onPress: () => void;
  onZoomChange: (isZoomed: boolean) => void;
}

/**
 * Doubles as the centre point and as a velocity of zero, as its x and y are 0.
 */
const IDENTITY: Transform = { scale: 1, x: 0, y: 0 };
const DOUBLE_TAP_ZOOM = 2.5;
/** Maximum delay between the taps of a double tap, in milliseconds. */
const DOUBLE_TAP_DELAY = 250;
/** A pointer that moves further than this is dragging, not tapping. */
const TAP_SLOP = 8;
/** A fling travels as far as its release velocity would carry it in this many milliseconds. */
const FLING_DURATION = 150;

const clamp = (value: number, limit: number) => Math.min(Math.max(value, -limit), limit);
const clampScale = (scale: number) => Math.min(Math.max(scale, 1), MAX_ZOOM);
/** Rubber-bands the scale beyond its limits. */
const rubberBandScale = (scale: number) => clampScale(scale) * (scale / clampScale(scale)) ** 0.3;

/** Zooms on pinch, Ctrl+wheel, double tap and keys; pans with one pointer. */
export class ZoomGestures {
  private transform = IDENTITY;
  private isZoomed = false;
  private readonly pointers = new Map<number, Point>();
  /** Snapshot from when a pointer was last added or removed. */
  private start: PointerState & { transform: Transform } = {
    center: IDENTITY,
    transform: IDENTITY,
    distance: 1,
  };
  private velocity: Point = { x: 0, y: 0 };
  private lastMoveTime = 0;
  /**
   * Stays set after the release, so that the click which follows a drag is not taken for a tap.
   * The next first pointer resets it.
   */
  private hasMoved = false;
  /**
   * Defined only while a first tap waits for a possible second one.
   */
  private tapTimer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly box: HTMLElement,
    private readonly content: HTMLElement,
    private readonly options: ZoomGesturesOptions,
  ) {}

  attach(): () => void {
    const listeners = new AbortController();
    const { signal } = listeners;
    const { box } = this;
    box.addEventListener('pointerdown', this.onPointerDown, { signal });
    box.addEventListener('pointermove', this.onPointerMove, { signal });
    for (const type of ['pointerup', 'pointercancel'] as const) {
      // On the window, since the pager may have captured the pointer.
      window.addEventListener(type, this.onPointerUp, { signal });
    }
    // Browsers ignore `preventDefault` in passive listeners, so these and the wheel listener must
    // say that they are not passive.
    for (const type of ['touchstart', 'touchmove'] as const) {
      box.addEventListener(type, this.preventPinchScroll, { passive: false, signal });
    }
    box.addEventListener('click', this.onClick, { signal });
    box.addEventListener('wheel', this.onWheel, { passive: false, signal });
    // Clearing the timer keeps a waiting tap from calling `onPress` after the listeners are gone.
    return () => {
      clearTimeout(this.tapTimer);
      listeners.abort();
    };
  }

  reset(): void {
    this.animateTo(IDENTITY);
  }

  /** Returns whether the key was handled. */
  readonly pressKey = (key: string): boolean => {
    const { scale, x, y } = this.transform;
    const step = this.options.contentSize() / 4;
    // The content moves against the arrow, so the visible part moves with it, by a quarter of the
    // unscaled size.
    const moves: Record<string, Point> = {
      ArrowDown: { x: 0, y: -step },
      ArrowLeft: { x: step, y: 0 },
      ArrowRight: { x: -step, y: 0 },
      ArrowUp: { x: 0, y: step },
    };
    const scales: Record<string, number> = { '+': scale * 1.5, '-': scale / 1.5, '0': 1 };
    // Without zoom an arrow key counts as not handled, which leaves it to the caller.
    const move = this.isZoomed ? moves[key] : undefined;
    const nextScale = scales[key === '=' ? '+' : key];
    if (move) this.animateTo({ scale, x: x + move.x, y: y + move.y });
    if (nextScale) this.animateTo(this.scaledAround(IDENTITY, clampScale(nextScale)));
    return Boolean(move ?? nextScale);
  };

  /** Scales so that the content under `point` stays in place. */
  private scaledAround(point: Point, scale: number, transform = this.transform): Transform {
    // Doubling from scale 1 and x 0 around a point at 100 gives 100 - 100 * 2 = -100. The spot
    // that was at 100 is then drawn at -100 + 2 * 100, which is 100 again.
    const ratio = scale / transform.scale;
    return {
      scale,
      x: point.x - (point.x - transform.x) * ratio,
      y: point.y - (point.y - transform.y) * ratio,
    };
  }

  private clampToBounds({ scale, x, y }: Transform): Transform {
    // Content of 300 at scale 2 measures 600, so in a box 360 wide it may move 120 to either side.
    // Content smaller than the box gets a limit of 0 and is centred.
    const size = this.options.contentSize() * scale;
    return {
      scale,
      x: clamp(x, Math.max(size - this.box.clientWidth, 0) / 2),
      y: clamp(y, Math.max(size - this.box.clientHeight, 0) / 2),
    };
  }

  private applyTransform(transform: Transform, duration = 0) {
    this.transform = transform;
    const { style } = this.content;
    // Drags pass no duration: a transition would make the content lag behind the finger.
    style.transition = duration ? `transform ${duration}ms cubic-bezier(0.2, 0.8, 0.3, 1)` : 'none';
    style.transform = `translate(${transform.x}px, ${transform.y}px) scale(${transform.scale})`;
    const isZoomed = transform.scale > 1.01;
    // Moves within the same state end here, so `onZoomChange` hears only of changes.
    if (isZoomed === this.isZoomed) return;
    this.isZoomed = isZoomed;
    // When not zoomed, one-finger drags scroll the pager and the page.
    this.box.style.touchAction = isZoomed ? 'none' : '';
    this.options.onZoomChange(isZoomed);
  }

  private animateTo(transform: Transform) {
    this.applyTransform(this.clampToBounds(transform), 300);
  }

  /** Relative to the centre of the box. */
  private toLocalPoint({ clientX, clientY }: MouseEvent): Point {
    const { height, left, top, width } = this.box.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  }

  private get pointerState(): PointerState {
    const [first = IDENTITY, second] = [...this.pointers.values()];
    // The constant distance makes the ratio to a one-pointer snapshot 1, so a pan does not scale.
    // Two fingers count as at least 1 apart, which rules out a division by zero.
    if (!second) return { center: first, distance: 1 };
    return {
      center: { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 },
      distance: Math.max(Math.hypot(first.x - second.x, first.y - second.y), 1),
    };
  }

  private readonly onPointerDown = (event: PointerEvent) => {
    if (event.button !== 0) return;
    if (this.pointers.size === 0) this.hasMoved = false;
    this.pointers.set(event.pointerId, this.toLocalPoint(event));
    // Capture keeps the moves coming when the pointer leaves the box. A single pointer without
    // zoom is left to the pager.
    if (this.isZoomed || this.pointers.size > 1) this.box.setPointerCapture(event.pointerId);
    // A new snapshot for each added finger, or the content would jump to the new centre.
    this.start = { ...this.pointerState, transform: this.transform };
  };

  private readonly onPointerMove = (event: PointerEvent) => {
    const before = this.pointers.get(event.pointerId);
    // A mouse also moves with no button held; it then has no entry.
    if (!before) return;
    const point = this.toLocalPoint(event);
    const { center, transform, distance } = this.start;
    this.pointers.set(event.pointerId, point);
    const isPinch = this.pointers.size > 1;
    this.hasMoved ||= isPinch || Math.hypot(point.x - center.x, point.y - center.y) > TAP_SLOP;
    if (!isPinch && !this.isZoomed) return;

    // At least 1, so that events with equal times do not divide by zero.
    const time = Math.max(event.timeStamp - this.lastMoveTime, 1);
    this.lastMoveTime = event.timeStamp;
    // A pinch does not fling.
    this.velocity = isPinch
      ? IDENTITY
      : { x: (point.x - before.x) / time, y: (point.y - before.y) / time };

    const now = this.pointerState;
    // Halving the finger distance at scale 1 asks for 0.5, which the rubber band softens to about
    // 0.81.
    const scaled = this.scaledAround(
      center,
      rubberBandScale((transform.scale * now.distance) / distance),
      transform,
    );
    this.applyTransform(
      this.clampToBounds({
        scale: scaled.scale,
        x: scaled.x + now.center.x - center.x,
        y: scaled.y + now.center.y - center.y,
      }),
    );
  };

  private readonly onPointerUp = (event: PointerEvent) => {
    // The window also reports releases of pointers that did not go down in the box.
    if (!this.pointers.delete(event.pointerId)) return;
    // Read before the snapshot is renewed, since without pointers the new centre would be 0.
    const { center } = this.start;
    this.start = { ...this.pointerState, transform: this.transform };
    if (this.pointers.size > 0) return;
    const { scale, x, y } = this.transform;
    // Springing back from a scale beyond the limits takes precedence over a fling.
    if (scale !== clampScale(scale)) {
      this.animateTo(this.scaledAround(center, clampScale(scale)));
    } else if (this.isZoomed && this.hasMoved && event.timeStamp - this.lastMoveTime < 50) {
      // At 0.5 pixels per millisecond the content travels 75 further, or up to its bounds. A
      // pointer that rested for 50 milliseconds before the release does not fling.
      this.animateTo({
        scale,
        x: x + this.velocity.x * FLING_DURATION,
        y: y + this.velocity.y * FLING_DURATION,
      });
    }
  };

  private readonly preventPinchScroll = (event: TouchEvent) => {
    // Prevent two-finger scrolling.
    if (event.touches.length > 1 && event.cancelable) event.preventDefault();
  };

  private readonly onClick = (event: MouseEvent) => {
    if (this.hasMoved) return;
    // A single tap is reported only after the delay; a second click within it zooms instead, and
    // `onPress` is not called.
    if (this.tapTimer === undefined) {
      this.tapTimer = setTimeout(() => {
        this.tapTimer = undefined;
        this.options.onPress();
      }, DOUBLE_TAP_DELAY);
      return;
    }
    clearTimeout(this.tapTimer);
    this.tapTimer = undefined;
    this.animateTo(
      this.isZoomed ? IDENTITY : this.scaledAround(this.toLocalPoint(event), DOUBLE_TAP_ZOOM),
    );
  };

  private readonly onWheel = (event: WheelEvent) => {
    // Browsers report a trackpad pinch as Ctrl+wheel.
    if (event.ctrlKey) {
      // The exponent makes equal movements undo each other: a `deltaY` of -50 multiplies the scale
      // by about 1.65, and 50 divides it by the same.
      const scale = clampScale(this.transform.scale * Math.exp(-event.deltaY / 100));
      this.applyTransform(this.clampToBounds(this.scaledAround(this.toLocalPoint(event), scale)));
    } else if (this.isZoomed) {
      const { scale, x, y } = this.transform;
      this.applyTransform(this.clampToBounds({ scale, x: x - event.deltaX, y: y - event.deltaY }));
    } else {
      // Leaves before `preventDefault`, so that a plain wheel scrolls the page.
      return;
    }
    event.preventDefault();
  };
}
