import type { MessageBridge } from 'lumtor-store-platform';
import { createHostApi } from './hostApi';
import { type Launch, launchProps, type MiniApp } from './MiniApp';
import * as miniAppsByName from './miniApps';
import { noScreens, type Props } from './navigation';
import { defaultCustomer } from './serviceClient';
import type { Settings } from './settings';

export const miniApps: readonly MiniApp[] = Object.values(miniAppsByName);

export const launches: readonly Launch[] = miniApps.flatMap((miniApp) => miniApp.launches);

/** A root subscribes to events in its effects, so events for a new root wait this long (ms). */
export const mountDelay = 100;

/** A launch may be its root's first mount, which also loads the root's code (ms). */
const firstMountDelay = 700;

/** The whole host without its views. */
export const createHost = (bridge: MessageBridge, settings: Settings) => {
  const host = createHostApi(bridge, settings);
  for (const miniApp of miniApps) miniApp.connect?.(host);

  /** Signs the launch's customer in or out, runs its `prepare`, and returns its props. */
  const prepareLaunch = async (launch: Launch): Promise<Props> => {
    const { customer = defaultCustomer } = launch;
    await (customer === null ? host.signOut() : host.signIn(customer));
    await launch.prepare?.(host);
    return launchProps(launch, host);
  };

  return {
    ...host,
    prepareLaunch,

    /** Opens a launch in place of the open screens. Given `props`, it opens as a screen with those. */
    async launch(launch: Launch, props?: Props) {
      host.shown.update((state) => ({ ...state, ...noScreens, isLaunching: true }));
      try {
        const sampleProps = await prepareLaunch(launch);
        if (launch.tab && !props) host.selectTab(launch.tab);
        else if (launch.replacesTabs) {
          host.replaceTabs({ name: launch.root, props: props ?? sampleProps });
        } else if (launch.open && !props) launch.open(host);
        else if (!launch.persistent) host.openRoot(launch.root, props ?? sampleProps, launch);
      } finally {
        host.shown.update((state) => ({ ...state, isLaunching: false }));
      }
      if (!launch.afterMount) return;
      await new Promise((resolve) => setTimeout(resolve, firstMountDelay));
      await launch.afterMount(host);
    },
  };
};

export type Host = ReturnType<typeof createHost>;
