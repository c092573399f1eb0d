import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../test';
import {
  block,
  box,
  drag,
  frameOf,
  getBodyList,
  openPage,
  scrollBodyTo,
  slotWith,
  times,
} from './fixtures';

/** Scrolls frame by frame, as a finger does. Returns how far each step moved what is in view. */
const scrollBySteps = async (page: Page, steps: number, distance: number) =>
  (await getBodyList(page)).evaluate(
    async (list, [count, top]) => {
      const getRow = () => document.elementFromPoint(100, 400)?.closest('[data-testid^="row-"]');
      const moves: number[] = [];
      for (let step = 0; step < count; step++) {
        const row = getRow();
        const before = row?.getBoundingClientRect().top ?? Number.NaN;
        list.scrollTop += top;
        await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
        moves.push(Math.round((row?.getBoundingClientRect().top ?? Number.NaN) - before));
      }
      return { height: list.scrollHeight, moves: [...new Set(moves)] };
    },
    [steps, distance] as const,
  );

const scrollUp = (page: Page, steps: number) => scrollBySteps(page, steps, -30);

const getOffset = async (page: Page) =>
  (await getBodyList(page)).evaluate((list) => list.scrollTop);

const reload = (text: string) => ({
  zml: {
    zmlVersion: '0.1.0',
    component: {
      type: 'TEXT_BUTTON',
      title: text,
      onPress: { actionType: 'RELOAD', suspenseId: 'slot' },
    },
  },
});

const loadSlot = async (page: Page, reloadButton: Locator, children: object[]) => {
  const json = block('content', {}, children);
  await page.route('**/pages/slot*', (route) => route.fulfill({ json }));
  await reloadButton.click();
};

test('a long page knows the sizes of its rows, so a jump and scrolling back skip nothing', async ({
  page,
}) => {
  const rows = times(200, (index) => box(`row-${index}`, { mainAxis: index % 2 ? 300 : 40 }));
  await openPage(page, { body: block('root', {}, rows) });
  await expect(page.getByTestId('row-0')).toBeVisible();
  await scrollBodyTo(page, 25_000);
  await expect(page.getByTestId('row-148')).toBeInViewport();
  expect(await scrollUp(page, 60)).toEqual({ height: 34_000, moves: [30] });
});

for (const listComponent of ['FLASH_LIST', 'FLAT_LIST']) {
  test(`${listComponent}: a slot that loads above what is in view moves nothing`, async ({
    page,
  }) => {
    const rows = times(60, (index) =>
      box(`row-${index}`, { mainAxis: index % 2 ? 150 : 80 }, reload(`Reload ${index}`)),
    );
    rows[10] = { ...rows[10], sticky: true } as never;
    const slot = slotWith(box('placeholder', { mainAxis: 60 }));
    await openPage(page, { body: block('root', { listComponent }, [slot, ...rows]) });

    const load = (reloadButton: Locator, name: string, count: number) => {
      const offers = times(count, (index) => box(`${name}-${index}`, { mainAxis: 90 }));
      return loadSlot(page, reloadButton, offers);
    };

    // At the very top, one sees what has loaded.
    await load(page.getByText('Reload 0', { exact: true }), 'offer', 3);
    await expect(page.getByTestId('offer-0')).toBeInViewport();

    await scrollBodyTo(page, 1500);
    const row = page.getByTestId('row-13');
    await expect(row).toBeInViewport();
    const { y } = await frameOf(row);
    await load(row.getByText('Reload 13'), 'deal', 9);
    const rowHeights = 30 * (80 + 150);
    await expect.poll(async () => (await scrollUp(page, 0)).height).toBe(rowHeights + 9 * 90);
    expect((await frameOf(row)).y).toBe(y);
    const pinned = page.getByTestId('StickyItem.row-10');
    await expect.poll(async () => (await frameOf(pinned)).y).toBe(0);
    expect((await scrollUp(page, 20)).moves).toEqual([30]);
    await scrollBodyTo(page, 0);
    await expect(page.getByTestId('deal-0')).toBeInViewport();
  });
}

test('what loads below a title is in view while the title is', async ({ page }) => {
  const rows = times(60, (index) =>
    box(`row-${index}`, { mainAxis: 80 }, reload(`Reload ${index}`)),
  );
  await openPage(page, {
    header: { type: 'DEFAULT', title: 'Offers' },
    body: block('root', {}, [slotWith(block('content', {}, [])), ...rows]),
  });
  await expect(page.getByTestId('row-0')).toBeVisible();
  await scrollBodyTo(page, 8);
  const { y } = await frameOf(page.getByTestId('row-0'));
  const offers = times(3, (index) => box(`offer-${index}`, { mainAxis: 90 }));
  await loadSlot(page, page.getByText('Reload 0', { exact: true }), offers);
  await expect(page.getByTestId('offer-2')).toBeInViewport();
  expect((await frameOf(page.getByTestId('offer-0'))).y).toBe(y);
  expect(await getOffset(page)).toBe(8);
});

for (const [type, offset] of [
  ['DEFAULT', 120],
  ['STATIC', 70],
] as const) {
  test(`what loads behind the bar of a ${type} header moves nothing`, async ({ page }) => {
    const rows = times(60, (index) =>
      box(`row-${index}`, { mainAxis: 80 }, reload(`Reload ${index}`)),
    );
    await openPage(page, {
      header: { type, title: 'Offers' },
      body: block('root', {}, [slotWith(box('placeholder', { mainAxis: 60 })), ...rows]),
    });
    await expect(page.getByTestId('row-0')).toBeVisible();
    await scrollBodyTo(page, offset);
    const row = page.getByTestId('row-2');
    const { y } = await frameOf(row);
    const offers = times(3, (index) => box(`offer-${index}`, { mainAxis: 90 }));
    await loadSlot(page, row.getByText('Reload 2'), offers);
    await expect.poll(() => getOffset(page)).toBe(offset + 3 * 90 - 60);
    expect((await frameOf(row)).y).toBe(y);
    await scrollBodyTo(page, 0);
    await expect(page.getByTestId('offer-0')).toBeInViewport({ ratio: 1 });
  });
}

test('a slot that loads above while one scrolls moves nothing', async ({ page }) => {
  const offers = times(6, (index) => box(`offer-${index}`, { mainAxis: 70 }));
  await page.route('**/pages/slot*', async (route) => {
    await expect.poll(() => getOffset(page)).toBeGreaterThan(100);
    return route.fulfill({ json: block('offers', {}, offers) });
  });
  const rows = times(60, (index) => box(`row-${index}`, { mainAxis: 80 }));
  const onMount = { actionType: 'RELOAD', suspenseId: 'slot' };
  await openPage(page, {
    body: block('root', {}, [slotWith(box('placeholder', { mainAxis: 60 })), ...rows], { onMount }),
  });
  await expect(page.getByTestId('row-0')).toBeVisible();
  const { height, moves } = await scrollBySteps(page, 150, 6);
  expect(height).toBe(6 * 70 + 60 * 80);
  // A step that coincides with the correction of the offset can be lost, but only that one.
  expect(moves.filter((move) => move !== 0)).toEqual([-6]);
  const loaded = 6 * 70 - 60;
  expect(await getOffset(page)).toBeGreaterThanOrEqual(149 * 6 + loaded);
});

/** Roughly by as much as the finger moves. What changes at the top measures 150 points or more. */
const expectDragToScroll = async (page: Page, name: string) => {
  const offset = await getOffset(page);
  await drag(page, [100, 750], [0, -200], 100);
  const distance = (await getOffset(page)) - offset;
  expect(distance, name).toBeGreaterThan(150);
  expect(distance, name).toBeLessThan(250);
};

test('whatever changes at the top of a page, the next drag skips nothing', async ({ page }) => {
  const accordion = (header: string, body: string) => ({
    zml: {
      zmlVersion: '0.1.0',
      component: {
        type: 'ACCORDION',
        items: [
          {
            header: { type: 'RICH_TEXT', markdown: header },
            body: { type: 'CONTAINER', height: 150, child: { type: 'RICH_TEXT', markdown: body } },
          },
        ],
      },
    },
  });
  const offer = (index: number) => box(`offer-${index}`, { mainAxis: 60 });
  const rows = times(60, (index) =>
    box(`row-${index}`, { mainAxis: 80 }, reload(`Reload ${index}`)),
  );
  await openPage(page, {
    header: { type: 'ZML', component: box('header', {}, accordion('Delivery', 'Tomorrow')) },
    body: block('root', {}, [
      slotWith(offer(9)),
      box('terms', {}, accordion('Terms', 'Until Sunday')),
      box('heading', { mainAxis: 40 }),
      ...rows,
    ]),
  });

  const open = async (header: string, body: string) => {
    await page.getByText(header).first().click();
    await expect(page.getByText(body).first()).toBeInViewport({ ratio: 1 });
  };
  const load = (offers: object[]) =>
    loadSlot(page, page.getByText('Reload 0', { exact: true }), offers);
  const changes = {
    'nothing changes': async () => {},
    'the header grows': () => open('Delivery', 'Tomorrow'),
    'an accordion opens': () => open('Terms', 'Until Sunday'),
    'offers load': async () => {
      await load(times(10, offer));
      await expect(page.getByTestId('offer-0')).toBeInViewport();
    },
    'offers go': async () => {
      await load([offer(9)]);
      await expect(page.getByTestId('offer-0')).toHaveCount(0);
    },
  };
  for (const [name, change] of Object.entries(changes)) {
    await scrollBodyTo(page, 0);
    await change();
    await expectDragToScroll(page, name);
  }
});

test('rows that come back in another order leave the offset as it is', async ({ page }) => {
  const row = (index: number) =>
    box(`row-${index}`, { mainAxis: index % 2 ? 150 : 80 }, reload(`Reload ${index}`));
  const orders = {
    mixed: times(61, (index) => (index * 37 + 11) % 61),
    reversed: times(60, (index) => 59 - index),
    'halves swapped': times(61, (index) => (index + 30) % 61),
  };
  await openPage(page, {
    body: block('root', {}, [slotWith(block('content', {}, times(60, row)))]),
  });
  for (const [name, order] of Object.entries(orders)) {
    await scrollBodyTo(page, 120);
    await loadSlot(page, page.getByText(/^Reload/).nth(2), order.map(row));
    await expect(page.getByTestId(`row-${order[2]}`)).toBeInViewport();
    expect(await getOffset(page), name).toBe(120);
    await expectDragToScroll(page, name);
  }
});
