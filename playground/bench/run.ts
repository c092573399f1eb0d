// Runs the benchmarks of index.ts in Chromium and prints their results.
//   tsx playground/bench/run.ts [NAME …] [--rounds 40] [--web EXPORTED_APP]
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { startService } from 'lumtor-service';
import exportApp from '../../e2e/exportApp';
import { chromiumLaunchOptions } from '../../scripts/chromium.mjs';
import type { Benchmark } from './measure';

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { rounds: { default: '40', type: 'string' }, web: { type: 'string' } },
});

/** A global of the page. */
declare const benchmarks: Record<string, Benchmark>;

const main = async () => {
  if (!values.web) exportApp();
  const service = await startService({ web: values.web ?? 'dist/web' });
  const launchOptions = chromiumLaunchOptions();
  const browser = await chromium.launch({
    ...launchOptions,
    args: [...(launchOptions.args ?? []), '--js-flags=--expose-gc'],
  });
  try {
    const page = await browser.newPage({ viewport: { height: 812, width: 375 } });
    page.on('pageerror', (error) => {
      console.error(error);
      process.exitCode = 1;
    });
    await page.addInitScript({ path: join(__dirname, 'countRenders.js') });
    const loadPage = async () => {
      await page.goto(`${service.url}/?bench`);
      await page.waitForFunction(() => 'benchmarks' in window);
    };

    await loadPage();
    const allNames = await page.evaluate(() => Object.keys(benchmarks));
    for (const name of positionals.length > 0 ? positionals : allNames) {
      await loadPage();
      const lines = await page.evaluate(({ name, rounds }) => benchmarks[name]?.({ rounds }), {
        name,
        rounds: Number(values.rounds),
      });
      if (!lines) throw new Error(`Unknown benchmark "${name}". Available: ${allNames.join(', ')}`);
      console.log([name, ...lines].join('\n  '));
    }
  } finally {
    await browser.close();
    await service.close();
  }
};

main();
