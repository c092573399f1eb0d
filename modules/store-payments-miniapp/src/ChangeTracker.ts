import {
  concat,
  concatMap,
  defer,
  distinctUntilChanged,
  map,
  mergeMap,
  type Observable,
  type OperatorFunction,
  of,
  Subject,
  scan,
  startWith,
  takeUntil,
  tap,
  timer,
} from 'rxjs';

/** How long a payment waits for a change, since the server may never respond to it. */
const CHANGE_TIMEOUT = 10_000;

/** Mirrors `source$`, and calls `onEnd` once: before its first value, or when it ends without one. */
const callOnEnd = <Value>(source$: Observable<Value>, onEnd: () => void): Observable<Value> =>
  defer(() => {
    let hasEnded = false;
    const end = () => {
      if (!hasEnded) onEnd();
      hasEnded = true;
    };
    return source$.pipe(tap({ next: end, error: end, complete: end, unsubscribe: end }));
  });

/**
 * For a record that the server keeps: tells whether it may have changed since the app read it. A
 * change whose response was lost can have taken effect. One tracker serves all launches, because a
 * change can outlive the launch that sent it.
 */
export class ChangeTracker<Value> {
  /** Emits each change that begins: a stream that completes when the change ends. */
  private readonly changes$ = new Subject<Observable<never>>();
  private runningChanges = 0;
  /** Counts the changes that have ended, whatever the outcome. */
  private revision = 0;
  /** Undefined after a change, until a later value arrives. */
  private latest?: Value;

  /** Whether to wait for a change. Those that began before the subscription do not count. */
  readonly isChanging$ = this.changes$.pipe(
    mergeMap((change$) => concat(of(1), change$.pipe(takeUntil(timer(CHANGE_TIMEOUT))), of(-1))),
    scan((running, difference) => running + difference, 0),
    startWith(0),
    map((running) => running > 0),
    distinctUntilChanged(),
  );

  /** False while a change runs, even if nobody waits for it any more: it may still take effect. */
  isLatest(value: Value | undefined): boolean {
    return value !== undefined && value === this.latest && this.runningChanges === 0;
  }

  setLatest(value: Value): void {
    this.latest = value;
  }

  /** For a change that the server made by itself. */
  expire(): void {
    this.revision += 1;
    this.latest = undefined;
  }

  /** Reads again if a change ended in the meantime, since the response may not include it. */
  read(request$: Observable<Value>): Observable<Value> {
    return defer(() => {
      const { revision } = this;
      return request$.pipe(
        concatMap((value) => {
          if (revision !== this.revision) return this.read(request$);
          this.setLatest(value);
          return of(value);
        }),
      );
    });
  }

  /** Sends a change. It runs until `follow` has emitted, for example the record read again. */
  change<Response, Result>(
    request$: Observable<Response>,
    follow: OperatorFunction<Response, Result>,
  ): Observable<Result> {
    return defer(() => {
      const change$ = new Subject<never>();
      this.runningChanges += 1;
      this.changes$.next(change$);
      return callOnEnd(callOnEnd(request$, () => this.expire()).pipe(follow), () => {
        this.runningChanges -= 1;
        change$.complete();
      });
    });
  }

  /**
   * Sends a change whose response is the changed value. If another change ran at the same time, only
   * the server knows which of the two it made last.
   */
  update(request$: Observable<Value>): Observable<Value> {
    return defer(() => {
      const { revision } = this;
      const isOnlyChange = () => this.revision === revision + 1 && this.runningChanges === 1;
      return this.change(
        request$,
        tap((value) => isOnlyChange() && this.setLatest(value)),
      );
    });
  }
}
