import { hostBridge } from 'lumtor-store-platform';
import type { ReactElement } from 'react';
import { AppRegistry } from 'react-native';
import { DeveloperPage } from './developer';
import { loadInter } from './fonts';
import { startHost } from './host';
import { watchBridge } from './messages';
import { PhonePage } from './phone';
import { hostRoot, registeredRoots, runRoot } from './roots';
import { readSettings, type Settings } from './settings';

/** Wider windows are a developer's. */
const widestPhone = 600;

const draw = (page: ReactElement) => {
  AppRegistry.registerComponent(hostRoot, () => () => page);
  runRoot(hostRoot, {}, document.getElementById('root') ?? document.body);
};

const openPhone = (settings: Settings) => {
  const messages = watchBridge();
  const host = startHost(hostBridge, settings);
  window.phone = { host, messages, roots: registeredRoots() };
  // The system hears its first message when its entry has returned, and not before.
  setTimeout(async () => {
    await host.open().catch(console.error);
    draw(<PhonePage host={host} />);
  });
};

/** Without one, the browser looks for a file that nobody has. */
const showIcon = () => {
  const icon = document.createElement('link');
  icon.rel = 'icon';
  icon.href = `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><rect width="32" height="32" rx="8" fill="#e1171e"/><path d="M7 14h18l-2 9H9zM11 14l5-7 5 7" fill="none" stroke="#fff" stroke-width="2.5" stroke-linejoin="round"/></svg>',
  )}`;
  document.head.append(icon);
};

export const openPage = (): void => {
  loadInter();
  showIcon();
  const settings = readSettings(new URL(window.location.href), {
    service: process.env.EXPO_PUBLIC_SERVICE_URL,
    language: navigator.language,
  });
  if (settings.framed || window.innerWidth <= widestPhone) openPhone(settings);
  else draw(<DeveloperPage />);
};
