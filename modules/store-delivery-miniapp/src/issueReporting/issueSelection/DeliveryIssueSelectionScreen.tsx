/*
 * Lets the customer choose what went wrong with a delivery and leads to the matching next screen.
 * `LoadedScreen` requests the delivery through `onLoad` and gets the choices as a function of the
 * loaded state. Product problems go on to article selection with an issue type, while lateness and
 * other remarks go to a comment screen with a mode. Nothing is stored here: the choice travels in
 * the route parameters.
 */
import { isSuccess, type NumericAsyncState, useFocusedBackButton } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { Color, colorWithOpacity, DimmingTouchable, Subtitle1 } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppIcon, type AppImageKey } from '../../assets';
import { FormScreen } from '../../components/FormScreen';
import { ScreenHeading } from '../../components/ListScreen';
import { LoadedScreen } from '../../components/LoadedScreen';
import { hitSlopOf, relativeSize } from '../../components/layout';
import { AddTextButton } from '../../components/textBoxes';
import { type Delivery, type Id, IssueType } from '../../repositories';
import {
  DeliveryStatusCommentScreenMode,
  type FeedbackNavigation,
  IssueReportingRoute,
} from '../../routes';

interface ChoiceCardProps {
  title: string;
  image: AppImageKey;
  onPress: () => void;
}

/**
 * Title and picture form one touch target. The picture's size is computed during render through
 * `relativeSize`, so it isn't part of the static styles.
 */
const ChoiceCard = ({ image, onPress, title }: ChoiceCardProps) => (
  <DimmingTouchable
    activeOpacity={0.5}
    hitSlop={hitSlopOf(8)}
    onPress={onPress}
    style={styles.card}
  >
    <Subtitle1 style={styles.cardTitle}>{title}</Subtitle1>
    <AppIcon
      iconKey={image}
      style={{ height: relativeSize(80, 'height'), width: relativeSize(96) }}
    />
  </DimmingTouchable>
);

/**
 * `screenState` decides whether the choices can be shown. `onClose` is the way out when there is
 * no earlier screen to return to.
 */
interface Props {
  deliveryId: Id;
  navigation: FeedbackNavigation;
  screenState: NumericAsyncState<Delivery>;
  onClose: () => void;
  onMount: (payload: { deliveryId: Id }) => void;
  retrieveDelivery: (payload: { deliveryId: Id }) => void;
}

export const DeliveryIssueSelectionScreen = ({
  deliveryId,
  navigation,
  onClose,
  onMount,
  retrieveDelivery,
  screenState,
}: Props) => {
  const { l10n } = useLocalization();
  const isLoaded = isSuccess(screenState);
  // Waits for the delivery because the tracking epic drops a mount action that comes earlier.
  // Depending on the boolean rather than on `screenState` means that a replaced delivery object
  // alone does not track the view again. A reload that passes through the loading state does.
  useEffect(() => {
    if (isLoaded) onMount({ deliveryId });
  }, [deliveryId, isLoaded, onMount]);
  // As the first screen in the stack there is nothing to go back to, so the back button closes the
  // flow instead.
  useFocusedBackButton(() => (navigation.canGoBack() ? navigation.goBack() : onClose()));

  const title = l10n('IssueReporting.Choices.ScreenTitle.COPY');
  // Damaged and missing products share one selection screen, which learns from `issueType` what is
  // being reported.
  const selectArticles = (issueType: IssueType) =>
    navigation.navigate(IssueReportingRoute.ArticleSelection, { issueType });
  // Late deliveries and general remarks share the comment screen, told apart by `mode`. Neither
  // needs an article to be chosen.
  const comment = (mode: DeliveryStatusCommentScreenMode) =>
    navigation.navigate(IssueReportingRoute.DeliveryStatusComment, { mode });

  return (
    <LoadedScreen onLoad={() => retrieveDelivery({ deliveryId })} state={screenState}>
      {() => (
        <FormScreen isTitleCentered={false} title={title}>
          <View style={styles.content}>
            <ScreenHeading
              description={l10n('IssueReporting.Choices.ScreenDescription.COPY')}
              title={title}
            />
            <View style={styles.cards}>
              <ChoiceCard
                image="productAccident"
                onPress={() => selectArticles(IssueType.BadQuality)}
                title={l10n('IssueReporting.Choices.ProductIssueTitle.COPY')}
              />
              <ChoiceCard
                image="productMissing"
                onPress={() => selectArticles(IssueType.Missing)}
                title={l10n('IssueReporting.Choices.ProductMissingTitle.COPY')}
              />
              <ChoiceCard
                image="lateDelivery"
                onPress={() => comment(DeliveryStatusCommentScreenMode.Late)}
                title={l10n('IssueReporting.Choices.LateDeliveryTitle.COPY')}
              />
            </View>
            <AddTextButton
              onPress={() => comment(DeliveryStatusCommentScreenMode.General)}
              title={l10n('IssueReporting.ArticleIssueSelection.CustomOption.Title.COPY')}
            />
          </View>
        </FormScreen>
      )}
    </LoadedScreen>
  );
};

/**
 * Defined below the components that use it, which works because they read it only when rendering,
 * after the module has been evaluated. `flex: 1` on the card title takes up the free width, so
 * long titles wrap and the picture stays at the card's edge.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Color.White,
    borderRadius: 12,
    boxShadow: `0 2px 10px ${colorWithOpacity(Color.Black, 0.12)}`,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  cards: { gap: 16, paddingBottom: 30, paddingTop: 24 },
  cardTitle: { flex: 1 },
  content: { paddingTop: 8 },
});
