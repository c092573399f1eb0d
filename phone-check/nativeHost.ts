import { connectHostBridge } from './hostBridge';
import type { Phone } from './runtime/Phone';

type Data = Record<string, unknown>;

interface View {
  root: string;
  viewId: string;
  /** A sheet above the other screens. */
  isTransparent: boolean;
  stop(): void;
}

const entry = 'VezoveZezudEntryMiniApp';
const payments = 'VezoveZezudPaymentsMiniApp';

/** Android stops a root asynchronously, which can take a while on a busy phone. */
const stopDelay = 1200;

/** For how long a sheet slides away, and still takes the touches. */
const dismissalTime = 400;

const tabs = {
  shop: 'VezoveZezudShoppingMiniApp',
  basket: 'VezoveZezudBasketMiniApp',
  profile: 'VezoveZezudProfileMiniApp',
};
type Tab = keyof typeof tabs;

/**
 * A host as a native team would write it, from docs/embedding.md alone: it shares no code with
 * `host/`. If a change breaks it, installed apps break too, and the document needs a change.
 */
export const createNativeHost = (phone: Phone, serviceUrl: string) => {
  const bridge = connectHostBridge(phone);
  const name = (api: string, kind: string, message: string) =>
    `rov.evovovodore.${api}.ern.api.${kind}.${message}`;
  const send = (api: string, message: string, data?: unknown) =>
    bridge.send(name(api, 'request', message), { data });
  const emit = (api: string, message: string, data?: unknown) =>
    bridge.emit(name(api, 'event', message), { data });
  const on = (api: string, message: string, listener: (data: Data) => void) =>
    bridge.listen(name(api, 'event', message), (data) => listener(data as Data));
  const handle = (api: string, message: string, handler: (data: Data) => unknown) =>
    bridge.handle(name(api, 'request', message), async (data) => handler(data as Data));

  const device = {
    apiVersion: '15',
    appBuild: '1',
    appVersion: '1.0.0',
    clientId: phone.platform === 'android' ? '3000' : '2000',
    deviceId: 'phone',
    deviceModel: 'Phone',
  };
  let network: Data = { baseUrl: serviceUrl };
  let user: Data | undefined;
  let locale = 'nl';

  const state = {
    /** A visited tab stays mounted. */
    tab: undefined as Tab | undefined,
    /** The pages, the checkout and the sign-in, which lie above the tabs. */
    screens: [] as View[],
    badge: 0,
    /** The final events of the checkouts. */
    checkoutResults: [] as string[],
    hasLeftApp: false,
  };

  const request = async (method: string, path: string, body?: object) => {
    const response = await fetch(`${serviceUrl}/api/15/${path}`, {
      method,
      headers: {
        'x-lumtor-agent': `${device.clientId};1.0.0-1`,
        'x-lumtor-did': device.deviceId,
        'x-lumtor-auth': String(network.token),
        ...(body && { 'content-type': 'application/json' }),
      },
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status}`);
    return response.json();
  };

  // Views

  const { screens } = state;
  const mountedTabs = new Map<Tab, View>();
  let dialogs: View | undefined;
  let lastViewId = 0;

  const mount = (root: string, props: Data = {}): View => {
    const viewId = `view-${++lastViewId}`;
    const unmount = phone.mountRoot(root, { ...props, viewId });
    const stop =
      phone.platform === 'android' ? () => phone.clock.setTimeout(unmount, stopDelay) : unmount;
    const isTransparent = root === payments && props.state !== 'WALLET_START';
    return { root, viewId, isTransparent, stop };
  };

  const topView = () => screens.at(-1) ?? (state.tab && mountedTabs.get(state.tab));

  /** Pages want to know whether they are in front. The basket stays in sight under the checkout. */
  const tellTopView = (isInFront: boolean, coveredBy?: string) => {
    const { root, viewId } = topView() ?? {};
    if (root === tabs.shop) {
      emit('shoppingapi', isInFront ? 'onPageAppear' : 'onPageDisappear', viewId);
    } else if (root === tabs.basket && coveredBy !== payments) {
      emit('basketapi', isInFront ? 'onBasketAppear' : 'onBasketDisappear', viewId);
    }
  };

  const push = (root: string, props: Data) => {
    tellTopView(false, root);
    screens.push(mount(root, props));
  };

  const close = (view = screens.at(-1), delay = 0) => {
    if (!view || !screens.includes(view)) return;
    const wasInFront = view === topView();
    if (wasInFront) tellTopView(false);
    screens.splice(screens.indexOf(view), 1);
    if (delay > 0) phone.clock.setTimeout(view.stop, delay);
    else view.stop();
    if (wasInFront) tellTopView(true, view.root);
  };

  const findTopScreen = (root: string) => screens.findLast((screen) => screen.root === root);
  const dismissPayments = () => {
    const view = findTopScreen(payments);
    close(view, view?.isTransparent ? dismissalTime : 0);
  };

  const featureFlags = [{ name: 'ZPP_CLIENT_EXPRESSION' }, { name: 'ZPP_TILE' }];
  const tabProps: Record<Tab, Data> = {
    shop: {
      state: 'LUMTOR_PAGE',
      pageId: 'home',
      basketPosition: { x: 195, y: 800 },
      featureFlags,
    },
    basket: { featureFlags },
    profile: { state: 'START', initData: {} },
  };

  const openTab = (tab: Tab) => {
    tellTopView(false);
    state.tab = tab;
    if (mountedTabs.has(tab)) tellTopView(true);
    else mountedTabs.set(tab, mount(tabs[tab], tabProps[tab]));
  };

  const openPage = (pageId: string) =>
    push(tabs.shop, { ...tabProps.shop, pageId, presentationMode: 'NAVIGATION_STACK' });

  const openWallet = () => push(payments, { state: 'WALLET_START' });

  const openFirstScreen = () => {
    if (network.token) openTab('shop');
    else push(entry, { initData: { state: 'START' } });
  };

  const stopTabs = () => {
    for (const view of mountedTabs.values()) view.stop();
    mountedTabs.clear();
    state.tab = undefined;
  };
  const stopScreens = () => {
    for (const view of screens.splice(0)) view.stop();
    stopTabs();
  };

  let overlay: View | undefined;
  const createActivity = () => {
    overlay = mount('VezoveZezudPersistedFullScreenOverlayMiniApp');
    openFirstScreen();
  };

  phone.onUnhandledBackPress = () => {
    if (screens.length > (state.tab ? 0 : 1)) close();
    else state.hasLeftApp = true;
  };

  on('shoppingapi', 'onPageDismiss', ({ viewId }) =>
    close(screens.find((screen) => screen.viewId === viewId)),
  );

  handle('navigationapi', 'navigate', ({ path }) => {
    if (path === 'FullScreenOverlay') dialogs ??= mount('FullScreenOverlay');
  });
  handle('navigationapi', 'back', () => {
    dialogs?.stop();
    dialogs = undefined;
  });

  // Sessions

  const sendNetworkSession = () => send('coreapi', 'updateNetworkSessionDudero', network);
  const sendUserSession = () => send('coreapi', 'updateUserSessionDudero', user);
  const sendLocale = () => send('coreapi', 'updateLocaleDudero', locale);

  handle('coreapi', 'updateNetworkSessionNative', async (update) => {
    const present = Object.entries(update ?? {}).filter(([, value]) => value != null);
    const { token } = network;
    network = { ...network, ...Object.fromEntries(present) };
    // There is no way back from the sign-in to another customer's tabs.
    if (network.token !== token && screens.at(-1)?.root === entry) stopTabs();
    await sendNetworkSession();
  });
  handle('coreapi', 'updateUserSessionNative', async ({ userId, featureFlags }) => {
    user = { userId, featureFlags: featureFlags ?? user?.featureFlags ?? [] };
    await sendUserSession();
  });
  handle('coreapi', 'updateLocaleNative', (code) => {
    locale = String(code);
    return sendLocale();
  });

  const enterShop = async () => {
    stopScreens();
    await sendLocale();
    openFirstScreen();
    await sendCart();
  };
  on('entryapi', 'onUserLogin', enterShop);
  on('profileapi', 'onAccountSwitchingAdd', () =>
    push(entry, { initData: { state: 'LOGIN', initData: { state: 'START' } } }),
  );
  on('profileapi', 'onAccountSwitchingSave', enterShop);

  const signOut = async () => {
    stopScreens();
    network = { baseUrl: serviceUrl };
    user = { userId: '', featureFlags: [] };
    await sendNetworkSession();
    await sendUserSession();
    openFirstScreen();
  };
  on('profileapi', 'onUserLogoutRequest', signOut);
  on('profileapi', 'onUserUpdateDudero', () => emit('profileapi', 'onUserUpdateNative'));

  // Cart

  let cart: Data = {};
  const publishCart = (next: Data) => {
    const updateType = JSON.stringify(next) === JSON.stringify(cart) ? undefined : 'BACKEND_UPDATE';
    cart = next;
    emit('coreapi', 'onCartUpdate', JSON.stringify({ ...next, updateType }));
  };
  const sendCart = async () => {
    const { promoProgress, ...reloaded } = await request('GET', 'cart/details');
    publishCart(reloaded);
  };
  const changeCart =
    (type: 'ADD' | 'REMOVE') =>
    async ({ count, sellingUnitId }: Data) => {
      const operation = { type, selling_unit_id: sellingUnitId, quantity: count, contexts: [] };
      publishCart(await request('POST', 'cart/modify', { operations: [operation] }));
    };
  on('shoppingapi', 'addArticle', changeCart('ADD'));
  on('shoppingapi', 'removeArticle', changeCart('REMOVE'));
  on('shoppingapi', 'onRefresh', ({ source }) => {
    if (source === 'CART') sendCart();
  });
  on('coreapi', 'cartTotalPrice', (total) => {
    state.badge = Number(total);
  });

  // Checkout

  /** Returns whether the cached order is paid. */
  const checkCachedOrder = async () => {
    const { orderId } = (await send('paymentsapi', 'checkoutStateData')) as Data;
    if (!orderId) return false;
    const { checkoutStatus } = await request('GET', `cart/checkout/order/${orderId}/status`);
    if (checkoutStatus !== 'FINISHED') return false;
    await forgetOrder();
    return true;
  };
  const forgetOrder = async () => {
    await send('paymentsapi', 'resetCheckoutStateData');
    await sendCart();
  };

  on('basketapi', 'startCheckout', async () => {
    if (!(await checkCachedOrder()))
      push(payments, { state: 'CHECKOUT_INIT_START', mts: cart.mts });
  });
  on('paymentsapi', 'onCheckoutSuccess', async () => {
    state.checkoutResults.push('onCheckoutSuccess');
    dismissPayments();
    await forgetOrder();
  });
  for (const event of ['onDismiss', 'onCheckoutDismiss']) {
    on('paymentsapi', event, async () => {
      state.checkoutResults.push(event);
      dismissPayments();
      await checkCachedOrder();
    });
  }

  return {
    state,
    openTab,
    openPage,
    openWallet,
    reloadCart: sendCart,

    async start() {
      const ready = new Promise<void>((resolve) => bridge.onReady(resolve));
      phone.start();
      // On iOS the first root is what loads the script.
      const firstRoot = phone.platform === 'ios' && mount('FullScreenOverlay');
      await ready;
      await send('coreapi', 'setDeviceSession', device);
      await sendNetworkSession();
      await sendUserSession();
      await send('coreapi', 'setEnvironmentSession', { environment: 'test' });
      await sendLocale();
      emit('coreapi', 'onNativeReady');
      if (firstRoot) firstRoot.stop();
      createActivity();
    },

    /** Android destroys the activity when the customer leaves the app, but the script goes on. */
    reopenApp() {
      overlay?.stop();
      stopScreens();
      createActivity();
    },

    /** The system hands the app a payment provider's return link. */
    async openPaymentLink(link: string) {
      close(findTopScreen(payments));
      const isGeneric = await send('paymentsapi', 'hasOngoingGenericCheckout');
      push(
        payments,
        isGeneric
          ? { state: 'CHECKOUT_COMPLETION', deeplink: link }
          : { state: 'CHECKOUT_PAYMENT_COMPLETION', completionUrl: link },
      );
    },
  };
};
