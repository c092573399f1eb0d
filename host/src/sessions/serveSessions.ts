/*
 * Keeps the host's session store and the app in step over the bridge's 'coreapi'. What the app
 * reports is merged into the store first, and the merged session then goes back under the matching
 * 'Dudero' name, so the store has the last word on both sides. The returned functions let the host
 * start the same changes itself.
 */
import type { MessageBridge } from 'lumtor-store-platform';
import { connectApi } from '../bridge';
import type { Store } from '../state';
import { localeFor } from './localeFor';
import { mergeNetworkSession, mergeUserSession } from './mergeSessions';
import type { Locale, Sessions } from './sessions';

/** Keeps the sessions: the system tells what it learned, and gets the result back. */
export const serveSessions = (bridge: MessageBridge, sessions: Store<Sessions>) => {
  const core = connectApi(bridge, 'coreapi');

  // The store changes before the app hears of it, so whoever reads the store on that message finds
  // the new language.
  const changeLocale = async (locale: Locale) => {
    sessions.update((held) => ({ ...held, locale }));
    await core.send('updateLocaleDudero', locale);
  };

  core.serve('updateNetworkSessionNative', async (update) => {
    sessions.update((held) => ({ ...held, network: mergeNetworkSession(held.network, update) }));
    // Before the answer: a login reads the new token as soon as it hears from the host.
    await core.send('updateNetworkSessionDudero', sessions.get().network);
  });

  // An update without a string 'userId' leaves the user alone, and the app gets back what was
  // held, which can be undefined.
  core.serve('updateUserSessionNative', async (update) => {
    sessions.update((held) => ({ ...held, user: mergeUserSession(held.user, update) }));
    await core.send('updateUserSessionDudero', sessions.get().user);
  });

  // 'DE' is stored and sent as 'de'. For 'ES' 'localeFor' finds nothing, so neither the store nor
  // the app hears of it.
  core.serve('updateLocaleNative', async (code) => {
    const locale = localeFor(code);
    if (locale) await changeLocale(locale);
  });

  return {
    changeLocale,

    // Sends nothing: the app learns of this customer with the next 'handOver'. Other network
    // fields and the flags stay.
    keepSignedIn({ id, token }: { id: string; token: string }) {
      sessions.update(({ network, user, ...held }) => ({
        ...held,
        network: { ...network, token },
        user: { userId: id, featureFlags: user?.featureFlags ?? [] },
      }));
    },

    // Takes one snapshot up front, so a change made while the messages go out isn't part of them.
    // Each send is awaited, and 'onNativeReady' comes last because it says that the sessions are
    // there; a send that fails keeps it from going out.
    async handOver() {
      const { device, network, user, environment, locale } = sessions.get();
      await core.send('setDeviceSession', device);
      await core.send('updateNetworkSessionDudero', network);
      await core.send('updateUserSessionDudero', user);
      await core.send('setEnvironmentSession', environment);
      await core.send('updateLocaleDudero', locale);
      core.emit('onNativeReady');
    },

    // Builds the network session anew from 'baseUrl' alone, since a merge can't remove a field. A
    // known user keeps the flags under an empty id; without a user it stays undefined.
    async signOut() {
      sessions.update(({ network, user, ...held }) => ({
        ...held,
        network: { baseUrl: network.baseUrl },
        user: user && { ...user, userId: '' },
      }));
      await core.send('updateNetworkSessionDudero', sessions.get().network);
      await core.send('updateUserSessionDudero', sessions.get().user);
    },
  };
};
