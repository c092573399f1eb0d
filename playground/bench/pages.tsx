import { createHost, readSettings } from 'lumtor-host/launches';
import { CartRepository } from 'lumtor-store-core';
import { hostBridge } from 'lumtor-store-platform';
import type { ReactNode } from 'react';
import { AppRegistry, View } from 'react-native';
import {
  type Benchmark,
  countRenders,
  median,
  medianRatio,
  mount,
  sampleInterleaved,
  wait,
} from './measure';

const tiles = '[data-testid^="tile-"]';
const plusButton = '[data-testid="ProductTile.IncrementQuantityButton"]';

/** Only react-native-web has it. */
const registry = AppRegistry as unknown as {
  getApplication(name: string, parameters: object): { element: ReactNode };
};

let lastViewId = 0;

const find = (container: Element, selector: string): HTMLElement => {
  const element = container.querySelector<HTMLElement>(selector);
  if (!element) throw new Error(`Not found: ${selector}`);
  return element;
};

const untilFound = (container: Element, selector: string) =>
  new Promise<void>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`Timed out waiting for ${selector}`)), 20_000);
    const observer = new MutationObserver(() => {
      if (!container.querySelector(selector)) return;
      observer.disconnect();
      clearTimeout(timer);
      resolve();
    });
    observer.observe(container, { childList: true, subtree: true });
  });

/** Mounts the shopping mini-app, which fetches the page from the service, and awaits its first tiles. */
const openPage = async (pageId: string, requestParams: object) => {
  const initialProps = {
    state: 'LUMTOR_PAGE',
    viewId: `bench-${++lastViewId}`,
    pageId,
    requestParams,
    featureFlags: [{ name: 'ZPP_CLIENT_EXPRESSION' }],
  };
  const { element } = registry.getApplication('VezoveZezudShoppingMiniApp', { initialProps });
  // Marks the moment at which the response has been downloaded and decoded.
  const { parse } = JSON;
  let parsedAt = Number.NaN;
  JSON.parse = (...args) => {
    const value = parse(...args);
    if (value?.id === pageId && value.body) parsedAt = performance.now();
    return value;
  };
  const start = performance.now();
  const { container, unmount } = mount(<View style={{ height: 812 }}>{element}</View>);
  await untilFound(container, tiles);
  container.getBoundingClientRect();
  const end = performance.now();
  JSON.parse = parse;
  return { container, unmount, total: end - start, inApp: end - parsedAt };
};

const sampleFirstTiles = (count: number) => async () => {
  const { inApp, total, unmount } = await openPage('all-products', { count });
  unmount();
  return { inApp, total };
};

const compareFirstTiles = async (rounds: number): Promise<string[]> => {
  const { long, short } = await sampleInterleaved(
    { long: sampleFirstTiles(1000), short: sampleFirstTiles(20) },
    rounds,
  );
  const describe = (phase: 'inApp' | 'total') => {
    const [few, many] = [short.map((sample) => sample[phase]), long.map((sample) => sample[phase])];
    return `${median(few).toFixed(1)} ms of 20, ${median(many).toFixed(1)} ms of 1,000 (${medianRatio(many, few).toFixed(2)}×)`;
  };
  return [
    `first tiles, from the mount, with the request and JSON.parse: ${describe('total')}`,
    `first tiles, from the parsed document: ${describe('inApp')}`,
  ];
};

const countMountedTiles = async (): Promise<string> => {
  const { container, unmount } = await openPage('all-products', { count: 1000 });
  await wait(500);
  const list = [...container.querySelectorAll('div')].find(
    (view) => getComputedStyle(view).overflowY === 'auto' && view.scrollHeight > view.clientHeight,
  );
  if (!list) throw new Error('The page does not scroll');
  const counts = [container.querySelectorAll(tiles).length];
  const steps = 200;
  for (let step = 1; step <= steps; step++) {
    list.scrollTop = (list.scrollHeight * step) / steps;
    await wait(30);
    counts.push(container.querySelectorAll(tiles).length);
  }
  await wait(200);
  find(container, '[data-testid="tile-999"]');
  unmount();
  const [first, second] = [counts.slice(0, steps / 2), counts.slice(steps / 2)].map((half) =>
    Math.max(...half),
  );
  return `mounted tiles of 1,000: ${counts[0]} at the top, at most ${first} in the first half and ${second} in the second`;
};

const countInteractionRenders = async (): Promise<string[]> => {
  const { container, unmount } = await openPage('category', { id: 'vegetables' });
  // Until the steppers have mounted and the impressions are tracked.
  await wait(2500);
  const press = async (within: Element, selector: string) => {
    const button = find(within, selector);
    return countRenders(within, () => {
      button.click();
      return wait(600);
    });
  };

  const lines: string[] = [];
  const tile = find(container, '[data-testid="tile-cucumber"]');
  for (const [index, name] of ['first', 'second'].entries()) {
    const { mounted, outside, rerendered } = await press(tile, plusButton);
    const quantity = CartRepository.getInstance().getSellingUnitQuantity('cucumber');
    if (quantity !== index + 1)
      throw new Error(`The cart holds ${quantity} after the ${name} press`);
    lines.push(
      `${name} press on plus: ${rerendered} re-renders and ${mounted} mounts in its tile, ${outside} renders elsewhere`,
    );
  }

  // This filter changes the chips and hides two products below the fold. The tile reads no new value.
  const filterBar = find(container, '[data-testid="filters"]');
  const chip = find(filterBar, '[data-testid="Filter.cheap"]');
  const before = filterBar.innerHTML;
  const inTile = await countRenders(tile, () => {
    chip.click();
    return wait(600);
  });
  if (filterBar.innerHTML === before) throw new Error('The filter did not change');
  lines.push(
    `a new filter: ${inTile.rerendered + inTile.mounted} renders in a tile that stays, ${inTile.outside} in the chips, the list and its cells`,
  );
  unmount();
  return lines;
};

/** The shop's real pages in the real mini-app, against the local service. */
export const pagesBenchmark: Benchmark = async ({ rounds }) => {
  await createHost(hostBridge, readSettings(new URL(window.location.href))).start();
  return [
    ...(await compareFirstTiles(rounds)),
    await countMountedTiles(),
    ...(await countInteractionRenders()),
  ];
};
