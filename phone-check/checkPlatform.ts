/*
 * Runs the checks for one platform and prints the outcome of each. The bundle, the layout engine
 * and the local service are set up once, while every check gets a reset service and a new Phone. A
 * check drives that phone, adds what it finds to the phone's faults and returns a summary; the
 * faults, not the summary, decide whether it passed. The start-up check runs in every mode, and
 * the leak checks need Android. Checks run one after the other, because they share the service and
 * the rejection events of the process.
 */
import { launches as hostLaunches, type Launch } from 'lumtor-host/launches';
import { type RunningService, startService } from 'lumtor-service';
import { Bundle } from './Bundle';
import { findScreenReaderFaults, findUnnamedControls } from './checks/accessibility';
import { isDocumentedRoot } from './checks/documentation';
import { checkEmbedding } from './checks/embedding';
import { checkLeakDetection, checkLeaks } from './checks/leaks';
import { countModulesByPackage, findStartUpFaults } from './checks/startUp';
import { findWrongSvgSizes, listSvgAssets } from './checks/svgSizes';
import {
  findAndroidTouchFaults,
  findEmptyRoot,
  findErrorFallback,
  findUntrackedPresses,
} from './checks/views';
import { explore } from './explore';
import { launches, pauseClockDuringFetch, startHost } from './host';
import { journeys, performStep, type Step } from './journeys';
import type { Platform } from './runtime/device';
import type { NativeView } from './runtime/NativeView';
import { Phone } from './runtime/Phone';
import { Resources } from './runtime/Resources';
import { loadLayoutEngine } from './runtime/yoga';

export interface CheckOptions {
  /**
   * Holds a script and its source map per platform, such as android.js and android.js.map; Bundle
   * reads both.
   */
  scriptsDir: string;
  /** Only launches whose root name or title matches, and "embedding". */
  filter?: RegExp;
  /**
   * Leaves out everything after the start-up check, so the filter has no effect then.
   */
  startUpOnly: boolean;
  /**
   * Also prints view trees, steps, interactions and warnings, without changing what counts as a
   * fault.
   */
  verbose: boolean;
}

/**
 * Caps the exploration of one launch. The 25th interaction is still performed and checked before
 * the loop ends.
 */
const maxInteractions = 25;

/**
 * Copies the launch that each journey names, under the journey's own title. An unknown launch
 * throws while this module loads, before any check runs. Because these are copies, the identity
 * test further down keeps journeys out of the leak checks.
 */
const journeyLaunches = journeys.map(({ launch: launchTitle, steps, title }) => {
  const launch = launches.find((candidate) => candidate.title === launchTitle);
  if (!launch) throw new Error(`"${title}" starts from an unknown launch: ${launchTitle}`);
  return { ...launch, steps, title };
});

const addFaults = (phone: Phone, faults: string[]) => {
  for (const fault of faults) phone.faults.add(fault);
};

/**
 * Indentation shows the nesting: a view with two ancestors gets five spaces.
 */
const printTree = (views: NativeView[]) => {
  for (const view of views) {
    const { x, y, width, height } = view.frame;
    const frame = [x, y, width, height].map(Math.round).join(' ');
    console.log(`${' '.repeat(view.ancestors.length + 3)}${view} [${frame}]`);
  }
};

const startApp = (phone: Phone, service: RunningService) =>
  phone.clock.runUntil(startHost(phone, service.url));

/**
 * Mounts no root, so the count covers what starting the app evaluates, up to a second after the
 * host is ready.
 */
const checkStartUp = async (phone: Phone, service: RunningService) => {
  await startApp(phone, service);
  await phone.clock.advance(1000);
  const summary = `${phone.evaluatedModules.size} of ${phone.bundle.moduleFiles.length} modules evaluated before any root`;
  const counts = countModulesByPackage(phone);
  addFaults(phone, findStartUpFaults(phone));
  return `${summary}\n    ${counts}`;
};

/**
 * Compares in both directions: a registered root needs a launch and documentation, and a root with
 * a launch must be registered. Starting the script is enough for this, without a host.
 */
const checkRegistrations = async (phone: Phone) => {
  phone.start();
  // React Native registers LogBox in every bundle.
  const roots = phone.registeredRoots.filter((name) => name !== 'LogBox');
  // Launches can share a root, so the set reports a missing registration once per root.
  const launched = new Set(launches.map(({ root }) => root));
  for (const root of roots) {
    if (!launched.has(root)) {
      phone.faults.add(`${root} has no sample launch; add one in host/src/miniApps`);
    }
    if (!isDocumentedRoot(root)) phone.faults.add(`${root} has no section in docs/embedding.md`);
  }
  for (const root of launched) {
    if (!roots.includes(root)) {
      phone.faults.add(`${root} is not registered; import its mini-app in entry/start.ts`);
    }
  }
  return `${roots.length} roots`;
};

const checkSvgSizes = async (phone: Phone) => {
  phone.start();
  addFaults(phone, findWrongSvgSizes(phone));
  return `${listSvgAssets(phone).length} assets`;
};

/**
 * Takes one launch through its whole life in a single phone. Faults are collected along the way
 * without stopping it, whereas a step that throws ends the check.
 */
const checkLaunch = async (
  phone: Phone,
  service: RunningService,
  launch: Launch & { steps?: Step[] },
  verbose: boolean,
) => {
  const { clock, fabric } = phone;
  // Judges only what is on the screen at that moment, so it is called again after each change.
  const checkViews = () =>
    addFaults(phone, [
      ...findErrorFallback(phone),
      ...findAndroidTouchFaults(phone),
      ...findUntrackedPresses(phone),
      ...findUnnamedControls(phone),
    ]);
  // Switches the screen reader on and off, which takes time on the phone's clock. It follows
  // mounting and each step, but not the explored interactions.
  const checkScreenReader = async () => addFaults(phone, await findScreenReaderFaults(phone));

  const host = await startApp(phone, service);
  phone.activity = 'mounting';
  // The launch is prepared before the root mounts, because mountRoot takes the result.
  const unmount = phone.mountRoot(launch.root, await clock.runUntil(host.prepareLaunch(launch)));
  await clock.advance(100);
  // A launch without afterMount gives undefined here, which Promise.resolve turns into something
  // to wait for.
  await clock.runUntil(Promise.resolve(launch.afterMount?.(host)));
  // Long enough for requests and entering animations, and shorter than a toast.
  await clock.advance(1500);
  // Counted now, since steps and interactions change the views; the summary gives the size of the
  // freshly mounted screen.
  const viewCount = fabric.views.length;
  if (!launch.startsEmpty) addFaults(phone, findEmptyRoot(phone));
  // A root whose request is refused would otherwise pass by showing its error screen.
  addFaults(
    phone,
    phone.network.failedRequests
      .filter((request) => !launch.expectedFailures?.includes(request))
      .map((request) => `While mounting: ${request}`),
  );
  checkViews();
  await checkScreenReader();
  if (verbose) printTree(fabric.views);

  for (const step of launch.steps ?? []) {
    phone.activity = `at the step ${JSON.stringify(step)}`;
    if (verbose) console.log(`    ${phone.activity}`);
    await performStep(phone, step);
    await clock.advance(1500);
    checkViews();
    await checkScreenReader();
  }

  let interactions = 0;
  for (const { verb, view, perform } of explore(phone)) {
    phone.activity = `${verb} ${view}`;
    if (verbose) console.log(`    ${phone.activity}`);
    await perform();
    await clock.advance(700);
    checkViews();
    if (++interactions === maxInteractions) break;
  }

  phone.activity = 'going back';
  // On iOS no event is sent, and only the time passes.
  if (phone.platform === 'android') phone.emitDeviceEvent('hardwareBackPress');
  await clock.advance(3000);
  checkViews();
  phone.activity = 'unmounting';
  unmount();
  // Timers that outlive the root get a second to run while this phone still receives unhandled
  // rejections.
  await clock.advance(1000);
  return `${viewCount} views, ${interactions} interactions`;
};

/** Prints one line per check, and resolves to whether all have passed. */
export const checkPlatform = async (platform: Platform, options: CheckOptions) => {
  const bundle = new Bundle(platform, options.scriptsDir);
  const createYogaNode = await loadLayoutEngine();
  const service = await startService();
  let passed = true;

  /** Each check gets a fresh app and fresh service data, so it fails the same way when run alone. */
  const run = async (title: string, check: (phone: Phone) => Promise<string>) => {
    service.reset();
    const phone = new Phone(bundle, createYogaNode);
    pauseClockDuringFetch(phone);
    // Belongs to this phone, so it has to come off afterwards: otherwise it would also report the
    // rejections of later checks to a finished phone.
    const onRejection = (error: unknown) => phone.reportError('Unhandled rejection', error);
    process.on('unhandledRejection', onRejection);
    // A check that rejects is reported and summed up as aborted, and the next checks still run.
    const summary = await check(phone).catch((error) => {
      phone.reportError('Uncaught error', error);
      return 'aborted';
    });
    // The listener is still on during this step, so a rejection that surfaces right after the
    // check counts for it.
    await phone.clock.advance(0);
    process.off('unhandledRejection', onRejection);

    // Once false, this stays false whatever later checks find.
    passed &&= phone.faults.size === 0;
    const lines = [`${phone.faults.size > 0 ? '✗' : '✓'} ${platform} ${title}: ${summary}`];
    for (const fault of phone.faults) lines.push(`  ! ${fault}`);
    if (options.verbose) for (const warning of phone.warnings) lines.push(`  warning: ${warning}`);
    console.log(lines.join('\n'));
  };

  await run('start-up', (phone) => checkStartUp(phone, service));
  if (!options.startUpOnly) {
    await run('registrations', checkRegistrations);
    await run('SVG sizes', checkSvgSizes);
    // Without a filter the test gives undefined, which selects everything.
    const isSelected = (title: string) => options.filter?.test(title) ?? true;
    if (isSelected('embedding')) {
      await run('embedding', (phone) => checkEmbedding(phone, service));
    }
    const title = (launch: Launch) => `${launch.root} (${launch.title})`;
    const selected = [...launches, ...journeyLaunches].filter((launch) =>
      isSelected(title(launch)),
    );
    // An empty selection is fine when the filter matches the embedding. Otherwise a mistyped
    // filter would pass without having tried a launch.
    if (selected.length === 0 && !isSelected('embedding'))
      throw new Error(`No launch matches ${options.filter}`);
    for (const launch of selected) {
      await run(title(launch), (phone) => checkLaunch(phone, service, launch, options.verbose));
    }

    // One platform is enough, and only Android has back handlers.
    if (platform === 'android') {
      // Runs regardless of the filter.
      await run('leak detection', (phone) => {
        const resources = new Resources(phone);
        phone.start();
        return checkLeakDetection(phone, resources);
      });
      // Compares by identity, which keeps the selected launches that come from lumtor-host itself.
      const samples = selected.filter((launch) => hostLaunches.includes(launch));
      // Two selected launches of the same root lead to one check that receives both.
      for (const root of new Set(samples.map((launch) => launch.root))) {
        await run(`${root} leaks`, async (phone) => {
          const resources = new Resources(phone);
          const host = await startApp(phone, service);
          const ownLaunches = samples.filter((launch) => launch.root === root);
          return checkLeaks(phone, resources, host, ownLaunches);
        });
      }
    }
  }
  await service.close();
  return passed;
};
