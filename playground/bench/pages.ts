/*
 * Measures the mini-app's pages in a browser: how soon the first tiles appear, how many stay
 * mounted during a long scroll, which frames of a fling lack a row, and what a press re-renders.
 * The measurements open their page through `openPage`, work on the DOM by test id, unmount, and
 * return rows for the printed table. They run one after another, because they share the document,
 * the cart and the network client. A missing element, a wrong cart quantity or an unchanged filter
 * throws, so that no figure comes from a page in the wrong state.
 */
import { createHost, readSettings } from 'lumtor-host/launches';
import { CartRepository, RepositoryProviderImpl } from 'lumtor-store-core';
import { hostBridge } from 'lumtor-store-platform';
import { firstValueFrom, map, timer } from 'rxjs';
import {
  type Benchmark,
  countRenders,
  mountRoot,
  sampleInterleaved,
  untilFound,
  wait,
} from './measure';
import { type Row, ratioRow, zeroRow } from './rows';

const tiles = '[data-testid^="tile-"]';
const plusButton = '[data-testid="ProductTile.IncrementQuantityButton"]';

/**
 * Incremented before use, so the first page gets `bench-1` and no two pages mounted in one
 * document share a view id.
 */
let lastViewId = 0;

const find = (container: Element, selector: string): HTMLElement => {
  const element = container.querySelector<HTMLElement>(selector);
  if (!element) throw new Error(`Not found: ${selector}`);
  return element;
};

/** Mounts the shopping mini-app, which fetches the page from the service, and awaits its first tiles. */
const openPage = async (pageId: string, requestParams: object) => {
  const initialProps = {
    state: 'LUMTOR_PAGE',
    viewId: `bench-${++lastViewId}`,
    pageId,
    requestParams,
    featureFlags: [{ name: 'ZPP_CLIENT_EXPRESSION' }],
  };
  // The props are built outside the measured time. It covers the mount, the page's request and the
  // rendering up to the first tile.
  const start = performance.now();
  const { container, unmount } = mountRoot('VezoveZezudShoppingMiniApp', initialProps);
  await untilFound(container, tiles);
  return { container, unmount, time: performance.now() - start };
};

/**
 * Passed on as the page's request parameters, so these keys are what the service is asked with.
 */
interface TileQuery {
  count: number;
  /** All tiles in one document, instead of the first inline and the others in slots. */
  whole?: true;
}

const timeFirstTiles = async (query: TileQuery) => {
  const { time, unmount } = await openPage('all-products', query);
  unmount();
  // Until the timer that would load the first slot has fired, outside the next sample.
  await wait(100);
  return time;
};

/** Answers the page's request from memory, with a newly parsed document each time. */
const withoutRequest = async (query: TileQuery) => {
  // The callback returns the client it is given. Replacing its `get` below affects the mini-app as
  // long as the app makes its requests through this same object.
  const client = RepositoryProviderImpl.getInstance().createRepository((network) => network);
  // Kept as text, so that each sample can parse a document of its own. The renderer caches by
  // model identity, as `createWalls` in tileWall.tsx notes, so a shared object would make later
  // samples cheaper.
  const json = JSON.stringify(await firstValueFrom(client.get('pages/all-products', { ...query })));
  return async () => {
    // Put back in `finally` even when the sample fails, because the samples interleaved with this
    // one need the real request.
    const { get } = client;
    // Parsing and garbage collection come before `openPage` starts its clock. `gc` exists when V8
    // runs with `--expose-gc`, as run.ts starts it; otherwise the call is skipped.
    const response = JSON.parse(json);
    globalThis.gc?.();
    // `timer(0)` answers in a later task, as a response would, and not synchronously during the
    // subscription.
    client.get = (() => timer(0).pipe(map(() => response))) as typeof get;
    return timeFirstTiles(query).finally(() => {
      client.get = get;
    });
  };
};

/**
 * `pagesBenchmark` passes half its rounds, rounded up: 100 become 50, and 1 stays 1.
 */
const compareFirstTiles = async (rounds: number): Promise<Row[]> => {
  // Both `withoutRequest` calls are awaited while this object is built, so their own fetches are
  // over before the first sample runs.
  const samples = await sampleInterleaved(
    {
      short: () => timeFirstTiles({ count: 20 }),
      inSlots: () => timeFirstTiles({ count: 1000 }),
      // Playwright's DevTools session copies every response, which adds to this figure.
      whole: () => timeFirstTiles({ count: 1000, whole: true }),
      shortParsed: await withoutRequest({ count: 20 }),
      wholeParsed: await withoutRequest({ count: 1000, whole: true }),
    },
    rounds,
  );
  // `ratioRow` takes the median of the ratios per round, not the ratio of the medians. With
  // `inSlots` at 30, 60, 45 and `short` at 20, 20, 30, the ratios are 1.5, 3 and 1.5, so it
  // reports 1.50× and meets the limit of 2, although the medians are 45 and 20.
  const { inSlots, short, shortParsed, whole, wholeParsed } = samples;
  return [
    ratioRow(
      'first tiles of 1,000 / of 20, as served (in slots), with the request',
      inSlots,
      short,
      2,
    ),
    ratioRow('  all 1,000 in one document, already parsed', wholeParsed, shortParsed, 2),
    ratioRow('  all 1,000 in one document, with its request (5 MB of JSON)', whole, short),
  ];
};

const openLongPage = async () => {
  const { container, unmount } = await openPage('all-products', { count: 1000 });
  await wait(500);
  // Picks the scroller by its behaviour: the first div in document order that may scroll and whose
  // content is taller than its box.
  const list = [...container.querySelectorAll('div')].find(
    (view) => getComputedStyle(view).overflowY === 'auto' && view.scrollHeight > view.clientHeight,
  );
  if (!list) throw new Error('The page does not scroll');
  return { container, list, unmount };
};

const countMountedTiles = async (): Promise<Row> => {
  const { container, list, unmount } = await openLongPage();
  const counts: number[] = [];
  const deadline = performance.now() + 60_000;
  // Ids count from 0, so `tile-999` is the 1,000th. The list moves in steps, with a count after
  // each, and the deadline ends the loop if the last tile does not mount.
  while (!container.querySelector('[data-testid="tile-999"]')) {
    if (performance.now() > deadline) throw new Error('Scrolling does not reach the last tile');
    list.scrollTop += 1400;
    await wait(30);
    counts.push(container.querySelectorAll(tiles).length);
  }
  unmount();
  // With 7 counts `middle` is 3, which leaves 3 counts in the first half and 4 in the second. A
  // list that kept its old tiles would peak in the second half and miss the target.
  const middle = Math.floor(counts.length / 2);
  const [first, second] = [Math.max(...counts.slice(0, middle)), Math.max(...counts.slice(middle))];
  return {
    figure: 'most tiles mounted on the way to the 1,000th: first / second half',
    measured: `${first} / ${second}`,
    target: 'no growth',
    isMet: second <= first,
  };
};

/** Inspects every frame of a fling, with apples in the cart. They come back every few rows. */
const inspectFling = async (): Promise<Row[]> => {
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
    // Scroll events are dispatched before animation frame callbacks, so the list's handlers have
    // run for the new offset when the tiles are measured.
    await new Promise(requestAnimationFrame);
    const shown = [...list.querySelectorAll(tiles)]
      .map((tile) => ({ tile, box: tile.getBoundingClientRect() }))
      .filter(({ box }) => box.bottom > view.top && box.top < view.bottom)
      .sort((a, b) => a.box.top - b.box.top);
    // A gap no larger than the grid's spacing is not a missing row.
    const tops = [...shown.map(({ box }) => box.top), view.bottom];
    // Pairs each top with the bottom before it, with the view's edges closing both ends. Take a
    // view from 0 to 812 and two columns of tiles 300 high, 8 apart: the gaps are 0, −300, 8,
    // −300, 8 and so on. Without the second row one gap is 616 − 300 = 316, and the frame counts
    // as blank. With no tile shown, the single gap is 812.
    const bottoms = [view.top, ...shown.map(({ box }) => box.bottom)];
    if (tops.some((top, index) => top - (bottoms[index] ?? top) > 16)) blankFrames++;
    // Wrong means apples without a quantity, or another product with one, which holds while apples
    // are all the cart contains. The sum is per frame: one wrong tile seen in 10 frames adds 10.
    wrongCounts += shown.filter(({ tile }) => {
      const has = (testID: string) => tile.querySelector(`[data-testid="${testID}"]`) !== null;
      return has('ProductTile.apples') !== has('ProductTile.BasketQuantity');
    }).length;
  }
  unmount();
  return [
    zeroRow(
      `a fling, ${frames} frames of ${pointsPerFrame} points: frames with a missing row`,
      blankFrames,
    ),
    zeroRow("  tiles with another product's count", wrongCounts),
  ];
};

const countInteractionRenders = async (): Promise<Row[]> => {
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

  const rows: Row[] = [];
  const tile = find(container, '[data-testid="tile-cucumber"]');
  for (const [index, name] of ['first', 'second'].entries()) {
    const { mounted, outside, rerendered } = await press(tile, plusButton);
    const quantity = CartRepository.getInstance().getSellingUnitQuantity('cucumber');
    // Expects 1 and then 2, so cucumber must not be in the cart beforehand. A press that missed
    // the cart would otherwise pass as one with few renders.
    if (quantity !== index + 1)
      throw new Error(`The cart holds ${quantity} after the ${name} press`);
    rows.push(
      {
        figure: `${name} press on plus: re-renders / mounts in its tile`,
        measured: `${rerendered} / ${mounted}`,
      },
      zeroRow('  renders elsewhere', outside),
    );
  }

  // This filter changes the chips and hides two products below the fold. The tile reads no new value.
  const filterBar = find(container, '[data-testid="filters"]');
  const chip = find(filterBar, '[data-testid="Filter.cheap"]');
  // Compared after the click, because a filter that did nothing would also give zero renders in
  // the tile.
  const before = filterBar.innerHTML;
  const inTile = await countRenders(tile, () => {
    chip.click();
    return wait(600);
  });
  if (filterBar.innerHTML === before) throw new Error('The filter did not change');
  rows.push(
    {
      figure: 'a new filter: renders in the chips, the list and its cells',
      measured: String(inTile.outside),
    },
    zeroRow('  renders in a tile that stays', inTile.rerendered + inTile.mounted),
  );
  unmount();
  return rows;
};

/** The shop's real pages in the real mini-app, against the local service. */
export const pagesBenchmark: Benchmark = async ({ rounds }) => {
  await createHost(hostBridge, readSettings(new URL(window.location.href))).start();
  return [
    ...(await compareFirstTiles(Math.ceil(rounds / 2))),
    await countMountedTiles(),
    ...(await inspectFling()),
    ...(await countInteractionRenders()),
  ];
};
