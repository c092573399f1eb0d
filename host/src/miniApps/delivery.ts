/*
 * Defines the launches for rating a delivery, tipping and removing articles, and handles what the
 * delivery root sends back. `openDeliveryRoot` gives each opened root a fresh view id, which
 * replaces one in the given props, so that a dismissal can name the view to close. Checkouts go
 * out through `startGenericCheckout` and come back as `checkoutSuccess` on the payments API.
 */
import * as v from 'valibot';
import { JsonObject, maybe, maybeString, nonEmptyString } from '../bridge';
import type { HostApi } from '../hostApi';
import type { Launch, MiniApp } from '../MiniApp';
import type { Props } from '../navigation';
import { startGenericCheckout } from './payments';

const root = 'VezoveZezudDeliveryMiniApp';

/**
 * Compared with `===`, so just this rating makes the root transparent, both from a launch and from
 * `openDeliveryRoot`.
 */
const topRating = 10;

const Dismiss = v.object({
  viewId: maybeString,
  resultData: maybe(v.object({ toastMessage: maybeString, feedbackResolution: maybeString })),
});
const OpenCheckout = v.object({
  checkoutConfigUrl: nonEmptyString,
  consumer: nonEmptyString,
  consumerData: JsonObject,
});
/**
 * `consumerData` becomes the `runner` prop if the confirmation has to be opened anew.
 */
const CheckoutSuccess = v.object({ consumer: maybeString, consumerData: maybe(JsonObject) });

/** After the top rating, the mini-app is a sheet over the host's page. */
export const openDeliveryRoot = (host: HostApi, props: Props) =>
  host.openRoot(
    root,
    { ...props, viewId: host.nextViewId() },
    { transparent: props.rating === topRating },
  );

/** Has the local service deliver an order, so that it can be rated. */
export const deliverNow = async (host: HostApi, deliveryId: string) => {
  // Awaited, because the reload and the event below make others fetch what this call changes.
  await host.service.control('POST', 'deliver', {
    customer_id: host.sessions.get().user?.userId,
    delivery_id: deliveryId,
  });
  // The basket can no longer add to it, and a first delivery puts the wallet in the profile menu.
  host.cart.reload();
  host.api('profileapi').emit('onUserUpdateNative');
};

// The delivery ids are those of service/src/features/deliveries.
const launch = (title: string, props: Props): Launch => ({
  root,
  title,
  props: { deliveryId: 'yesterday', state: 'DELIVERY_FEEDBACK', viewId: 'delivery', ...props },
  transparent: props.rating === topRating,
});

export const delivery: MiniApp = {
  title: 'Delivery feedback and tips',
  launches: [
    launch('Top rating', { rating: topRating }),
    launch('Top rating without tipping', { deliveryId: 'last-week', rating: topRating }),
    launch('Low rating', { rating: 4 }),
    launch('Missing article', { issue: 'NOT_PRESENT', rating: 6 }),
    launch('Bad article', { issue: 'LOW_QUALITY', rating: 6 }),
    launch('Issue without resolution options', { deliveryId: 'last-week', rating: 4 }),
    launch('Tip the driver', { state: 'RUNNER_TIPPING' }),
    {
      root,
      title: 'Thanks for a tip',
      // A function, because the image's address depends on the session's service, which is known
      // only at launch.
      props: (host) => ({
        state: 'TIP_CONFIRMATION',
        viewId: 'delivery',
        runner: {
          runnerFirstName: 'Sami',
          runnerImageUrl: `${host.sessions.get().network.baseUrl}/images/runner-sami/medium.png`,
        },
      }),
    },
    launch('Remove articles from a delivery', {
      deliveryId: 'upcoming',
      presentationMode: 'NAVIGATION_STACK',
      state: 'REMOVE_SELLING_UNIT_FROM_DELIVERY',
    }),
  ],

  connect(host) {
    const api = host.api('deliveryapi');

    // The steps are in order: close the view, show its message, then move on to the basket if the
    // outcome lies there.
    api.on('onDismiss', Dismiss, ({ resultData, viewId }) => {
      // With an id, only that view closes; without one, the root is found by its name.
      if (viewId) host.closeView(viewId);
      else host.closeRoot(root);
      if (resultData?.toastMessage) host.showToast(resultData.toastMessage);
      if (resultData?.feedbackResolution === 'FREE_IN_BASKET') {
        // The cart held by the host predates this resolution, so it is loaded again. The tab is
        // selected without waiting for that.
        host.cart.reload();
        host.selectTab('basket');
      }
    });

    api.on('onOpenCheckout', OpenCheckout, (checkout) => startGenericCheckout(host, checkout));

    host.api('paymentsapi').on('checkoutSuccess', CheckoutSuccess, ({ consumer, consumerData }) => {
      // The event is shared by whatever starts a checkout, and others' payments must not show a
      // tip confirmation.
      if (consumer !== 'DELIVERY') return;
      const { screens } = host.shown.get();
      // A delivery root that is still open gets the event and carries on by itself; opening
      // another would put a second one on the screens.
      if (screens.some((screen) => screen.kind === 'root' && screen.name === root)) {
        api.emit('onCheckoutSuccess', undefined);
      } else {
        // For example, the app was restarted while the customer was at the bank.
        openDeliveryRoot(host, { state: 'TIP_CONFIRMATION', runner: consumerData });
      }
    });
  },
};
