import {
  BehaviorSubject,
  concatMap,
  defer,
  distinctUntilChanged,
  map,
  type Observable,
  type OperatorFunction,
  of,
  tap,
} from 'rxjs';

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
  private readonly runningChanges$ = new BehaviorSubject(0);
  /** Counts the changes that have ended, whatever the outcome. */
  private revision = 0;
  /** Undefined after a change, until a later value arrives. */
  private latest?: Value;

  readonly isChanging$ = this.runningChanges$.pipe(
    map((count) => count > 0),
    distinctUntilChanged(),
  );

  isLatest(value: Value | undefined): boolean {
    return value !== undefined && value === this.latest;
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
    const count = (difference: number) =>
      this.runningChanges$.next(this.runningChanges$.value + difference);
    return defer(() => {
      count(1);
      return callOnEnd(callOnEnd(request$, () => this.expire()).pipe(follow), () => count(-1));
    });
  }

  /**
   * Sends a change whose response is the changed value. If another change ran at the same time, only
   * the server knows which of the two it made last.
   */
  update(request$: Observable<Value>): Observable<Value> {
    return defer(() => {
      const { revision } = this;
      const isOnlyChange = () => this.revision === revision + 1 && this.runningChanges$.value === 1;
      return this.change(
        request$,
        tap((value) => isOnlyChange() && this.setLatest(value)),
      );
    });
  }
}
