/*
 * Times and inspects the mini-app's pages in a browser, and returns the figures as lines of text.
 * `openPage` renders the registered app and resolves at its first tiles; the checks then scroll or
 * press by test id and unmount before the next one starts. The first comparison is made three
 * times, with the request answered from memory, with it sent, and with the request alone, so that
 * its share can be told from that of rendering. The pages share the cart and the network client,
 * so the checks run in sequence and a replaced `get` is restored after its sample.
 */
import { createHost, readSettings } from 'lumtor-host/launches';
import { CartRepository, RepositoryProviderImpl } from 'lumtor-store-core';
import { hostBridge } from 'lumtor-store-platform';
import type { ReactNode } from 'react';
import { AppRegistry, View } from 'react-native';
import { firstValueFrom, map, timer } from 'rxjs';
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

/**
 * Makes the view ids differ between the many pages that one run mounts in the same document.
 */
let lastViewId = 0;

const find = (container: Element, selector: string): HTMLElement => {
  const element = container.querySelector<HTMLElement>(selector);
  if (!element) throw new Error(`Not found: ${selector}`);
  return element;
};

/**
 * Looks for the selector when a mutation arrives, not at the call itself, so the element has to
 * appear after this function has been called. `openPage` therefore calls it straight after
 * mounting, while the page is still to be fetched.
 */
const untilFound = (container: Element, selector: string) =>
  new Promise<void>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`Timed out waiting for ${selector}`)), 20_000);
    const observer = new MutationObserver(() => {
      if (!container.querySelector(selector)) return;
      observer.disconnect();
      // Without this the timeout would stay pending for up to 20 seconds after each page that was
      // found.
      clearTimeout(timer);
      resolve();
    });
    // `subtree` is needed because the tiles appear deep inside the container, not as its direct
    // children.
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
  // Creating the element is not part of the time, which starts on the next line.
  const { element } = registry.getApplication('VezoveZezudShoppingMiniApp', { initialProps });
  const start = performance.now();
  // The fixed height equals that of the viewport in run.ts. It gives the app a bounded box, within
  // which a long list has to scroll.
  const { container, unmount } = mount(<View style={{ height: 812 }}>{element}</View>);
  await untilFound(container, tiles);
  // Reading a box forces the pending layout, so the time includes laying out the tiles and not
  // just adding them to the DOM.
  container.getBoundingClientRect();
  return { container, unmount, time: performance.now() - start };
};

const timeFirstTiles = async (count: number) => {
  const { time, unmount } = await openPage('all-products', { count });
  unmount();
  return time;
};

/**
 * Returns the client that the callback receives. `withoutRequest` relies on the mini-app using
 * that same object, since it swaps the method on the object itself.
 */
const getClient = () =>
  RepositoryProviderImpl.getInstance().createRepository((networkClient) => networkClient);

const fetchDocument = (count: number) =>
  firstValueFrom(getClient().get('pages/all-products', { count }));

/**
 * Mounts nothing, so the result can be held against `timeFirstTiles`, which includes the same
 * request.
 */
const timeRequest = async (count: number) => {
  const start = performance.now();
  await fetchDocument(count);
  return performance.now() - start;
};

/** Answers the page's request from memory, with a newly parsed document each time. */
const withoutRequest = async (count: number) => {
  const client = getClient();
  // The document is fetched once, before sampling, and kept as a string that each sample parses
  // into new objects.
  const json = JSON.stringify(await fetchDocument(count));
  return async () => {
    // Taken at the start of each sample and restored at its end, also after a failure. The two
    // samplers made for 20 and 1,000 tiles can thus take turns without answering for each other.
    const { get } = client;
    const response = JSON.parse(json);
    // Collects the garbage of earlier samples before the clock starts, where the browser exposes
    // `gc`.
    globalThis.gc?.();
    client.get = (() => timer(0).pipe(map(() => response))) as typeof get;
    return timeFirstTiles(count).finally(() => {
      client.get = get;
    });
  };
};

const compareFirstTiles = async (rounds: number): Promise<string[]> => {
  // Alternates the two sizes within each round, so that a slow spell of the machine affects both
  // and largely cancels out in the ratio.
  const compare = async (short: () => Promise<number>, long: () => Promise<number>) => {
    const { few, many } = await sampleInterleaved({ few: short, many: long }, rounds);
    return `${median(few).toFixed(1)} ms of 20, ${median(many).toFixed(1)} ms of 1,000 (${medianRatio(many, few).toFixed(2)}×)`;
  };
  // Both documents have been fetched before `compare` is called, so no fetch of theirs falls
  // between the samples.
  const inApp = await compare(await withoutRequest(20), await withoutRequest(1000));
  const withRequest = await compare(
    () => timeFirstTiles(20),
    () => timeFirstTiles(1000),
  );
  // Playwright's DevTools session copies every response, which adds to both figures with a request.
  const requestAlone = await compare(
    () => timeRequest(20),
    () => timeRequest(1000),
  );
  return [
    `first tiles, given the parsed document: ${inApp}`,
    `first tiles, with the request: ${withRequest}`,
    `the request alone (cached at the service; gzip, download, JSON.parse): ${requestAlone}`,
  ];
};

const openLongPage = async () => {
  const { container, unmount } = await openPage('all-products', { count: 1000 });
  await wait(500);
  // The scroller is recognised by its computed style and by content that exceeds its box. That
  // needs the page to be laid out, hence the wait above.
  const list = [...container.querySelectorAll('div')].find(
    (view) => getComputedStyle(view).overflowY === 'auto' && view.scrollHeight > view.clientHeight,
  );
  if (!list) throw new Error('The page does not scroll');
  return { container, list, unmount };
};

const countMountedTiles = async (): Promise<string> => {
  const { container, list, unmount } = await openLongPage();
  // The count at the top is entry 0, so that entry `step` belongs to scroll step `step`.
  const counts = [container.querySelectorAll(tiles).length];
  const steps = 200;
  for (let step = 1; step <= steps; step++) {
    // The height is read again at each step, as it may change while tiles mount. With a height of
    // 160,000, step 1 goes to 800 and step 100 to 80,000. The last step asks for the full height,
    // which the browser limits to the furthest offset, 159,188 for a box of 812.
    list.scrollTop = (list.scrollHeight * step) / steps;
    await wait(30);
    counts.push(container.querySelectorAll(tiles).length);
  }
  await wait(200);
  // The result is not used: `find` throws if the scroll has not brought the last tile in, and the
  // counts would then not cover the whole list.
  find(container, '[data-testid="tile-999"]');
  unmount();
  // Of the 201 counts, entries 0 to 99 form the first half and 100 to 200 the second. Growth from
  // one to the other means that tiles stay mounted after they have left the view.
  const [first, second] = [counts.slice(0, steps / 2), counts.slice(steps / 2)].map((half) =>
    Math.max(...half),
  );
  return `mounted tiles of 1,000: ${counts[0]} at the top, at most ${first} in the first half and ${second} in the second`;
};

/** Inspects every frame of a fling, with apples in the cart. They come back every few rows. */
const inspectFling = async (): Promise<string> => {
  const { list, unmount } = await openLongPage();
  // Until the steppers have mounted.
  await wait(2000);
  find(list, `[data-testid="tile-0"] ${plusButton}`).click();
  await wait(1000);

  const frames = 200;
  const pointsPerFrame = 150;
  const view = list.getBoundingClientRect();
  let blankFrames = 0;
  let wrongCounts = 0;
  for (let frame = 0; frame < frames; frame++) {
    list.scrollTop += pointsPerFrame;
    // The promise resolves in the next frame's callback, which comes after that frame's scroll
    // events.
    await new Promise(requestAnimationFrame);
    const shown = [...list.querySelectorAll(tiles)]
      .map((tile) => ({ tile, box: tile.getBoundingClientRect() }))
      .filter(({ box }) => box.bottom > view.top && box.top < view.bottom)
      .sort((a, b) => a.box.top - b.box.top);
    // A gap no larger than the grid's spacing is not a missing row.
    const tops = [...shown.map(({ box }) => box.top), view.bottom];
    // Shifted by one against `tops`, so that equal indexes hold a tile's top and the bottom of its
    // predecessor by position. Neighbours in one row give a negative gap. The list of tops ends
    // with the view's bottom, so rows missing at the lower edge, or an entirely empty view, count
    // too.
    const bottoms = [view.top, ...shown.map(({ box }) => box.bottom)];
    if (tops.some((top, index) => top - (bottoms[index] ?? top) > 16)) blankFrames++;
    wrongCounts += shown.filter(({ tile }) => {
      const has = (testID: string) => tile.querySelector(`[data-testid="${testID}"]`) !== null;
      // True in both wrong cases: the apples tile lacks its quantity, or a reused tile still shows
      // one. Further products in the cart would make correct tiles count as wrong.
      return has('ProductTile.apples') !== has('ProductTile.BasketQuantity');
    }).length;
  }
  unmount();
  return `a fling of ${pointsPerFrame} points a frame: ${blankFrames} of ${frames} frames with a blank row, ${wrongCounts} tiles with another product's count`;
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
    // Ensures that the renders counted belong to a press that changed the cart, starting from no
    // cucumber at all.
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
  // Zero renders in the tile mean something only if the click did change the filter bar.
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
    await inspectFling(),
    ...(await countInteractionRenders()),
  ];
};
