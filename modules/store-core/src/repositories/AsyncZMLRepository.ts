import { EMPTY, type Observable } from 'rxjs';
import { HTTPMethod } from '../markup';
import type { NetworkClient } from '../rest';

const ZMLActions = 'zml-actions';

/** What markup documents ask of the server. Its answers are documents and actions, read there. */
export class AsyncZMLRepository {
  constructor(private readonly networkClient: NetworkClient) {}

  /** The answer is the next action. */
  executeZMLAction(path: string, payload?: object): Observable<unknown> {
    return this.networkClient.post(`${ZMLActions}/${path}`, payload);
  }

  /** With a method that no call has, nothing is sent and neither follow-up of the action runs. */
  executeZMLEndpointAction(url: string, method: string, body?: object): Observable<unknown> {
    switch (method) {
      case HTTPMethod.Get:
      case HTTPMethod.Delete:
      case HTTPMethod.Post:
      case HTTPMethod.Put:
        return this.networkClient[method](url, body);
      default:
        return EMPTY;
    }
  }

  fetchZML(path: string): Observable<unknown> {
    return this.networkClient.get(path);
  }
}
