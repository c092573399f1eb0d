/*
 * Sets up the root of the campaign mini app: it reads the campaign id from the launch properties
 * and renders the coordinator inside the store, dialog, toast and navigation wrappers. When the
 * coordinator closes, the outcome goes to the host as an event.
 */
import { useNavigationContainerRef } from '@react-navigation/native';
import { AnalyticsHelper, MiniAppRoot, NavigatorContainer } from 'lumtor-store-app-kit';
import { GiftIdSchema } from 'lumtor-store-gifts';
import * as v from 'valibot';
import { CampaignApi, type OnCampaignClose } from './CampaignApi';
import { CampaignCoordinator } from './CampaignCoordinator';
import { campaignStore } from './store';

// Must not throw above the error boundary. Without an id the request fails and the campaign closes.
const LaunchProperties = v.object({ userCampaignId: v.fallback(GiftIdSchema, '') });

/**
 * Defined outside the component, so it is the same function on every render. The message moves
 * from an argument to an optional field of the event.
 */
const close: OnCampaignClose = (status, errorMessage) =>
  CampaignApi.events().emitOnCampaignClose(status, { errorMessage });

export const App = (props: object) => {
  const { userCampaignId } = v.parse(LaunchProperties, props);
  const analyticsHelper = AnalyticsHelper.getInstance();
  const navigationRef = useNavigationContainerRef();

  return (
    <MiniAppRoot store={campaignStore} withDialogs withToasts>
      <NavigatorContainer analyticsHelper={analyticsHelper} navigationRef={navigationRef}>
        <CampaignCoordinator
          analyticsHelper={analyticsHelper}
          onClose={close}
          userCampaignId={userCampaignId}
        />
      </NavigatorContainer>
    </MiniAppRoot>
  );
};
