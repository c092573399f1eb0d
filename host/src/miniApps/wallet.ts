import * as v from 'valibot';
import { nonEmptyString } from '../bridge';
import type { MiniApp } from '../MiniApp';

const root = 'VezoveZezudPaymentsMiniApp';
const props = { state: 'WALLET_START' };

const DeliveryDetails = v.object({
  id: v.literal('DELIVERY_DETAILS'),
  data: v.object({ id: nonEmptyString }),
});

/** The checkout's half handles this root's other events, such as onDismiss and openUrl. */
export const wallet: MiniApp = {
  title: 'Wallet',
  launches: [
    { root, title: 'Wallet', props },
    { root, title: 'Wallet without payments', props, customer: 'jonas@example.com' },
  ],

  connect(host) {
    let launchCount = 0;
    // A debt payment also returns here: a new view has a fresh store, as on a phone.
    host.onLink(/^example\.lumtor\.app:\/\/payments\/wallet(?:$|;)/, ({ input: deeplink }) => {
      host.closeRoot(root);
      host.openRoot(root, { ...props, deeplink, viewId: `wallet-${++launchCount}` });
    });
    host
      .api('paymentsapi')
      .on('navigate', DeliveryDetails, ({ data }) =>
        host.openLink(`deliveries-list/delivery-detail;id=${data.id}`),
      );
  },
};
