import { format, type NetworkClient } from 'lumtor-store-core';
import type { Observable } from 'rxjs';

/** Runs named server-side tasks, such as the upsell check before the checkout. */
export class TaskRepository {
  constructor(private readonly networkClient: NetworkClient) {}

  /** Emits the response unparsed: each task has its own. `timeout` is in milliseconds. */
  runTask(taskId: string, payload: object = {}, timeout?: number): Observable<unknown> {
    return this.networkClient.post(
      format('pages/task/%s', taskId),
      { payload },
      undefined,
      timeout,
    );
  }
}
