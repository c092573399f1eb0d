/*
 * Shows the campaign screen as the only route of a stack and routes its closing through one
 * callback. The header button and the screen share that callback, so either can end the campaign.
 */
import {
  createAppStack,
  flatHeaderOptions,
  headerCloseButton,
  transparentCardOptions,
  useCloseRoot,
} from 'lumtor-store-app-kit';
import { CampaignStatus } from './CampaignApi';
import type { CampaignScreenOwnProps } from './campaign/CampaignScreen';
import { CampaignScreenContainer } from './campaign/CampaignScreenContainer';

enum CampaignRoute {
  Campaign = 'Campaign',
}

/**
 * The route has no parameters, because the campaign id reaches the screen through the render
 * callback.
 */
const Stack = createAppStack<{ [CampaignRoute.Campaign]: undefined }>();

export const CampaignCoordinator = (props: CampaignScreenOwnProps) => {
  const onClose = useCloseRoot(props.onClose);
  // Passes no error message, which tells a customer's dismissal from a failure.
  const dismiss = () => onClose(CampaignStatus.CampaignDismissed);
  // With a `key`, so that a choice made in one campaign does not close the next one.
  const renderCampaign = () => (
    <CampaignScreenContainer key={props.userCampaignId} {...props} onClose={onClose} />
  );

  return (
    <Stack.Navigator screenOptions={flatHeaderOptions}>
      <Stack.Screen
        name={CampaignRoute.Campaign}
        options={{ ...transparentCardOptions, ...headerCloseButton(dismiss) }}
      >
        {renderCampaign}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
