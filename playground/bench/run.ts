import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium, type Page } from '@playwright/test';
import { startService } from 'lumtor-service';
import exportApp from '../../e2e/exportApp';
import { chromiumLaunchOptions } from '../../scripts/chromium.mjs';

/**
 * Prints how long a wall of product tiles takes to draw from a document and written by hand, and
 * what one press draws anew. "--web DIR" takes an exported app in place of a new export.
 */
const { values } = parseArgs({ options: { rounds: { type: 'string' }, web: { type: 'string' } } });
const rounds = Number(values.rounds ?? 40);

const median = (numbers: number[]) =>
  numbers.toSorted((one, other) => one - other)[Math.floor(numbers.length / 2)] ?? Number.NaN;

interface Bench {
  draw(wall: string): { elements: number; time: number };
  show(): void;
}
declare const bench: Bench;
declare const renders: { added: number; inside: number; outside: number };

const walls = {
  document: '200 tiles from one document',
  tileDocuments: '200 tiles, each a document',
  handWritten: '200 tiles written by hand',
};
type Wall = keyof typeof walls;

const compareDrawing = async (page: Page) => {
  const times: Record<Wall, number[]> = { document: [], handWritten: [], tileDocuments: [] };
  const elements: Partial<Record<Wall, number>> = {};
  const names = Object.keys(walls) as Wall[];
  // Turn by turn, so that a busy machine slows all, and in any order, since each clears up after the
  // one before; the first rounds warm the engine up.
  for (let round = -5; round < rounds; round++) {
    names.sort(() => Math.random() - 0.5);
    for (const wall of names) {
      const drawn = await page.evaluate((name) => bench.draw(name), wall);
      elements[wall] = drawn.elements;
      if (round >= 0) times[wall].push(drawn.time);
    }
  }
  for (const [wall, title] of Object.entries(walls) as [Wall, string][]) {
    const ratios = times[wall].map(
      (time, round) => time / (times.handWritten[round] ?? Number.NaN),
    );
    const figures = `${median(times[wall]).toFixed(1)} ms, ${elements[wall]} elements`;
    console.log(`${title.padEnd(28)}${figures.padEnd(26)}ratio ${median(ratios).toFixed(2)}`);
  }
};

const countPresses = async (page: Page) => {
  await page.evaluate(() => bench.show());
  const tile = page.getByTestId('ProductTile.oranges').locator('..');
  const plus = tile.getByTestId('ProductTile.IncrementQuantityButton');
  await plus.waitFor();
  for (const press of ['first', 'second']) {
    await tile.evaluate((element) =>
      Object.assign(renders, { added: 0, inside: 0, of: element, outside: 0 }),
    );
    await plus.click();
    // Until the stepper has come to rest.
    await page.waitForTimeout(500);
    const { added, inside, outside } = await page.evaluate(() => renders);
    console.log(
      `the ${press} press on plus draws ${inside} components of its tile again and ${added} new ones, and ${outside} of others`,
    );
  }
};

const main = async () => {
  if (!values.web) exportApp();
  const service = await startService({ web: values.web ?? 'dist/web' });
  const browser = await chromium.launch(chromiumLaunchOptions());
  try {
    const page = await browser.newPage({ viewport: { height: 812, width: 375 } });
    page.on('pageerror', (error) => console.error(error));
    await page.addInitScript({ path: join(__dirname, 'watchRenders.js') });
    await page.goto(`${service.url}/?bench`);
    await page.waitForFunction(() => 'bench' in window);
    await compareDrawing(page);
    await countPresses(page);
  } finally {
    await browser.close();
    await service.close();
  }
};

main();
