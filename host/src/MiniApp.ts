import type { HostApi } from './hostApi';
import type { Props, TabId } from './navigation';

/** One way to open a root. The developer page lists each, and the phone check mounts each. */
export interface Launch {
  /** The name registered with AppRegistry. */
  root: string;
  /** Unique among all launches. `?launch=<title>` opens it. */
  title: string;
  props: Props | ((host: HostApi) => Props);
  /** The e-mail address of the demo customer to sign in, or null for none. Defaults to Noor. */
  customer?: string | null;
  /** Makes this launch the content of a tab. Its `viewId` is then the tab's id. */
  tab?: TabId;
  /** Shown instead of the tabs and the tab bar, until the customer changes. */
  replacesTabs?: boolean;
  /** The view underneath stays visible. */
  transparent?: boolean;
  /** The screen ends above the tab bar. */
  keepsTabBar?: boolean;
  /** Always mounted, above the tabs and all screens. */
  persistent?: boolean;
  /** Shows the root where the host has a place for it, instead of as a screen. */
  open?(host: HostApi): void;
  /** Runs after the sign-in and before the mount, for example to fill the cart. */
  prepare?(host: HostApi): unknown;
  /** For a root that stays empty until it receives an event. */
  afterMount?(host: HostApi): unknown;
  /** Only another mini-app can make this root show something, so the phone check accepts it empty. */
  startsEmpty?: boolean;
  /** Error responses that this launch exists to show, as the phone check prints them. */
  expectedFailures?: readonly string[];
}

/** The host's half of a mini-app. It must load in plain Node.js: no React, DOM or CSS. */
export interface MiniApp {
  /** The heading above its launches on the developer page. */
  title: string;
  launches: Launch[];
  /** Subscribes to the mini-app's events and handles its requests. Called once. */
  connect?(host: HostApi): void;
}

export const launchProps = ({ props, tab }: Launch, host: HostApi): Props => ({
  ...(typeof props === 'function' ? props(host) : props),
  ...(tab && { viewId: tab }),
});
