import { hostBridge } from 'lumtor-store-platform';
import type { ReactElement } from 'react';
import { AppRegistry } from 'react-native';
import { DeveloperPage } from './developer';
import { loadInter } from './fonts';
import { type Host, startHost } from './host';
import { watchBridge } from './messages';
import { PhonePage } from './phone';
import { hostRoot, RootView, registeredRoots, runRoot } from './roots';
import { readSettings, type Settings } from './settings';

/** Wider windows are a developer's. */
const widestPhone = 600;

const draw = (page: ReactElement) => {
  AppRegistry.registerComponent(hostRoot, () => () => page);
  runRoot(hostRoot, {}, document.getElementById('root') ?? document.body);
};

const drawPhone = (host: Host) => {
  const { root } = host.settings;
  draw(
    root ? <RootView name={root.name} properties={root.properties} /> : <PhonePage host={host} />,
  );
};

const openPhone = (settings: Settings) => {
  const messages = watchBridge();
  const host = startHost(hostBridge, settings);
  window.phone = { host, messages, roots: registeredRoots() };
  // The system hears its first message when its entry has returned, and not before.
  setTimeout(async () => {
    await host.open();
    drawPhone(host);
  });
};

export const openPage = (): void => {
  loadInter();
  const settings = readSettings(new URL(window.location.href), {
    service: process.env.EXPO_PUBLIC_SERVICE_URL,
    language: navigator.language,
  });
  const isPhone = settings.framed || settings.root || window.innerWidth <= widestPhone;
  if (isPhone) openPhone(settings);
  else draw(<DeveloperPage />);
};
