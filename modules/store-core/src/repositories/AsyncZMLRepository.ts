import { EMPTY, type Observable } from 'rxjs';
import { HTTPMethod } from '../markup';
import type { NetworkClient } from '../rest';

const ZMLActions = 'zml-actions';

/** Requests made by markup. Responses are documents or actions, which the renderer validates. */
export class AsyncZMLRepository {
  constructor(private readonly networkClient: NetworkClient) {}

  /** The response is the next action to perform. */
  executeZMLAction(path: string, payload?: object): Observable<unknown> {
    return this.networkClient.post(`${ZMLActions}/${path}`, payload);
  }

  /** An unknown method completes without a request, so neither `onSuccess` nor `onError` runs. */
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
