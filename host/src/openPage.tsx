/*
 * Starts the host page in the browser, either as a single phone or as the developer page,
 * depending on the settings in the address and the window's width. Both ways begin with loading
 * the fonts and end in `render`, which runs the page as a React Native root. For a phone, the host
 * is created first, and the rest waits until the bridge is ready.
 */
import { hostBridge } from 'lumtor-store-platform';
import type { ReactElement } from 'react';
import { AppRegistry } from 'react-native';
import { hostRoot, registeredRoots, runRoot } from './appRegistry';
import { DeveloperPage } from './developer/DeveloperPage';
import { loadInter } from './fonts';
import { createHost, launches } from './host';
import { createMessageLog } from './messageLog';
import { closeTabs } from './miniApps/entry';
import { PhonePage } from './phone/PhonePage';
import { readSettings, type Settings } from './settings';

/** A wider window gets the developer page. */
const maxPhoneWidth = 600;

const render = (page: ReactElement) => {
  // `registerComponent` expects a function that returns a component, hence the two arrows.
  AppRegistry.registerComponent(hostRoot, () => () => page);
  runRoot(hostRoot, {}, document.getElementById('root') ?? document.body);
};

const openPhone = (settings: Settings, fonts: Promise<void>) => {
  const messages = createMessageLog();
  const host = createHost(hostBridge, settings);
  window.phone = { host, messages, roots: registeredRoots() };
  hostBridge.onReady(async () => {
    // A failed start is logged and the phone is rendered all the same.
    await Promise.all([host.start().catch(console.error), fonts]);
    // A root from the settings takes precedence over the check for a session token. Both are
    // settled before the first render.
    if (settings.root) host.openRoot(settings.root.name, settings.root.props);
    else if (!host.sessions.get().network.token) closeTabs(host);
    render(<PhonePage host={host} />);
    // A title that matches no launch is ignored.
    const launch = launches.find(({ title }) => title === settings.launch);
    if (launch) await host.launch(launch);
  });
};

/** Without it, the browser requests /favicon.ico and logs a 404. */
const addFavicon = () => {
  const icon = document.createElement('link');
  icon.rel = 'icon';
  // The encoding is needed because a bare `#`, as in the colours, would start the fragment and cut
  // the image short.
  icon.href = `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><rect width="32" height="32" rx="8" fill="#e1171e"/><path d="M7 14h18l-2 9H9zM11 14l5-7 5 7" fill="none" stroke="#fff" stroke-width="2.5" stroke-linejoin="round"/></svg>',
  )}`;
  document.head.append(icon);
};

export const openPage = (): void => {
  const fonts = loadInter();
  addFavicon();
  const settings = readSettings(new URL(window.location.href), {
    service: process.env.EXPO_PUBLIC_SERVICE_URL,
    language: navigator.language,
  });
  // A framed page is a phone at any width. Otherwise 600 pixels still gives the phone and 601 the
  // developer page.
  if (settings.framed || window.innerWidth <= maxPhoneWidth) openPhone(settings, fonts);
  else fonts.then(() => render(<DeveloperPage />));
};
