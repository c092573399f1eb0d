// Prints one table of figures. A missed target does not fail it: timings depend on the machine.
//   npm run bench -- [phone|roots|markup|pages|basket|modules …] [--rounds 100]
// `WEB_DIR` reuses a web export.
import { readdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { type Browser, chromium, type Page } from '@playwright/test';
import { launches } from 'lumtor-host/launches';
import { type RunningService, startService } from 'lumtor-service';
import exportApp, { webDir } from '../../e2e/exportApp';
import { chromiumLaunchOptions } from '../../scripts/chromium.mjs';
import type { BenchWindow } from '.';
import { firstContent, rootsWithoutContent } from './firstContent';
import { measurePhoneBundles } from './phoneBundles';
import { formatTable, formatTime, median, type Row } from './rows';

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { rounds: { default: '100', type: 'string' } },
});
const rounds = Number(values.rounds);

/**
 * A module is evaluated once per page, so each cold sample needs a new page.
 */
const COLD_MOUNTS = 3;

/** Globals of the page. */
declare const benchmarks: BenchWindow['benchmarks'];
/**
 * These two have types but no value in Node.js. They resolve inside functions that `page.evaluate`
 * runs in the browser.
 */
declare const timeLaunch: BenchWindow['timeLaunch'];

let browser: Browser | undefined;
let service: RunningService | undefined;

/** Each call gets fresh service data and a browser context of its own, with nothing cached. */
const inNewPage = async <Result>(use: (page: Page) => Promise<Result>): Promise<Result> => {
  // The export, the service and the browser start with the first page, so `phone` and `modules`
  // alone do without them. Later calls reuse all three.
  if (!browser || !service) {
    exportApp();
    service = await startService({ web: webDir });
    const options = chromiumLaunchOptions();
    const args = [...(options.args ?? []), '--js-flags=--expose-gc'];
    browser = await chromium.launch({ ...options, args });
  }
  // Comes before the page opens, so that it does not load data changed by an earlier benchmark.
  service.reset();
  const page = await browser.newPage({ viewport: { height: 812, width: 375 } });
  // An error in the page does not stop the measurement, but it makes the command exit with 1.
  page.on('pageerror', (error) => {
    console.error(error);
    process.exitCode = 1;
  });
  try {
    // Has to precede `goto`: an init script runs ahead of the page's own scripts.
    await page.addInitScript({ path: join(__dirname, 'countRenders.js') });
    await page.goto(`${service.url}/?bench`);
    // Waits for the page's bundle to have set its globals, which `use` calls.
    await page.waitForFunction(() => 'benchmarks' in window);
    return await use(page);
  } finally {
    await page.close();
  }
};

/**
 * `page.evaluate` sends the function as source text, so `name` and `rounds` travel as an argument;
 * the closure's variables do not exist in the page.
 */
const inBrowser = (name: keyof typeof benchmarks) => () =>
  inNewPage((page) =>
    page.evaluate(({ name, rounds }) => benchmarks[name]({ rounds }), { name, rounds }),
  );

const measureRoots = async (): Promise<Row[]> => {
  const timed = launches.filter(({ title }) => title in firstContent);
  // Each root among the launches must be timed or listed as having no content. A newly added one
  // throws below instead of silently missing from the table.
  const known = new Set([...rootsWithoutContent, ...timed.map(({ root }) => root)]);
  const missing = launches.find(({ root }) => !known.has(root));
  if (missing) throw new Error(`Add a launch of ${missing.root} to firstContent.ts`);

  const results = [];
  for (const { root, title } of timed) {
    const samples = [];
    for (let mount = 0; mount < COLD_MOUNTS; mount++) {
      samples.push(await inNewPage((page) => page.evaluate((title) => timeLaunch(title), title)));
    }
    // `VezoveZezudShoppingMiniApp` is shortened to `Shopping`. Three pages give 3 cold and 6 warm
    // times; of the sorted 6, `median` takes the fourth.
    results.push({
      figure: `${root.replace(/^VezoveZezud|MiniApp/g, '')}: ${title}`,
      cold: median(samples.map(({ cold }) => cold)),
      warm: median(samples.flatMap(({ warm }) => warm)),
    });
  }
  return results
    .sort((a, b) => b.cold - a.cold)
    .map(({ cold, figure, warm }) => ({
      figure,
      measured: `${formatTime(cold)} / ${formatTime(warm)}`,
    }));
};

/** A `*.bench.ts` file in a package measures when it is loaded, and exports `rows`. */
const measureModules = async (): Promise<Row[]> =>
  readdirSync('modules', { encoding: 'utf8', recursive: true })
    .filter((file) => file.endsWith('.bench.ts') && !file.includes('node_modules'))
    .flatMap((file) => require(resolve('modules', file)).rows);

const sections: Record<string, { title: string; measure: () => Promise<Row[]> }> = {
  phone: { title: 'Phone bundles', measure: measurePhoneBundles },
  roots: { title: 'From mounting a root to its first content: cold / warm', measure: measureRoots },
  markup: { title: 'Markup', measure: inBrowser('tileWall') },
  pages: { title: 'Pages', measure: inBrowser('pages') },
  basket: { title: 'Basket', measure: inBrowser('basket') },
  modules: { title: 'Micro-benchmarks, in Node.js', measure: measureModules },
};

const main = async () => {
  const results = [];
  // Sections run in the order given, or as declared above if none is named. A name is looked up
  // when its turn comes.
  for (const name of positionals.length > 0 ? positionals : Object.keys(sections)) {
    const section = sections[name];
    if (!section)
      throw new Error(
        `Unknown benchmark "${name}". Available: ${Object.keys(sections).join(', ')}`,
      );
    console.log(`Measuring ${name} …`);
    // A failed section becomes a single row without a target, so the others are still measured and
    // printed, while the exit code reports the failure.
    const rows = await section.measure().catch((error): Row[] => {
      console.error(error);
      process.exitCode = 1;
      return [{ figure: 'could not be measured', measured: 'see above' }];
    });
    results.push({ title: section.title, rows });
  }
  console.log(`\n${formatTable(results)}`);
};

// Runs after a failure too, as an open browser or service could keep the process alive. Both are
// undefined if no section opened a page.
main().finally(async () => {
  await browser?.close();
  await service?.close();
});
