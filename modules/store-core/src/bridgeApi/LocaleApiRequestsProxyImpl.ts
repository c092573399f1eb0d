import { from, map, type Observable } from 'rxjs';
import { LocaleApi } from './LocaleApi';

export class LocaleApiRequestsProxyImpl {
  /** Sends at once, whether or not anybody subscribes. */
  updateLocaleNative(value: string): Observable<void> {
    return from(LocaleApi.requests().updateLocaleNative(value)).pipe(map(() => undefined));
  }
}
