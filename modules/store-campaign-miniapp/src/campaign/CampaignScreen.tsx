import {
  type AnalyticsHelper,
  isLoading,
  isSuccess,
  useOnStateChange,
  useSubmit,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { Body1, Color, DimmingTouchable, FullScreenLoading } from 'lumtor-store-design-system';
import {
  type GiftId,
  GiftSelection,
  giftCampaignContext,
  type UserGiftCampaign,
} from 'lumtor-store-gifts';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CampaignStatus, type OnCampaignClose } from '../CampaignApi';
import type { CampaignScreenState, ChoiceState } from './campaignSlice';

enum ScreenName {
  GiftingGame = 'gifting_game',
}

export interface CampaignScreenOwnProps {
  userCampaignId: GiftId;
  analyticsHelper: Pick<AnalyticsHelper, 'trackScreen'>;
  onClose: OnCampaignClose;
}

export interface CampaignScreenCallbacks {
  onComponentDidMount: (userCampaignId: GiftId) => void;
  onComponentWillUnmount: () => void;
  onGiftSelect: (articleId: GiftId, campaign: UserGiftCampaign, viewedGifts: boolean) => void;
  onGiftReject: (userCampaignId: GiftId) => void;
}

const useChoice = <Args extends unknown[]>(
  state: ChoiceState,
  onChoose: (...args: Args) => void,
  status: CampaignStatus,
  onClose: OnCampaignClose,
) =>
  useSubmit(state, onChoose, {
    onSuccess: () => onClose(status),
    onError: ({ data, message }) => {
      if (data?.shouldCloseCampaign) onClose(CampaignStatus.CampaignDismissed, message);
    },
  });

export const CampaignScreen = ({
  analyticsHelper,
  campaignState,
  onClose,
  onComponentDidMount,
  onComponentWillUnmount,
  onGiftReject,
  onGiftSelect,
  rejectGiftState,
  selectGiftState,
  userCampaignId,
}: CampaignScreenOwnProps & CampaignScreenState & CampaignScreenCallbacks) => {
  const { l10n } = useLocalization();

  useEffect(() => {
    onComponentDidMount(userCampaignId);
    analyticsHelper.trackScreen(ScreenName.GiftingGame, [giftCampaignContext(userCampaignId)]);
    return onComponentWillUnmount;
  }, [analyticsHelper, onComponentDidMount, onComponentWillUnmount, userCampaignId]);

  useOnStateChange(campaignState, {
    onError: ({ message }) => onClose(CampaignStatus.CampaignDismissed, message),
  });
  const [selection, selectGift] = useChoice(
    selectGiftState,
    onGiftSelect,
    CampaignStatus.GiftSelected,
    onClose,
  );
  const [rejection, rejectGifts] = useChoice(
    rejectGiftState,
    onGiftReject,
    CampaignStatus.GiftRejected,
    onClose,
  );

  // Also after a failed load, until the host removes the root.
  if (!isSuccess(campaignState)) return <FullScreenLoading />;

  const campaign = campaignState.data;
  const header = campaign.displayStyle?.giftSelectorHeader;
  const plural = campaign.articles.length > 1 ? 'OTHER' : 'ONE';
  // The server would refuse a second choice, which would close the campaign as dismissed.
  const hasChosen = [selection, rejection].some((state) => isLoading(state) || isSuccess(state));

  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <GiftSelection
        articles={campaign.articles}
        isLoading={isLoading(selection)}
        onGiftSelected={(articleId, allGiftsViewed) => {
          if (!hasChosen) selectGift(articleId, campaign, allGiftsViewed);
        }}
        subtitle={header?.subtitle}
        title={header?.title ?? l10n(`Campaign.GiftSelection.Header.Title.COPY.${plural}`)}
      />
      <DimmingTouchable
        accessibilityHint={l10n('Campaign.GiftSelection.RejectGiftButton.ACCESSIBILITY.HINT')}
        onPress={() => {
          if (!hasChosen) rejectGifts(campaign.userCampaignId);
        }}
        style={styles.rejectButton}
        testID="Campaign.RejectGiftButton"
      >
        <Body1 style={styles.rejectText}>
          {l10n('Campaign.GiftSelection.RejectGiftButton.COPY')}
        </Body1>
      </DimmingTouchable>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  rejectButton: {
    alignSelf: 'center',
    marginBottom: 24,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  rejectText: { color: Color.Grey3, textAlign: 'center', textDecorationLine: 'underline' },
  screen: { backgroundColor: Color.White, flex: 1 },
});
