import { MAX_ZOOM } from './constants';

interface Point {
  x: number;
  y: number;
}

/** How the content is drawn: moved from the middle, then enlarged. */
interface Pose extends Point {
  scale: number;
}

/** Where the fingers are, or the mouse. */
interface Hold {
  middle: Point;
  /** The distance of two fingers. */
  spread: number;
}

export interface ZoomGesturesOptions {
  /** Read at every use, since they may change. */
  contentSize: () => number;
  onPress: () => void;
  onZoomChange: (isZoomed: boolean) => void;
}

const whole: Pose = { scale: 1, x: 0, y: 0 };
const doubleTapZoom = 2.5;
/** Between two taps that belong together. */
const doubleTapTime = 250;
/** How far a finger moves before it no longer taps. */
const slop = 8;
/** For how long, in milliseconds, a picture would go on at the speed with which it was let go. */
const momentum = 150;

const clamp = (value: number, limit: number) => Math.min(Math.max(value, -limit), limit);
const clampScale = (scale: number) => Math.min(Math.max(scale, 1), MAX_ZOOM);
/** Fingers may go beyond the limits, with an effort. */
const stretchScale = (scale: number) => clampScale(scale) * (scale / clampScale(scale)) ** 0.3;

/** Two fingers, the mouse wheel with Ctrl, double taps and keys enlarge; one finger moves. */
export class ZoomGestures {
  private pose = whole;
  private isZoomed = false;
  private readonly pointers = new Map<number, Point>();
  /** How everything was when a finger last came or went. */
  private start: Hold & { pose: Pose } = { middle: whole, pose: whole, spread: 1 };
  private speed: Point = { x: 0, y: 0 };
  private lastMove = 0;
  private hasMoved = false;
  private tap?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly box: HTMLElement,
    private readonly content: HTMLElement,
    private readonly options: ZoomGesturesOptions,
  ) {}

  listen(): () => void {
    const listeners = new AbortController();
    const { signal } = listeners;
    const { box } = this;
    box.addEventListener('pointerdown', this.press, { signal });
    box.addEventListener('pointermove', this.move, { signal });
    for (const type of ['pointerup', 'pointercancel'] as const) {
      // The pages may have taken the mouse over.
      window.addEventListener(type, this.release, { signal });
    }
    for (const type of ['touchstart', 'touchmove'] as const) {
      box.addEventListener(type, this.keepFromBrowser, { passive: false, signal });
    }
    box.addEventListener('click', this.click, { signal });
    box.addEventListener('wheel', this.wheel, { passive: false, signal });
    return () => {
      clearTimeout(this.tap);
      listeners.abort();
    };
  }

  reset(): void {
    this.settle(whole);
  }

  /** Tells whether the key meant something. */
  readonly pressKey = (key: string): boolean => {
    const { scale, x, y } = this.pose;
    const step = this.options.contentSize() / 4;
    const moves: Record<string, Point> = {
      ArrowDown: { x: 0, y: -step },
      ArrowLeft: { x: step, y: 0 },
      ArrowRight: { x: -step, y: 0 },
      ArrowUp: { x: 0, y: step },
    };
    const scales: Record<string, number> = { '+': scale * 1.5, '-': scale / 1.5, '0': 1 };
    const move = this.isZoomed ? moves[key] : undefined;
    const nextScale = scales[key === '=' ? '+' : key];
    if (move) this.settle({ scale, x: x + move.x, y: y + move.y });
    if (nextScale) this.settle(this.scaledAround(whole, clampScale(nextScale)));
    return Boolean(move ?? nextScale);
  };

  /** The point of the content under the given one stays there. */
  private scaledAround(point: Point, scale: number, pose = this.pose): Pose {
    const growth = scale / pose.scale;
    return {
      scale,
      x: point.x - (point.x - pose.x) * growth,
      y: point.y - (point.y - pose.y) * growth,
    };
  }

  private within({ scale, x, y }: Pose): Pose {
    const size = this.options.contentSize() * scale;
    return {
      scale,
      x: clamp(x, Math.max(size - this.box.clientWidth, 0) / 2),
      y: clamp(y, Math.max(size - this.box.clientHeight, 0) / 2),
    };
  }

  private draw(pose: Pose, duration = 0) {
    this.pose = pose;
    const { style } = this.content;
    style.transition = duration ? `transform ${duration}ms cubic-bezier(0.2, 0.8, 0.3, 1)` : 'none';
    style.transform = `translate(${pose.x}px, ${pose.y}px) scale(${pose.scale})`;
    const isZoomed = pose.scale > 1.01;
    if (isZoomed === this.isZoomed) return;
    this.isZoomed = isZoomed;
    // A whole picture leaves one finger to the pages and the screen.
    this.box.style.touchAction = isZoomed ? 'none' : '';
    this.options.onZoomChange(isZoomed);
  }

  private settle(pose: Pose) {
    this.draw(this.within(pose), 300);
  }

  /** From the middle of the box, where the content stands. */
  private pointOf({ clientX, clientY }: MouseEvent): Point {
    const { height, left, top, width } = this.box.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  }

  private get hold(): Hold {
    const [first = whole, second] = [...this.pointers.values()];
    if (!second) return { middle: first, spread: 1 };
    return {
      middle: { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 },
      spread: Math.max(Math.hypot(first.x - second.x, first.y - second.y), 1),
    };
  }

  private readonly press = (event: PointerEvent) => {
    if (event.button !== 0) return;
    if (this.pointers.size === 0) this.hasMoved = false;
    this.pointers.set(event.pointerId, this.pointOf(event));
    if (this.isZoomed || this.pointers.size > 1) this.box.setPointerCapture(event.pointerId);
    this.start = { ...this.hold, pose: this.pose };
  };

  private readonly move = (event: PointerEvent) => {
    const before = this.pointers.get(event.pointerId);
    if (!before) return;
    const point = this.pointOf(event);
    const { middle, pose, spread } = this.start;
    this.pointers.set(event.pointerId, point);
    const isPinch = this.pointers.size > 1;
    this.hasMoved ||= isPinch || Math.hypot(point.x - middle.x, point.y - middle.y) > slop;
    if (!isPinch && !this.isZoomed) return;

    const time = Math.max(event.timeStamp - this.lastMove, 1);
    this.lastMove = event.timeStamp;
    // Two fingers that part throw nothing.
    this.speed = isPinch
      ? whole
      : { x: (point.x - before.x) / time, y: (point.y - before.y) / time };

    const now = this.hold;
    const scaled = this.scaledAround(
      middle,
      stretchScale((pose.scale * now.spread) / spread),
      pose,
    );
    this.draw(
      this.within({
        scale: scaled.scale,
        x: scaled.x + now.middle.x - middle.x,
        y: scaled.y + now.middle.y - middle.y,
      }),
    );
  };

  private readonly release = (event: PointerEvent) => {
    if (!this.pointers.delete(event.pointerId)) return;
    const { middle } = this.start;
    this.start = { ...this.hold, pose: this.pose };
    if (this.pointers.size > 0) return;
    const { scale, x, y } = this.pose;
    if (scale !== clampScale(scale)) {
      this.settle(this.scaledAround(middle, clampScale(scale)));
    } else if (this.isZoomed && this.hasMoved && event.timeStamp - this.lastMove < 50) {
      this.settle({ scale, x: x + this.speed.x * momentum, y: y + this.speed.y * momentum });
    }
  };

  private readonly keepFromBrowser = (event: TouchEvent) => {
    // Two fingers would scroll the page.
    if (event.touches.length > 1 && event.cancelable) event.preventDefault();
  };

  private readonly click = (event: MouseEvent) => {
    if (this.hasMoved) return;
    if (this.tap === undefined) {
      this.tap = setTimeout(() => {
        this.tap = undefined;
        this.options.onPress();
      }, doubleTapTime);
      return;
    }
    clearTimeout(this.tap);
    this.tap = undefined;
    this.settle(this.isZoomed ? whole : this.scaledAround(this.pointOf(event), doubleTapZoom));
  };

  private readonly wheel = (event: WheelEvent) => {
    // Browsers report two fingers on a trackpad as a wheel with Ctrl.
    if (event.ctrlKey) {
      const scale = clampScale(this.pose.scale * Math.exp(-event.deltaY / 100));
      this.draw(this.within(this.scaledAround(this.pointOf(event), scale)));
    } else if (this.isZoomed) {
      const { scale, x, y } = this.pose;
      this.draw(this.within({ scale, x: x - event.deltaX, y: y - event.deltaY }));
    } else {
      return;
    }
    event.preventDefault();
  };
}
