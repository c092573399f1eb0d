import * as v from 'valibot';
import { maybeString } from '../bridge';
import type { MiniApp } from '../MiniApp';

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
    host.api('campaignapi').on('onCampaignClose', CampaignClose, ({ errorMessage }) => {
      host.closeRoot(root);
      if (errorMessage) host.showToast(errorMessage);
    });
  },
};
