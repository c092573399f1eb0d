import { CoreApi, LocaleApi, SessionApi } from '../bridgeApi';
import { LegacyCartRepositoryImpl } from '../hostCart';
import { LocaleManager } from '../locale';
import { ErrorMonitoring } from '../monitoring';
import { SessionManager } from '../session';
import { sendBadgeTotal } from './sendBadgeTotal';

/** Registers everything through which the host hands in its state; runs before its first message. */
export const startSynchronization = (): void => {
  const locales = LocaleManager.getInstance();
  const sessions = SessionManager.getInstance();
  const stores =
    <Payload>(store: (payload: Payload) => void) =>
    async (payload: Payload) =>
      store(payload);

  LocaleApi.requests().registerUpdateLocaleDuderoRequestHandler(stores(locales.setLocale));

  const requests = SessionApi.requests();
  requests.registerSetDeviceSessionRequestHandler(stores(sessions.setDeviceSession));
  requests.registerUpdateNetworkSessionDuderoRequestHandler(stores(sessions.setNetworkSession));
  requests.registerUpdateUserSessionDuderoRequestHandler(stores(sessions.setUserSession));
  requests.registerSetEnvironmentSessionRequestHandler(stores(sessions.setEnvironmentSession));

  const events = CoreApi.events();
  events.addOnCartUpdateEventListener(LegacyCartRepositoryImpl.getInstance().setCart);
  events.addOnNativeReadyEventListener(sendBadgeTotal);

  ErrorMonitoring.init();
};
