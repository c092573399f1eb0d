import { bridge, hostBridge } from 'lumtor-store-platform';
import { createHost, launches } from '../host';
import { initialNavigationState, tabIds, visibleViewIds } from '../navigation';
import { readSettings } from '../settings';

const settled = () => new Promise((resolve) => setImmediate(resolve));

const host = createHost(hostBridge, readSettings(new URL('http://shop')));
const { shown } = host;
beforeEach(() => shown.update(() => initialNavigationState));

const after = async (api: string, event: string, data: unknown) => {
  bridge.emit(`rov.evovovodore.${api}.ern.api.event.${event}`, { data });
  await settled();
  return shown.get();
};

const page = (kind: string, details: object) => [{ kind: 'page', page: { kind, details } }];
const serverPage = (pageId: string, requestParams: unknown) => [
  { props: { pageId, requestParams } },
];

it.each<[api: string, event: string, data: unknown, screens: unknown]>([
  ['shoppingapi', 'showPdp', { articleId: 'milk' }, serverPage('product', { id: 'milk' })],
  ['shoppingapi', 'showAlternatives', { articleId: 'a' }, serverPage('alternatives', { id: 'a' })],
  [
    'shoppingapi',
    'openDeeplink',
    { target: 'page/category?id=fruit' },
    serverPage('category', 'id=fruit'),
  ],
  [
    'shoppingapi',
    'openDeeplink',
    { target: 'sheet/recipe' },
    [{ transparent: true, keepsTabBar: false }],
  ],
  [
    'shoppingapi',
    'openDeeplink',
    { target: 'deliveries-list/delivery-detail;id=7' },
    page('delivery', { link: 'deliveries-list/delivery-detail;id=7' }),
  ],
  [
    'designsystemapi',
    'openTarget',
    { target: 'delivery-slots' },
    page('slots', { link: 'delivery-slots' }),
  ],
  [
    'persistedfullscreenoverlayapi',
    'openDeeplink',
    'https://example.com',
    [{ page: { externalUrl: 'https://example.com' } }],
  ],
  [
    'designsystemapi',
    'openLumtorPage',
    { pageId: 'offers', params: { week: 3 } },
    [{ kind: 'root', props: { pageId: 'offers', requestParams: { week: 3 } } }],
  ],
])('%s %s %j opens the right screen', async (api, event, data, screens) => {
  expect((await after(api, event, data)).screens).toMatchObject(screens as object[]);
});

it('ignores a deep link without a target, with a warning', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect((await after('shoppingapi', 'openDeeplink', {})).screens).toEqual([]);
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('invalid target'));
  warn.mockRestore();
});

it('closes a view by its id, then opens its link', async () => {
  host.openRoot('Recipe', { viewId: 'recipe' });
  host.openRoot('Tip', { viewId: 'tip' });
  const { screens } = await after('designsystemapi', 'close', {
    viewId: 'recipe',
    target: 'slots',
  });
  expect(screens).toMatchObject([{ viewId: 'tip' }, { page: { kind: 'slots' } }]);
  expect((await after('shoppingapi', 'onPageDismiss', { viewId: 'tip' })).screens).toHaveLength(1);
});

it.each<[dismiss: object, left: string]>([
  [{ viewId: 'c' }, 'ab'],
  [{ viewId: 'c', popCount: 2 }, 'a'],
  [{ viewId: 'b', popCount: 9 }, 'c'],
  [{ viewId: 'c', popToId: 'a' }, 'a'],
  [{ viewId: 'c', popToId: 'shop' }, ''],
  [{ viewId: 'c', popToId: 'unknown' }, 'ab'],
  [{ viewId: 'closed', popCount: 2 }, 'abc'],
])('dismissing %j of the pages a, b and c leaves "%s"', async (dismiss, left) => {
  for (const viewId of 'abc') host.openRoot('Page', { viewId });
  const { screens } = await after('shoppingapi', 'onPageDismiss', dismiss);
  expect(screens.map(({ viewId }) => viewId).join('')).toBe(left);
});

it('mounts and unmounts the dialog overlay', async () => {
  const request = (name: string) => `rov.evovovodore.navigationapi.ern.api.request.${name}`;
  await bridge.send(request('navigate'), { data: { path: 'FullScreenOverlay' } });
  expect(shown.get().overlay).toBe(true);
  await bridge.send(request('back'), { data: undefined });
  expect(shown.get().overlay).toBe(false);
});

it('shows the toast, the snackbar and the badge total', async () => {
  await after('designsystemapi', 'showToast', { message: 'Saved', duration: 3 });
  await after('shoppingapi', 'onShowSnackbar', { message: 'Offers', pageId: 'offers' });
  expect(await after('coreapi', 'cartTotalPrice', 388)).toMatchObject({
    toast: { message: 'Saved', seconds: 3 },
    snackbar: { message: 'Offers', pageId: 'offers' },
    badgeTotal: 388,
  });
  expect((await after('shoppingapi', 'onHideSnackbar', {})).snackbar).toBeUndefined();
});

it('passes a link to the mini-app that claimed it', () => {
  host.onLink(/^test-recipe\/(\w+)/, ([, id]) => host.openRoot('Recipe', { id }));
  host.openLink('test-recipe/jam');
  expect(shown.get().screens).toMatchObject([{ name: 'Recipe', props: { id: 'jam' } }]);
  host.closeRoot('Recipe');
  expect(shown.get().screens).toEqual([]);
});

it('keeps the view under a transparent screen visible', () => {
  host.openRoot('Sheet', { viewId: 'first' }, { transparent: true });
  expect(visibleViewIds(shown.get())).toEqual(['shop', 'first']);
  host.openRoot('Page', { viewId: 'page' });
  host.openRoot('Sheet', { viewId: 'second' }, { transparent: true });
  expect(visibleViewIds(shown.get())).toEqual(['page', 'second']);
});

it('brings a tab back as it was left, until the customer taps it again or code selects it', () => {
  const open = () => shown.get().screens.map(({ viewId }) => viewId);
  const openCategory = () => {
    host.openRoot('Page', { viewId: 'category' }, { keepsTabBar: true });
    host.openRoot('Sheet', { viewId: 'sheet' }, { transparent: true });
    host.selectTab('basket');
    expect(open()).toEqual([]);
  };
  openCategory();
  host.openRoot('Page', { viewId: 'product' }, { keepsTabBar: true });
  host.tapTab('shop');
  expect(open()).toEqual(['category']);
  host.tapTab('basket');
  expect(open()).toEqual(['product']);
  host.tapTab('basket');
  expect(open()).toEqual([]);
  host.selectTab('shop');
  expect(open()).toEqual([]);

  openCategory();
  host.closeView('category');
  host.tapTab('shop');
  expect(open()).toEqual([]);
});

it('has unique launch titles, and at most one root per tab', () => {
  const titles = launches.map(({ title }) => title);
  expect(titles).toEqual([...new Set(titles)]);
  for (const id of tabIds) {
    const roots = launches.filter(({ tab }) => tab === id).map(({ root }) => root);
    expect(new Set(roots).size).toBeLessThanOrEqual(1);
  }
});

it('thanks for a paid tip in a root of its own once the delivery root has gone', async () => {
  const runner = { runnerFirstName: 'Sami' };
  const paid = { consumer: 'DELIVERY', consumerData: runner };
  const thanks = [{ props: { state: 'TIP_CONFIRMATION', runner } }];
  expect((await after('paymentsapi', 'checkoutSuccess', paid)).screens).toMatchObject(thanks);
  expect((await after('paymentsapi', 'checkoutSuccess', paid)).screens).toHaveLength(1);
});
