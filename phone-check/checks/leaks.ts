import type { Host, Launch } from 'lumtor-host/launches';
import type { Phone } from '../runtime/Phone';
import { type Resource, type Resources, resourceKinds } from '../runtime/Resources';

const minMounts = 20;

/** A store outlives its root by 65 s without an action, and by ten minutes at most. */
const [idleMs, maxLingerMs] = [70_000, 10 * 60_000];

/**
 * What a singleton acquires at its first use is there once, so a leak is what two mounts have left
 * behind from the same place. Timers and animations renew themselves: none of those may be left.
 */
const findLeaks = async (phone: Phone, resources: Resources): Promise<string[]> => {
  await resources.recordAnimations(() => phone.clock.advance(100));

  const byOrigin = new Map<string, Resource[]>();
  for (const resource of resources.all.filter(({ mount }) => mount > 0)) {
    const origin = phone.bundle.describeError(resource.origin);
    byOrigin.set(origin, [...(byOrigin.get(origin) ?? []), resource]);
  }
  return [...byOrigin]
    .filter(
      ([, left]) =>
        left.some(({ kind }) => kind === 'timer' || kind === 'animation') ||
        new Set(left.map(({ mount }) => mount)).size > 1,
    )
    .map(([origin, left]) => `Leaked ${left.length} × ${origin}`);
};

const awaitLeaks = async (phone: Phone, resources: Resources): Promise<string[]> => {
  await phone.clock.advance(idleMs);
  if ((await findLeaks(phone, resources)).length === 0) return [];
  await phone.clock.advance(maxLingerMs);
  return findLeaks(phone, resources);
};

/**
 * Mounts one root again and again. Each of its launches settles twice; the remaining mounts end
 * early, while requests and entering animations are running.
 */
export const checkLeaks = async (
  phone: Phone,
  resources: Resources,
  host: Host,
  launches: Launch[],
): Promise<string> => {
  const { clock } = phone;
  const settledMounts = launches.length * 2;
  const mounts = Math.max(minMounts, settledMounts + 4);
  for (let index = 0; index < mounts; index++) {
    const launch = launches[Math.floor(index / 2) % launches.length] as Launch;
    phone.activity = `mounting "${launch.title}" again`;
    const props = await clock.runUntil(host.prepareLaunch(launch));
    resources.mount++;
    const unmount = phone.mountRoot(launch.root, props);
    if (index < settledMounts) {
      await clock.advance(100);
      await clock.runUntil(Promise.resolve(launch.afterMount?.(host)));
      await clock.advance(600);
    } else {
      await clock.advance(index % 4 < 2 ? 10 : 70);
    }
    unmount();
    await clock.advance(100);
  }
  for (const leak of await awaitLeaks(phone, resources)) phone.faults.add(leak);
  return `${mounts} mounts`;
};

/** The probes reach into libraries. This fails when an upgrade has made one of them blind. */
export const checkLeakDetection = async (phone: Phone, resources: Resources): Promise<string> => {
  const load = (pattern: RegExp) => phone.requireModule(phone.bundle.findModule(pattern));
  const { AppState, BackHandler } = load(/\/react-native\/index/);
  const { NEVER, Subject } = load(/rxjs\/dist\/\w+\/index/);
  const { makeMutable, withRepeat, withTiming } = load(/react-native-reanimated\/src\/index/);
  const createStore = () =>
    load(/store-app-kit\/src\/store\/createAppStore/).createAppStore({
      reducer: () => null,
      epic: () => NEVER,
    });
  const listener = () => false;
  const [subject, store] = [new Subject(), createStore()];

  for (resources.mount = 1; resources.mount <= 3; resources.mount++) {
    load(/store-platform\/src\/bridge\/bridge/).bridge.listen('event', listener);
    AppState.addEventListener('change', listener);
    BackHandler.addEventListener('hardwareBackPress', listener);
    subject.subscribe(listener);
    store.subscribe(listener);
    load(/\/mobx\/dist/).autorun(listener);
    createStore();
    phone.global.setInterval(listener, 60_000);
  }
  makeMutable(0).value = withRepeat(withTiming(1), -1);

  const leaks = await findLeaks(phone, resources);
  for (const kind of resourceKinds) {
    if (!leaks.some((leak) => leak.includes(`× ${kind}`))) phone.faults.add(`Missed: ${kind}`);
  }
  return `${resourceKinds.length} kinds of leak planted`;
};
