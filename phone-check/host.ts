import {
  createHost,
  launches as hostLaunches,
  type Launch,
  readSettings,
} from 'lumtor-host/launches';
import { documents } from 'lumtor-service/samples';
import { connectHostBridge } from './hostBridge';
import { realTimeout } from './runtime/Clock';
import type { Phone } from './runtime/Phone';

/** One launch per sample document, except the one that is malformed on purpose. */
const documentLaunches = Object.keys(documents)
  .filter((name) => name !== 'mistakes')
  .map((name) => ({
    root: 'VezoveZezudDesignSystemMiniApp.AsyncZMLView',
    title: `documents/${name}`,
    props: { viewId: 'document', urlPath: `documents/${name}` },
  }));

export const launches: readonly Launch[] = [...hostLaunches, ...documentLaunches];

const nodeFetch = globalThis.fetch;

/** The host calls the service with Node's `fetch`; the phone's clock must wait for that too. */
export const pauseClockDuringFetch = ({ clock }: Phone) => {
  const fetchWithBody: typeof fetch = async (input, init) => {
    // The service shares this process with the bundle, which can outlast the host's own timeout.
    const response = await nodeFetch(input, { ...init, signal: AbortSignal.timeout(realTimeout) });
    await response.clone().arrayBuffer();
    return response;
  };
  globalThis.fetch = (...args) => clock.waitFor(fetchWithBody(...args));
};

/** Runs the script with the browser host's logic, and performs the start-up handshake. */
export const startHost = async (phone: Phone, serviceUrl: string) => {
  const bridge = connectHostBridge(phone);
  const host = createHost(bridge, readSettings(new URL(serviceUrl)));

  // Other roots that the app asks for are left closed: each has a launch of its own.
  let unmountDialogs: (() => void) | undefined;
  host.shown.subscribe(() => {
    if (host.shown.get().overlay) {
      unmountDialogs ??= phone.mountRoot('FullScreenOverlay', {});
    } else {
      unmountDialogs?.();
      unmountDialogs = undefined;
    }
  });

  const ready = new Promise<void>((resolve) => bridge.onReady(resolve));
  phone.start();
  await ready;
  await host.start();
  return host;
};
