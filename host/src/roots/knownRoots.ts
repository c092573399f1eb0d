/*
 * Builds the list of roots with the title and the launch properties for each. Of the settings, the
 * country goes into the sign-in root and the flags into the shop, the basket and the promotion
 * overlay; the other values are fixed. Being listed here does not mean that a root is registered:
 * RootView checks that for the name it gets, and shows a placeholder if it is not.
 */
import type { Settings } from '../settings';

/**
 * RootView turns its properties into JSON and back, so entries meant for it have to be plain data:
 * a function or an undefined field would be lost on the way.
 */
interface KnownRoot {
  /**
   * Has to equal the root's key in AppRegistry, capitals and dots included, since isRegistered
   * compares whole names.
   */
  name: string;
  title: string;
  /** With what the host launches it first. */
  properties: Record<string, unknown>;
}

/** The roots that the finished app has, with launch properties to begin with. */
export const knownRoots = ({ country, flags }: Pick<Settings, 'country' | 'flags'>) => {
  // The roots take flags as objects, so ['PARCELS'] becomes [{ name: 'PARCELS' }].
  const featureFlags = flags.map((name) => ({ name }));
  // The list is built anew on each call, but within one call the entries with featureFlags share a
  // single array, so changing it through one entry changes it for the others.
  const roots: KnownRoot[] = [
    {
      name: 'VezoveZezudShoppingMiniApp',
      title: 'Shop',
      properties: { state: 'LUMTOR_PAGE', viewId: 'shop', pageId: 'home', featureFlags },
    },
    {
      name: 'VezoveZezudBasketMiniApp',
      title: 'Basket',
      properties: { viewId: 'basket', featureFlags, ongoingDeliveries: [] },
    },
    {
      name: 'VezoveZezudProfileMiniApp',
      title: 'Profile',
      properties: { state: 'START', initData: { presentationMode: 'TAB' } },
    },
    {
      name: 'VezoveZezudEntryMiniApp',
      title: 'Sign-in and registration',
      properties: { initData: { state: 'LOGIN', initData: { state: 'START' }, country } },
    },
    {
      name: 'VezoveZezudPaymentsMiniApp',
      title: 'Checkout and wallet',
      properties: { state: 'CHECKOUT_INIT_START', viewId: 'payments' },
    },
    {
      name: 'VezoveZezudDeliveryMiniApp',
      title: 'Delivery feedback',
      properties: { state: 'DELIVERY_FEEDBACK', viewId: 'delivery', deliveryId: '1', rating: 8 },
    },
    {
      name: 'VezoveZezudOnboardingMiniApp',
      title: 'Waitlist',
      properties: { state: 'WAITLIST_INTRODUCTION' },
    },
    {
      name: 'VezoveZezudCampaignMiniApp',
      title: 'Gift campaign',
      properties: { userCampaignId: '1' },
    },
    {
      name: 'VezoveZezudPersistedFullScreenOverlayMiniApp',
      title: 'Promotion overlay',
      properties: { featureFlags },
    },
    { name: 'FullScreenOverlay', title: 'Dialogs', properties: {} },
    { name: 'Demo.Shop', title: 'Shop to try', properties: { viewId: 'shop-to-try' } },
    { name: 'Demo.Profile', title: 'Profile to try', properties: {} },
    {
      name: 'VezoveZezudDesignSystemMiniApp.ZMLView',
      title: 'Markup document',
      properties: {
        viewId: 'markup',
        sizeFlexibility: 2,
        zml: {
          zmlVersion: '0.9.0',
          component: {
            type: 'CONTAINER',
            padding: { bottom: 16, left: 16, right: 16, top: 16 },
            child: {
              type: 'FILLED_BUTTON',
              markdown: '#(WHITE)Choose a **delivery time**#(WHITE)',
              onPress: { actionType: 'OPEN', target: 'delivery-slots' },
            },
          },
        },
      },
    },
    {
      name: 'VezoveZezudDesignSystemMiniApp.AsyncZMLView',
      title: 'Markup document from the service',
      properties: { viewId: 'markup', sizeFlexibility: 2, urlPath: 'documents/tile-wall' },
    },
    {
      name: 'VezoveZezudDesignSystemMiniApp.Snackbar',
      title: 'Snackbar',
      properties: { viewId: 'snackbar', message: 'Hello', isVisible: true, pageId: 'home' },
    },
  ];
  return roots;
};
