import { autorun } from 'mobx';
import * as v from 'valibot';
import { CoreApi, LocaleApi, SessionApi } from '../bridgeApi';
import { CartRepository } from '../cart';
import { LegacyCartRepositoryImpl } from '../hostCart';
import { Locale, LocaleManager } from '../locale';
import { ErrorMonitoring } from '../monitoring';
import { parseOrThrow } from '../schema';
import { SessionManager } from '../session';
import {
  DeviceSessionSchema,
  EnvironmentSessionSchema,
  NetworkSessionSchema,
  UserSessionSchema,
} from '../session/sessions';

let disposeBadgeReaction: (() => void) | undefined;

/** Sends the badge total now and on every change. `onNativeReady` can fire more than once. */
const syncBadgeTotal = (): void => {
  disposeBadgeReaction?.();
  const carts = CartRepository.getInstance();
  disposeBadgeReaction = autorun(() => {
    const total = carts.cartBadgeTotalObservable;
    if (total !== undefined) CoreApi.events().emitCartTotalPrice(total);
  });
};

/** A request handler that stores the parsed payload. An invalid one fails the host's request. */
const storePayload =
  <Value>(schema: v.GenericSchema<unknown, Value>, subject: string, set: (value: Value) => void) =>
  async (payload: unknown) =>
    set(parseOrThrow(schema, payload, subject));

/** Also accepts "DE" and "de_DE". */
const LocaleSchema = v.pipe(
  v.string(),
  v.transform((code) => code.slice(0, 2).toLowerCase()),
  v.enum(Locale),
);

/** Registers the handlers for the host's sessions, locale and cart. Must run at start-up. */
export const startSynchronization = (): void => {
  const sessions = SessionManager.getInstance();

  LocaleApi.requests().registerUpdateLocaleDuderoRequestHandler(
    storePayload(LocaleSchema, 'locale', LocaleManager.getInstance().setLocale),
  );

  const requests = SessionApi.requests();
  requests.registerSetDeviceSessionRequestHandler(
    storePayload(DeviceSessionSchema, 'device session', sessions.setDeviceSession),
  );
  requests.registerUpdateNetworkSessionDuderoRequestHandler(
    storePayload(NetworkSessionSchema, 'network session', sessions.setNetworkSession),
  );
  requests.registerUpdateUserSessionDuderoRequestHandler(
    storePayload(UserSessionSchema, 'user session', sessions.setUserSession),
  );
  requests.registerSetEnvironmentSessionRequestHandler(
    storePayload(EnvironmentSessionSchema, 'environment session', sessions.setEnvironmentSession),
  );

  const events = CoreApi.events();
  events.addOnCartUpdateEventListener(LegacyCartRepositoryImpl.getInstance().setCart);
  events.addOnNativeReadyEventListener(syncBadgeTotal);

  ErrorMonitoring.init();
};
