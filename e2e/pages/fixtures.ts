/*
 * Builds small page documents, opens them in the app and measures or moves the result. The
 * builders nest: boxes and tiles go into blocks, and the outermost block becomes the body that
 * openPage serves in place of the service's answer. The other helpers work on the opened page,
 * reading rounded frames and scrolling the body directly or by touch.
 */
import type { Locator, Page } from '@playwright/test';

const card = (child: object, backgroundColor: string) => ({
  zmlVersion: '0.1.0',
  component: { type: 'CONTAINER', width: '100%', height: '100%', backgroundColor, child },
});

/**
 * The id doubles as the visible text. The extra fields come last, so a test can add an action or
 * replace the whole zml.
 */
export const box = (id: string, size: object, fields: object = {}, color = 'WHITE') => ({
  id,
  type: 'ZML',
  size,
  zml: card({ type: 'RICH_TEXT', markdown: id }, color),
  ...fields,
});

/** Half as wide as a flow with padding 12 and spacing 8. */
export const tile = (index: number) => ({
  id: `tile-${index}`,
  type: 'ZML',
  viewComponentType: 'tile',
  size: { mainAxis: 150, crossAxis: '(CONTAINER_WIDTH - 32) / 2' },
  content: { type: 'SELLING_UNIT_TILE', sellingUnit: { id: `product-${index}` } },
  zml: card({ type: 'RICH_TEXT', markdown: `Product ${index}` }, 'WHITE'),
});

export const block = (id: string, layout: object, children: object[], fields: object = {}) => ({
  id,
  type: 'BLOCK',
  layout: { type: 'FLOW', ...layout },
  children,
  ...fields,
});

/** It fetches the page "slot" when it is reloaded. */
export const slotWith = (child: object) => ({
  id: 'slot',
  type: 'SUSPENSE',
  suspenseId: 'slot',
  pageConfig: { id: 'slot' },
  child,
});

/**
 * The index starts at 0: a count of 3 calls make with 0, 1 and 2.
 */
export const times = <Item>(count: number, make: (index: number) => Item): Item[] =>
  Array.from({ length: count }, (_, index) => make(index));

/** Mounts the shopping root with this document. Returns how often it has been fetched. */
export const openPage = async (page: Page, document: object, properties: object = {}) => {
  let fetches = 0;
  // The route has to exist before the page is opened below, or the first fetch would go past it
  // and not be counted.
  await page.route('**/pages/fixture*', (route) => {
    fetches++;
    return route.fulfill({ json: { id: 'fixture', ...document } });
  });
  const props = {
    state: 'LUMTOR_PAGE',
    viewId: 'fixture',
    pageId: 'fixture',
    presentationMode: 'NAVIGATION_STACK',
    featureFlags: [{ name: 'ZPP_CLIENT_EXPRESSION' }, { name: 'ZPP_PULL_TO_REFRESH' }],
    ...properties,
  };
  await page.goto(
    `/?root=VezoveZezudShoppingMiniApp&props=${encodeURIComponent(JSON.stringify(props))}`,
  );
  // Returns a function, as the number goes on rising after the page has opened.
  return () => fetches;
};

/** In whole points. */
export const frameOf = async (locator: Locator) => {
  // An element without a box gets NaN as its position, so it never equals an expected place.
  const {
    x = Number.NaN,
    y = Number.NaN,
    width = 0,
    height = 0,
  } = (await locator.boundingBox()) ?? {};
  // The bottom is rounded from the exact sum. A top of 10.4 and a height of 20.4 give 10, 20 and a
  // bottom of 31, not 30.
  return {
    x: Math.round(x),
    y: Math.round(y),
    width: Math.round(width),
    height: Math.round(height),
    bottom: Math.round(y + height),
  };
};

export const getBodyList = (page: Page) =>
  page.getByTestId('LumtorPageFullScreen.BodyContainer').evaluateHandle((body) => {
    // Takes the first div, in document order, that scrolls vertically by its computed style,
    // whichever list component drew it.
    const list = [...body.querySelectorAll('div')].find(
      (element) => getComputedStyle(element).overflowY === 'auto',
    );
    if (!list) throw new Error('The body does not scroll');
    return list;
  });

/**
 * Jumps without a gesture or momentum. The list draws its new rows afterwards, so callers have to
 * wait for what they expect.
 */
export const scrollBodyTo = async (page: Page, top: number) =>
  (await getBodyList(page)).evaluate((list, offset) => {
    list.scrollTop = offset;
  }, top);

/** A real touch drag, which the browser turns into scrolling. After a rest it has no momentum. */
export const drag = async (
  page: Page,
  [x, y]: [number, number],
  [dx, dy]: [number, number],
  restMs = 0,
) => {
  // A session of the DevTools protocol, which ties this helper to Chromium.
  const session = await page.context().newCDPSession(page);
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  // Ten equal moves make it a drag and not a jump: a distance of -190 goes in steps of 19.
  for (let step = 1; step <= 10; step++) {
    const touchPoints = [{ x: x + (dx * step) / 10, y: y + (dy * step) / 10 }];
    await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  await page.waitForTimeout(restMs);
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
};
