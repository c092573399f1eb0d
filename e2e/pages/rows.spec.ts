import type { Page } from '@playwright/test';
import { expect, test } from '../test';
import { block, box, frameOf, openPage, scrollBodyTo, slotWith, times } from './fixtures';

const controls = (name: string) => ({
  zml: {
    zmlVersion: '0.1.0',
    component: {
      type: 'STACK',
      children: [
        { type: 'TOGGLE', accessibilityLabel: name },
        {
          type: 'ACCORDION',
          items: [
            {
              header: { type: 'RICH_TEXT', markdown: `More about ${name}` },
              body: { type: 'RICH_TEXT', markdown: `Details of ${name}` },
            },
          ],
        },
      ],
    },
  },
});

const toggle = (page: Page, id: string) => page.getByTestId(id).getByRole('switch');

for (const listComponent of ['FLASH_LIST', 'FLAT_LIST']) {
  test(`${listComponent}: each row keeps its own switch and accordion`, async ({ page }) => {
    const rows = times(120, (index) =>
      box(
        `row-${index}`,
        { mainAxis: 100 },
        {
          ...controls(`row ${index}`),
          viewComponentType: index < 60 ? 'row' : undefined,
          sticky: index === 1,
        },
      ),
    );
    await openPage(page, { body: block('root', { listComponent }, rows) });
    const isOn = (id: string) => expect(toggle(page, id).first()).toBeChecked();
    await toggle(page, 'row-1').click();
    await page.getByText('More about row 1', { exact: true }).first().click();
    await isOn('row-1');

    // Pinned, the row is a copy of itself.
    await scrollBodyTo(page, 200);
    const pinned = page.getByTestId('StickyItem.row-1');
    await expect.poll(async () => (await frameOf(pinned)).y).toBe(0);
    await expect(pinned.getByRole('switch')).toBeChecked();
    await expect(pinned.getByText('Details of row 1')).toBeVisible();

    await scrollBodyTo(page, 7000);
    await toggle(page, 'row-72').click();
    await isOn('row-72');
    for (const top of [1000, 3000, 5000, 9000, 11_000]) {
      await scrollBodyTo(page, top);
      const row = page.getByTestId(`row-${top / 100 + 3}`);
      await expect(row).toBeInViewport();
      await expect(row.getByRole('switch')).not.toBeChecked();
      const others = page.locator('[data-testid^="row-"]:not([data-testid="row-1"])');
      await expect(others.getByText('Details of')).toHaveCount(0);
    }
    await scrollBodyTo(page, 7000);
    await isOn('row-72');
    await pinned.getByRole('switch').click();
    await scrollBodyTo(page, 0);
    await expect(toggle(page, 'row-1').first()).not.toBeChecked();
  });

  test(`${listComponent}: each carousel keeps its position until it has new cards`, async ({
    page,
  }) => {
    const carousel = (row: number, card = 'card') =>
      block(
        `carousel-${row}`,
        { axis: 'HORIZONTAL', listComponent },
        times(10, (index) => box(`${card}-${row}-${index}`, { mainAxis: 200 })),
        {
          onMount: row === 31 ? { actionType: 'RELOAD', suspenseId: 'slot' } : undefined,
          size: { mainAxis: 200 },
        },
      );
    const slot = slotWith(block('content', {}, [carousel(0), carousel(1)]));
    await page.route('**/pages/slot*', (route) =>
      route.fulfill({ json: block('content', {}, [carousel(0), carousel(1, 'new')]) }),
    );
    await openPage(page, {
      body: block('root', {}, [slot, ...times(38, (index) => carousel(index + 2))]),
    });
    const x = async (id: string) => (await frameOf(page.getByTestId(id))).x;
    await expect(page.getByTestId('card-1-0')).toBeVisible();
    for (const row of [0, 1]) {
      // Unlike a drag, the wheel has no momentum.
      await page.mouse.move(300, 100 + 200 * row);
      await page.mouse.wheel(200, 0);
      await expect.poll(() => x(`card-${row}-1`)).toBeLessThan(100);
    }
    await page.waitForTimeout(500);
    const position = await x('card-0-1');

    const fetched = page.waitForResponse('**/pages/slot*');
    await scrollBodyTo(page, 6000);
    await fetched;
    await expect.poll(() => x('card-31-0')).toBe(0);
    await expect(page.getByTestId('card-0-0')).toHaveCount(0);
    await scrollBodyTo(page, 0);
    // Browsers round scroll positions.
    await expect.poll(async () => Math.abs((await x('card-0-1')) - position)).toBeLessThan(2);
    expect(await x('new-1-0')).toBe(0);
  });
}

const control = (id: string, component: object, fields: object = {}) =>
  box(id, { mainAxis: 50 }, { zml: { zmlVersion: '0.1.0', component }, ...fields });
const button = (title: string, change: string) =>
  control(title, {
    type: 'TEXT_BUTTON',
    title,
    onPress: { actionType: 'CALLBACK', callback: { expression: `() => ${change}` } },
  });

const isHidden = { expression: '!filter.isOpen' };
const panels: Record<string, (child: object) => object> = {
  component: (child) => control('panel', child, { isHidden }),
  container: (child) =>
    control('row', { type: 'STACK', children: [{ type: 'CONTAINER', child, isHidden }] }),
  modal: (child) =>
    control('row', { type: 'MODAL', isVisible: { expression: 'filter.isOpen' }, child }),
};
for (const [kind, panel] of Object.entries(panels)) {
  test(`a switch that closes its own ${kind} does not come back on after it was cleared`, async ({
    page,
  }) => {
    await openPage(page, {
      body: {
        id: 'filter',
        type: 'STATE_BOUNDARY',
        state: { isOpen: true, isVegan: false },
        child: block('root', {}, [
          button('Open', 'filter.isOpen = true'),
          button('Clear', 'filter.isVegan = false'),
          panel({
            type: 'TOGGLE',
            value: { expression: 'filter.isVegan' },
            onChange: { expression: '(isOn) => { filter.isVegan = isOn; filter.isOpen = false; }' },
          }),
        ]),
      },
    });
    const filter = page.getByRole('switch');
    await filter.click();
    await expect(filter).toHaveCount(0);
    await page.getByText('Clear').click();
    await page.getByText('Open').click();
    await expect(filter).not.toBeChecked();
  });
}

for (const [kind, fields] of Object.entries({
  bound: { value: { expression: 'filter.isVegan' } },
  unbound: {},
})) {
  test(`in a modal, a ${kind} switch stays on when it gives the list another key`, async ({
    page,
  }) => {
    const child = {
      type: 'TOGGLE',
      ...fields,
      onChange: { expression: '(isOn) => { filter.isVegan = isOn; }' },
    };
    await openPage(page, {
      body: {
        id: 'filter',
        type: 'STATE_BOUNDARY',
        state: { isVegan: false },
        child: block('root', { listKey: { expression: "filter.isVegan ? 'vegan' : 'all'" } }, [
          control('row', { type: 'MODAL', isVisible: true, child }),
          box('vegan', { mainAxis: 50 }, { isHidden: { expression: '!filter.isVegan' } }),
        ]),
      },
    });
    const filter = page.getByRole('switch');
    await filter.click();
    await expect(page.getByTestId('vegan')).toBeVisible();
    await expect(filter).toBeChecked();
    await filter.click();
    await expect(page.getByTestId('vegan')).toHaveCount(0);
    await expect(filter).not.toBeChecked();
  });
}

test('a slot that is fetched again shows its values, and leaves its accordions open', async ({
  page,
}) => {
  const onChange = {
    expression: "() => onZMLAction({ actionType: 'RELOAD', suspenseId: 'slot' })",
  };
  const refused = control('refused', { type: 'TOGGLE', value: false, onChange });
  const late = control('late', { type: 'TOGGLE', value: false });
  const child = block('content', {}, [refused, late, box('more', {}, controls('slot'))]);
  let requests = 0;
  await page.route('**/pages/slot*', async (route) => {
    requests++;
    if (requests === 1) {
      await toggle(page, 'late').click();
      // A switch reports its change once its thumb has stopped.
      await page.waitForTimeout(400);
      const otherRequest = page.waitForRequest('**/pages/other*');
      await page.getByText('Load other').click();
      await otherRequest;
    }
    return route.fulfill({ json: child });
  });
  const suspenseId = 'other';
  const other = { id: 'other', type: 'SUSPENSE', suspenseId, pageConfig: { id: 'other' } };
  const load = button('Load other', "onZMLAction({ actionType: 'RELOAD', suspenseId: 'other' })");
  await openPage(page, { body: block('root', {}, [load, other, slotWith(child)]) });
  await page.getByText('More about slot').click();
  for (const count of [1, 2]) {
    await toggle(page, 'refused').click();
    await expect.poll(() => requests).toBe(count);
    await expect(toggle(page, 'refused')).not.toBeChecked();
    // Set while the slot was loading, it was part of the second request only.
    await expect(toggle(page, 'late')).toBeChecked({ checked: count === 1 });
  }
  await expect(page.getByText('Details of slot')).toBeVisible();
});

test('a carousel with another list key or with new cards starts at its beginning', async ({
  page,
}) => {
  const cards = ['fruit', 'tea'].flatMap((kind) =>
    times(10, (index) =>
      box(
        `${kind}-${index}`,
        { mainAxis: 200 },
        { isHidden: { expression: `shelf.kind !== '${kind}'` } },
      ),
    ),
  );
  const layout = { axis: 'HORIZONTAL', listKey: { expression: 'shelf.key' } };
  await openPage(page, {
    body: {
      id: 'shelf',
      type: 'STATE_BOUNDARY',
      state: { key: 'a', kind: 'fruit' },
      child: block('root', {}, [
        button('Key a', "shelf.key = 'a'"),
        button('Key b', "shelf.key = 'b'"),
        button('Tea', "shelf.kind = 'tea'"),
        block('carousel', layout, cards, { size: { mainAxis: 200 } }),
      ]),
    },
  });
  const scroll = async () => {
    const { x, y } = await frameOf(page.getByTestId('fruit-0'));
    await page.mouse.move(x + 100, y + 100);
    await page.mouse.wheel(700, 0);
    await expect.poll(async () => (await frameOf(page.getByTestId('fruit-4'))).x).toBe(100);
  };
  await scroll();
  for (const key of ['Key b', 'Key a']) {
    await page.getByText(key).click();
    await expect(page.getByTestId('fruit-0')).toBeInViewport({ ratio: 1 });
  }
  // A list scrolls to its last position right after it has loaded.
  await page.waitForTimeout(300);
  await expect(page.getByTestId('fruit-0')).toBeInViewport({ ratio: 1 });
  await scroll();
  await page.getByText('Tea').click();
  await expect(page.getByTestId('tea-0')).toBeInViewport({ ratio: 1 });
});
