/*
 * Defines the gift campaign's launches, which differ only in the campaign id, and handles the
 * message that ends a campaign. That message closes the root and may leave a toast behind.
 */
import * as v from 'valibot';
import { maybeString } from '../bridge';
import type { MiniApp } from '../MiniApp';
import { texts } from '../texts';

const root = 'VezoveZezudCampaignMiniApp';

const CampaignClose = v.object({ status: v.string(), errorMessage: maybeString });

export const campaign: MiniApp = {
  title: 'Gift campaign',
  // The ids are those of service/src/features/campaigns.
  launches: [
    { root, title: 'Five gifts', props: { userCampaignId: 'welcome' } },
    { root, title: 'One gift', props: { userCampaignId: 'single-gift' } },
    { root, title: 'Gift campaign that has ended', props: { userCampaignId: 'inactive' } },
    { root, title: 'Gift already chosen', props: { userCampaignId: 'already-chosen' } },
  ],

  connect(host) {
    host.api('campaignapi').on('onCampaignClose', CampaignClose, ({ errorMessage, status }) => {
      host.closeRoot(root);
      const { giftChosen } = texts[host.sessions.get().locale];
      // A chosen gift gets the host's own text in the current language, even if an error message
      // came along. Any other status shows the error message, or nothing if there is none.
      const message = status === 'GIFT_SELECTED' ? giftChosen : errorMessage;
      if (message) host.showToast(message);
    });
  },
};
