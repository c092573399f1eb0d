import { isRefusal } from 'lumtor-store-core';
import { type MonoTypeOperatorFunction, tap } from 'rxjs';

/**
 * Runs `notify` once the server has saved a change, and also when the response was lost: the change
 * may have been saved all the same.
 */
export const notifyOfChange = <Value>(notify: () => void): MonoTypeOperatorFunction<Value> =>
  tap({
    next: () => notify(),
    error: (error) => {
      if (!isRefusal(error)) notify();
    },
  });
