import { from, map, type Observable, ReplaySubject } from 'rxjs';
import { LocaleApi } from './LocaleApi';

export class LocaleApiRequestsProxyImpl {
  /** Sends at once, whether or not anybody subscribes. */
  updateLocaleNative(value: string): Observable<void> {
    const answer = new ReplaySubject<void>();
    from(LocaleApi.requests().updateLocaleNative(value))
      .pipe(map(() => undefined))
      .subscribe(answer);
    return answer.asObservable();
  }
}
