import { createHost, launches, readSettings } from 'lumtor-host/launches';
import { hostBridge } from 'lumtor-store-platform';
import { firstContent } from './firstContent';
import { mountRoot, untilFound, wait } from './measure';

const WARM_MOUNTS = 2;

/** Times a root's first mount in this page, which also evaluates its modules, and later mounts. */
export const timeLaunch = async (title: string) => {
  const launch = launches.find((candidate) => candidate.title === title);
  const content = firstContent[title];
  if (!launch || !content) throw new Error(`Unknown launch "${title}"`);
  const host = createHost(hostBridge, readSettings(new URL(window.location.origin)));
  await host.start();

  const timeMount = async () => {
    const props = await host.prepareLaunch(launch);
    // Until the app has handled the host's messages.
    await wait(100);
    const start = performance.now();
    const { unmount } = mountRoot(launch.root, props);
    await launch.afterMount?.(host);
    // Not in the root's container: modals render outside it.
    await untilFound(document.body, content);
    const time = performance.now() - start;
    await wait(100);
    unmount();
    return time;
  };

  const cold = await timeMount();
  const warm: number[] = [];
  for (let mount = 0; mount < WARM_MOUNTS; mount++) warm.push(await timeMount());
  return { cold, warm };
};
