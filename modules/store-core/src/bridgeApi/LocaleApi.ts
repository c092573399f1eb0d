import { bridge } from 'lumtor-store-platform';
import { from, map, type Observable } from 'rxjs';
import type { Locale } from '../locale/Locale';
import { createRequests } from './createRequests';
import { message } from './message';

const requests = createRequests(
  bridge,
  { name: 'LocaleApi', identifier: 'coreapi' },
  {
    updateLocaleDudero: message<Locale>(),
    /** A country or locale code, which the host resolves to a locale. */
    updateLocaleNative: message<string>(),
  },
);

export const LocaleApi = { requests: () => requests };

export class LocaleApiRequestsProxyImpl {
  /** Sends immediately, even without a subscriber. */
  updateLocaleNative(value: string): Observable<void> {
    return from(LocaleApi.requests().updateLocaleNative(value)).pipe(map(() => undefined));
  }
}
