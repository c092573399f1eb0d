/*
 * Checks where the app puts things: rows and pinned headings, recycled tiles, filters, collapsing
 * headers, snapping carousels and bottom sheets. Each test builds a document from the fixtures,
 * opens it, moves it by offset or by touch, and compares frames with positions worked out from
 * paddings, spacings and sizes. The numbers therefore depend on each other and on a screen of 375
 * by 812: changing the grid or a tile's size shifts most of them. Frames are polled wherever a
 * scroll or an animation may still be going on.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../test';
import { block, box, drag, frameOf, openPage, scrollBodyTo, tile, times } from './fixtures';

const grid = { spacing: 8, padding: { top: 12, right: 12, bottom: 12, left: 12 } };
const staticHeader = { type: 'STATIC', title: 'Fruit', backgroundColor: 'YELLOW1' };
const header = (page: Page) => page.getByTestId('LumtorPage.Header.Container');
/**
 * Takes the first match, since measuring a locator with several matches would throw.
 */
const frame = (page: Page, id: string) => frameOf(page.getByTestId(id).first());

// Both list components have to give the same result, so each of these tests runs once for either.
for (const listComponent of ['FLASH_LIST', 'FLAT_LIST']) {
  test.describe(listComponent, () => {
    test('wraps rows and pins headings below the header', async ({ page }) => {
      const sections = times(4, (section) =>
        block(`section-${section}`, grid, [
          box(`heading-${section}`, { mainAxis: 40 }, { sticky: true }, 'GREEN3'),
          ...times(10, (index) => tile(section * 10 + index)),
        ]),
      );
      await openPage(page, {
        header: staticHeader,
        body: block('root', { listComponent }, sections),
      });
      await expect(page.getByTestId('tile-2')).toBeVisible();
      const { bottom: top } = await frameOf(header(page));
      // The padding of 12, the heading of 40 and the spacing of 8 put the first row 60 below the
      // header.
      expect(await frame(page, 'tile-0')).toMatchObject({ x: 12, y: top + 60, height: 150 });
      // A tile is (375 - 32) / 2 = 171.5 wide, so the second starts at 12 + 171.5 + 8 = 191.5,
      // rounded to 192.
      expect(await frame(page, 'tile-1')).toMatchObject({ x: 192, y: top + 60 });
      // One row further down: 60 + 150 + 8 = 218.
      expect(await frame(page, 'tile-2')).toMatchObject({ x: 12, y: top + 218 });

      // Looks inside the sticky wrapper, so that a heading in the normal flow is not taken for the
      // pinned one.
      const pinnedY = async (id: string) =>
        (await frameOf(page.getByTestId(`StickyItem.${id}`).getByTestId(id))).y;
      await scrollBodyTo(page, 300);
      await expect.poll(() => pinnedY('heading-0')).toBe(top);
      // A section is 854 high, so the next heading is 30 below the header and pushes by 10.
      await scrollBodyTo(page, 854 + 12 - 30);
      await expect.poll(() => pinnedY('heading-0')).toBe(top - 10);
      await scrollBodyTo(page, 1000);
      await expect.poll(() => pinnedY('heading-1')).toBe(top);
    });

    test('opens at its focused item', async ({ page }) => {
      const layout = {
        ...grid,
        listComponent,
        focusedItemId: 'tile-61',
        focusedItemOffset: 'HEADER_HEIGHT',
      };
      // The banner has another height than the rows, so the place of the focused item cannot be
      // found from its index alone.
      const children = [box('banner', { mainAxis: 333 }), ...times(100, tile)];
      await openPage(page, { header: staticHeader, body: block('root', layout, children) });
      await expect(page.getByTestId('tile-61')).toBeInViewport();
      const { bottom } = await frameOf(header(page));
      await expect.poll(async () => (await frame(page, 'tile-61')).y).toBe(bottom);
    });

    test('refetches the page when it is pulled down', async ({ page }) => {
      const fetches = await openPage(page, {
        body: block('root', { ...grid, listComponent }, times(20, tile)),
      });
      await expect(page.getByTestId('tile-0')).toBeVisible();
      // A pull of 40 is too short to refresh, so the count stays at the one fetch that opened the
      // page.
      await drag(page, [180, 200], [0, 40]);
      expect(fetches()).toBe(1);
      await drag(page, [180, 200], [0, 250]);
      await expect.poll(fetches).toBe(2);
    });
  });
}

test('a thousand tiles fill the screen everywhere with a bounded number of views', async ({
  page,
}) => {
  await openPage(page, { body: block('root', grid, times(1000, tile)) });
  const tiles = page.locator('[data-testid^="tile-"]');
  await expect(page.getByTestId('tile-0')).toBeVisible();
  // The 500 rows are 79,016 high in all, so 70,000 lies near the end; the last offset jumps back
  // up.
  for (const offset of [600, 1200, 5000, 30_000, 70_000, 40_000]) {
    await scrollBodyTo(page, offset);
    // Shows that the scroll has taken effect. Otherwise the tiles of the old position could pass
    // the check below.
    await expect(tiles.filter({ hasText: /^Product 0$/ })).not.toBeInViewport();
    await expect
      .poll(() =>
        page.evaluate(() =>
          [120, 400, 700].every((y) =>
            // One of two points 20 apart misses the gap between rows.
            [y, y + 20].some((at) =>
              document.elementFromPoint(90, at)?.closest('[data-testid^="tile-"]'),
            ),
          ),
        ),
      )
      .toBe(true);
    // Few views for a thousand tiles means that those out of sight are reused or removed.
    expect(await tiles.count()).toBeLessThan(40);
  }
});

test("a recycled tile shows its own product's count", async ({ page }) => {
  // Each tile gets a stepper for its own product, which replaces the plain text of the fixture.
  const withStepper = (index: number) => {
    const sellingUnitId = `product-${index}`;
    const operations = [{ type: 'ADD', sellingUnitId, quantity: 1, sellingUnitPrice: 100 }];
    const onIncrementPress = { actionType: 'MODIFY_CART', operationId: sellingUnitId, operations };
    const component = { type: 'STEPPER', sellingUnitId, showCollapsed: true, onIncrementPress };
    return { ...tile(index), zml: { zmlVersion: '0.1.0', component } };
  };
  await openPage(page, { body: block('root', grid, times(200, withStepper)) });
  const first = page.getByTestId('tile-0');
  await first.getByTestId('ProductTile.IncrementQuantityButton').click();
  await expect(first.getByTestId('ProductTile.BasketQuantity')).toHaveText('1');

  // A row takes 150 + 8 = 158, so this skips 40 rows. Tile 82 is in row 41, at 12 + 41 × 158 =
  // 6490, which is 170 below the new top.
  await scrollBodyTo(page, 158 * 40);
  await expect(page.getByTestId('tile-82')).toBeInViewport();
  // A view that kept the count of its former product would show it on one of these tiles.
  await expect(
    page
      .locator('[data-testid^="tile-"]:not([data-testid="tile-0"])')
      .getByTestId('ProductTile.BasketQuantity'),
  ).toHaveCount(0);
  // Back at the top the count has to return, so it must not be lost with the view that showed it.
  await scrollBodyTo(page, 0);
  await expect(first.getByTestId('ProductTile.BasketQuantity')).toHaveText('1');
});

test('a filter closes the gaps in a grid, and listeners receive the visible items', async ({
  page,
}) => {
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  const text = (markdown: unknown) => ({ type: 'RICH_TEXT', markdown });
  const onPress = {
    actionType: 'CALLBACK',
    callback: { expression: '() => view.few = !view.few' },
  };
  // Writes the keys of the visible items into the page's state, where the box named seen shows
  // them as text. That makes the listener's input readable from outside.
  const listener = {
    expression: '(change) => view.seen = change.visibleItems.map((token) => token.key).join()',
  };
  const toggle = box(
    'toggle',
    { mainAxis: 40 },
    {
      zml: {
        zmlVersion: '0.1.0',
        component: { type: 'TOUCHABLE', onPress, child: text('Filter') },
      },
    },
  );
  const seen = box(
    'seen',
    { mainAxis: 60 },
    {
      zml: { zmlVersion: '0.1.0', component: text({ expression: 'view.seen' }) },
    },
  );
  // Only the indexes 7 and 57 leave 7 when divided by 50. They are never hidden; the others follow
  // the filter.
  const tiles = times(100, (index) => ({
    ...tile(index),
    isHidden: index % 50 !== 7 && { expression: 'view.few' },
  }));
  const layout = { ...grid, viewabilityListeners: [{ onViewableItemsChanged: listener }] };
  const child = block('root', layout, [toggle, seen, block('tiles', { spacing: 8 }, tiles)]);
  await openPage(page, {
    body: { id: 'view', type: 'STATE_BOUNDARY', state: { few: false, seen: '' }, child },
  });
  await expect(page.getByTestId('seen')).toContainText('toggle,seen,tile-0,tile-1');

  await page.getByText('Filter').click();
  await expect(page.getByTestId('seen')).toHaveText('toggle,seen,tile-7,tile-57');
  const { y } = await frame(page, 'tile-7');
  // The tiles that remain share a row, with 57 in the right column at 192, although 49 hidden
  // tiles lie between them.
  expect(await frame(page, 'tile-57')).toMatchObject({ x: 192, y });
  await page.getByText('Filter').click();
  await expect(page.getByTestId('tile-7')).toBeInViewport();
  await expect(page.getByTestId('seen')).toContainText('toggle,seen,tile-0,tile-1');
  expect(errors).toEqual([]);
});

test('the default header collapses into its bar and expands again', async ({ page }) => {
  const image = {
    imageId: 'apples',
    height: 220,
    overlay: {
      position: 'BOTTOM',
      margin: 8,
      pageComponent: box('overlay', { mainAxis: 24, crossAxis: 120 }),
    },
  };
  const buttons = box('buttons', { mainAxis: 32, crossAxis: 64 }, {}, 'YELLOW1');
  await openPage(page, {
    header: { type: 'DEFAULT', title: 'Fresh fruit', image, buttons },
    body: block('root', grid, times(40, tile)),
  });
  // The title occurs twice, large and in the bar. This takes the parent of the first, as the
  // opacity is set there.
  const barTitle = header(page).getByText('Fresh fruit').first().locator('..');
  await expect(page.getByTestId('tile-0')).toBeVisible();
  await expect(barTitle).toHaveCSS('opacity', '0');
  // The list begins right below the expanded header, apart from the grid's padding of 12.
  expect((await frame(page, 'tile-0')).y).toBe((await frameOf(header(page))).bottom + 12);

  // They move in the same frame, so the header never lags behind or covers the first row.
  const largeTitle = page.getByRole('heading', { name: 'Fresh fruit' });
  // Scrolls and measures within one call, so no frame can be drawn in between. A title that was
  // moved later, by a scroll event, would give 0 here.
  const moved = await largeTitle.evaluate((title) => {
    let scroller = title as HTMLElement;
    // Climbs from the title to the nearest ancestor that scrolls, which only exists if the header
    // lies inside the list.
    while (getComputedStyle(scroller).overflowY !== 'auto') {
      scroller = scroller.parentElement as HTMLElement;
    }
    const { top } = title.getBoundingClientRect();
    scroller.scrollTop += 50;
    const distance = top - title.getBoundingClientRect().top;
    scroller.scrollTop = 0;
    return distance;
  });
  expect(moved).toBe(50);

  // The drag starts on the image: the header lets it through to the list.
  await drag(page, [180, 200], [0, -190]);
  await expect.poll(async () => (await frame(page, 'tile-0')).y).toBeLessThan(200);
  await scrollBodyTo(page, 400);
  await expect(barTitle).toHaveCSS('opacity', '1');
  await scrollBodyTo(page, 0);
  await expect(barTitle).toHaveCSS('opacity', '0');
});

test('a card stack and a row snap to the next item', async ({ page }) => {
  const colors = ['GREEN1', 'YELLOW1', 'BLUE1', 'RED1'];
  // The right inset is 375 - 276 = 99, which is what a card of 260 at 16 leaves free. The last
  // card can thus also come to rest at the left.
  const scrollAnimationStyle = {
    width: 260,
    spacing: 20,
    scaleDecrement: 0.05,
    contentInset: { left: 16, right: 'CONTAINER_WIDTH - 276' },
  };
  const stack = block(
    'stack',
    { axis: 'HORIZONTAL', scrollAnimationStyle },
    times(6, (index) => box(`card-${index}`, { mainAxis: 260 }, {}, colors[index % 4])),
    { size: { mainAxis: 160 } },
  );
  const row = block(
    'row',
    {
      axis: 'HORIZONTAL',
      spacing: 10,
      pagination: { interval: 150, disableIntervalMomentum: true },
    },
    times(12, (index) => box(`item-${index}`, { mainAxis: 140 })),
    { size: { mainAxis: 100 } },
  );
  await openPage(page, {
    header: { type: 'ZML', component: box('search', { mainAxis: 56 }, {}, 'GREY2') },
    body: block('root', { spacing: 16 }, [stack, row]),
  });
  await expect(page.getByTestId('card-1')).toBeVisible();
  // One step of 20 to the right, and shrunk by 13 about its centre.
  await expect.poll(async () => (await frame(page, 'card-1')).width).toBe(247);
  // 16 for the inset, 20 for the step and half of the 13 make 42.5. The frame is rounded, and -0.5
  // digits allow a difference of about 1.6.
  expect((await frame(page, 'card-1')).x).toBeCloseTo(42.5, -0.5);

  await drag(page, [250, (await frame(page, 'card-0')).y + 80], [-190, 0]);
  // The next card takes the first place and grows back to its full width.
  await expect.poll(() => frame(page, 'card-1')).toMatchObject({ x: 16, width: 260 });

  // The interval of 150 is an item of 140 plus the spacing of 10. A drag of 110 does not reach the
  // next item, so the row has to travel the rest by itself.
  await drag(page, [250, (await frame(page, 'item-0')).y + 50], [-110, 0]);
  await expect.poll(async () => (await frame(page, 'item-1')).x).toBe(0);
});

test.describe('a bottom sheet', () => {
  const sheet = (rows: number) => ({
    presentation: { type: 'BOTTOM_SHEET', footer: box('footer', { mainAxis: 64 }, {}, 'RED1') },
    body: block(
      'root',
      grid,
      times(rows, (index) => box(`row-${index}`, { mainAxis: 60 }, {}, 'GREY1')),
    ),
  });
  const content = (page: Page) => page.getByTestId('LumtorPageBottomSheet.Content');

  test('is as tall as its content, above its footer', async ({ page }) => {
    await openPage(page, sheet(3), { presentationMode: 'MODAL_OVER_CONTEXT' });
    await expect(content(page)).toBeVisible();
    // The distance between the end of the content and the footer: 0 means neither a gap nor an
    // overlap.
    await expect
      .poll(async () => (await frame(page, 'footer')).y - (await frameOf(content(page))).bottom)
      .toBe(0);
    // Three rows of 60, two spacings of 8 and twice the padding of 12 make 220.
    expect((await frameOf(content(page))).height).toBe(220);
    expect((await frame(page, 'footer')).height).toBe(64);
  });

  // Without a height, the 14 rows need 968, more than the screen has, and the sheet stops 24 below
  // the top. With 400, it starts at 812 - 64 - 400 = 348.
  for (const [height, top] of [
    [undefined, 24],
    [400, 812 - 64 - 400],
  ] as const) {
    test(`of height ${height} scrolls to its end and back, then closes`, async ({ page }) => {
      const { body, presentation } = sheet(14);
      await openPage(page, {
        body,
        header: { type: 'DEFAULT', title: 'Options' },
        presentation: { ...presentation, height },
      });
      const first = page.getByTestId('row-0');
      const last = page.getByTestId('row-13');
      // A list may still be moving after the drag. Another one at its top would pull the sheet down.
      const dragUntil = (from: number, to: number, isDone: () => Promise<void>) =>
        expect(async () => {
          await drag(page, [180, from], [0, to - from]);
          // Gives the list up to a second to settle before the next drag, within the 15 seconds
          // for all of them.
          await expect(isDone).toPass({ timeout: 1000 });
        }).toPass({ timeout: 15_000 });

      await expect.poll(async () => (await frameOf(content(page))).y).toBe(top);
      // The resting place of the first row, kept to tell later whether the list has come all the
      // way back.
      const { y } = await frameOf(first);
      await dragUntil(700, 400, async () =>
        expect((await frameOf(last)).bottom).toBeLessThanOrEqual((await frame(page, 'footer')).y),
      );
      await dragUntil(400, 600, async () =>
        expect((await frameOf(first)).y).toBeGreaterThanOrEqual(y),
      );
      // The first row must not stay below its old place either, as it would if the drag had also
      // pulled the sheet down.
      await expect.poll(async () => (await frameOf(first)).y).toBe(y);
      // Only now, with the list at its start, does the drag close the sheet. It begins 60 below
      // the sheet's top, so at 84 or at 408.
      await dragUntil(top + 60, 800, () => expect(content(page)).toBeHidden({ timeout: 1000 }));
    });
  }
});
