import { setImmediate as flushMicrotasks, setTimeout as sleep } from 'node:timers/promises';

export const frameMs = 16;

/** Real milliseconds to wait for work outside the phone. Generous, for busy machines. */
export const realTimeout = 60_000;

interface Timer {
  dueAt: number;
  interval?: number;
  callback: () => void;
}

/**
 * Virtual time. It stands still while real I/O is pending, so a slow machine cannot make a
 * timeout fire, and seconds of animation take milliseconds.
 */
export class Clock {
  now = 0;
  private readonly timers = new Map<number, Timer>();
  private readonly pendingIo = new Set<Promise<unknown>>();
  private lastId = 0;

  constructor(private readonly onError: (error: unknown) => void) {}

  setTimeout(callback: () => void, delay = 0, interval?: number): number {
    this.timers.set(++this.lastId, { callback, dueAt: this.now + Math.max(delay, 0), interval });
    return this.lastId;
  }

  clear(id: number): void {
    this.timers.delete(id);
  }

  /** Stops the clock until the promise has settled. */
  waitFor<T>(io: Promise<T>): Promise<T> {
    const forget = () => this.pendingIo.delete(settled);
    const settled: Promise<unknown> = io.then(forget, forget);
    this.pendingIo.add(settled);
    return io;
  }

  async advance(ms: number): Promise<void> {
    const until = this.now + ms;
    let timersWithoutProgress = 0;
    for (;;) {
      await this.settle();
      const next = this.nextTimer(until);
      if (!next) break;
      const [id, timer] = next;
      timersWithoutProgress = timer.dueAt > this.now ? 0 : timersWithoutProgress + 1;
      if (timersWithoutProgress > 20_000) throw new Error('Endless loop of renders or timers');
      this.now = timer.dueAt;
      if (timer.interval) timer.dueAt += timer.interval;
      else this.timers.delete(id);
      try {
        timer.callback();
      } catch (error) {
        this.onError(error);
      }
    }
    this.now = until;
  }

  /**
   * Advances until the promise has settled. Virtual time can run out within a few real milliseconds,
   * so a promise that waits for a Node timer or other untracked work then gets real time too.
   */
  async runUntil<T>(promise: Promise<T>, timeout = 20_000): Promise<T> {
    let isSettled = false;
    const markSettled = () => {
      isSettled = true;
    };
    promise.then(markSettled, markSettled);
    const deadline = this.now + timeout;
    while (!isSettled && this.now <= deadline) await this.advance(frameMs);
    for (let slept = 0; !isSettled; slept += frameMs) {
      if (slept > realTimeout) throw new Error(`Still waiting after ${realTimeout} real ms`);
      await sleep(frameMs);
      await this.advance(frameMs);
    }
    return promise;
  }

  private async settle(): Promise<void> {
    await flushMicrotasks();
    while (this.pendingIo.size > 0) {
      await Promise.all(this.pendingIo);
      await flushMicrotasks();
    }
  }

  private nextTimer(until: number): [number, Timer] | undefined {
    let next: [number, Timer] | undefined;
    for (const [id, timer] of this.timers) {
      if (timer.dueAt <= until && (!next || timer.dueAt < next[1].dueAt)) next = [id, timer];
    }
    return next;
  }
}
