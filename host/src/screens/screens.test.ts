/*
 * Sends events and requests over the bridge as the mini-apps would, and checks what serveScreens
 * makes of them in the Shown store. One host and one store serve all tests, and the store is reset
 * before each. The counter behind generated view ids is not reset, so the expectations leave those
 * ids out.
 */
import { bridge, hostBridge } from 'lumtor-store-platform';
import { createStore } from '../state';
import { nothingShown, type Shown } from './Screen';
import { serveScreens } from './serveScreens';

/**
 * Lets promise callbacks that are already waiting run before the store is read.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

const shown = createStore<Shown>(nothingShown);
const host = serveScreens(hostBridge, shown);
beforeEach(() => shown.update(() => nothingShown));

/**
 * Emits one event and gives back the state that it led to; state from earlier calls in the same
 * test is still in it.
 */
const after = async (api: string, event: string, data: unknown) => {
  bridge.emit(`rov.evovovodore.${api}.ern.api.event.${event}`, { data });
  await settled();
  return shown.get();
};

/**
 * Matches a stack that holds just this one page.
 */
const page = (title: string, ...details: [string, string][]) => [
  { kind: 'page', page: { title, details } },
];

it.each<[api: string, event: string, data: unknown, screens: unknown]>([
  ['shoppingapi', 'showPdp', { articleId: 'milk' }, page('Product', ['Product', 'milk'])],
  ['shoppingapi', 'showAlternatives', { articleId: 'a' }, page('Alternatives', ['Product', 'a'])],
  [
    'shoppingapi',
    'openDeeplink',
    { target: 'deliveries-list/delivery-detail;id=7' },
    page('Your delivery', ['Link', 'deliveries-list/delivery-detail;id=7']),
  ],
  [
    'designsystemapi',
    'openTarget',
    { target: 'delivery-slots' },
    page('Delivery time', ['Link', 'delivery-slots']),
  ],
  [
    'persistedfullscreenoverlayapi',
    'openDeeplink',
    'https://example.com',
    [{ page: { link: 'https://example.com' } }],
  ],
  [
    'designsystemapi',
    'openLumtorPage',
    { pageId: 'offers', params: { week: 3 } },
    [{ kind: 'root', properties: { pageId: 'offers', requestParams: { week: 3 } } }],
  ],
  ['shoppingapi', 'openDeeplink', {}, []],
])('%s %s %j opens what was asked for', async (api, event, data, screens) => {
  // Fields that a row doesn't name are ignored, but the length of a list has to match. So the last
  // row, a deeplink without a target, proves that nothing opened.
  expect((await after(api, event, data)).screens).toMatchObject(screens as object[]);
});

it('closes the view that wants to go, and follows its link', async () => {
  host.openRoot('Recipe', { viewId: 'recipe' });
  host.openRoot('Tip', { viewId: 'tip' });
  // The recipe goes although the tip lies above it, and the page for 'slots' then lands on top.
  const { screens } = await after('designsystemapi', 'close', {
    viewId: 'recipe',
    target: 'slots',
  });
  expect(screens).toMatchObject([{ viewId: 'tip' }, { page: { title: 'Delivery time' } }]);
  // Without a link the event only closes: of the two screens, the delivery page remains.
  expect((await after('shoppingapi', 'onPageDismiss', { viewId: 'tip' })).screens).toHaveLength(1);
});

it('lays the dialogs above everything, and takes them away', async () => {
  const request = (name: string) => `rov.evovovodore.navigationapi.ern.api.request.${name}`;
  // This path raises the overlay flag; any other path would open a page for a link.
  await bridge.send(request('navigate'), { data: { path: 'FullScreenOverlay' } });
  expect(shown.get().overlay).toBe(true);
  await bridge.send(request('back'), { data: undefined });
  expect(shown.get().overlay).toBe(false);
});

it('shows notices and the badge total', async () => {
  await after('designsystemapi', 'showToast', { message: 'Saved', duration: 3 });
  await after('shoppingapi', 'onShowSnackbar', { message: 'Offers', pageId: 'offers' });
  // The total is sent as a bare number. Toast and snackbar are still there, since each event
  // replaces only its own field.
  expect(await after('coreapi', 'cartTotalPrice', 388)).toMatchObject({
    toast: { message: 'Saved', seconds: 3 },
    snackbar: { message: 'Offers', pageId: 'offers' },
    badgeTotal: 388,
  });
  expect((await after('shoppingapi', 'onHideSnackbar', {})).snackbar).toBeUndefined();
});
