import {
  type AnalyticsHelper,
  createAppStack,
  headerBackButton,
  headerCloseButton,
  useCloseRoot,
} from 'lumtor-store-app-kit';
import type { ListenerHandle } from 'lumtor-store-platform';
import type { OnClose } from './DeliveryApi';
import { ArticleSelectionScreenContainer } from './issueReporting/articleSelection/ArticleSelectionScreenContainer';
import { FeedbackConfirmationScreen } from './issueReporting/confirmation/FeedbackConfirmationScreen';
import { mapFeedbackResolutionToFeedbackConfirmationState } from './issueReporting/confirmation/FeedbackConfirmationState';
import { CustomInputScreenContainer } from './issueReporting/customInput/CustomInputScreenContainer';
import {
  type FiledReport,
  SubmitReportSuccessStateType,
  type SubmitResult,
} from './issueReporting/issueReportingSlice';
import { DeliveryIssueSelectionScreenContainer } from './issueReporting/issueSelection/DeliveryIssueSelectionScreenContainer';
import { DeliveryIssuesOverviewScreenContainer } from './issueReporting/overview/DeliveryIssuesOverviewScreenContainer';
import { IssueReportingCustomCameraScreenContainer } from './issueReporting/photo/IssueReportingCustomCameraScreenContainer';
import { FeedbackResolutionScreenContainer } from './issueReporting/resolution/FeedbackResolutionScreenContainer';
import {
  type DeliveryInitData,
  getInitialRoute,
  launchRating,
  POSITIVE_DELIVERY_RATING,
} from './launchProperties';
import { PositiveFeedbackScreenContainer } from './positiveFeedback/PositiveFeedbackScreenContainer';
import { type Id, IssueType, type Runner } from './repositories';
import {
  DeliveryFeedbackRoute,
  type FeedbackNavigation,
  type FeedbackRoutes,
  IssueReportingRoute,
} from './routes';
import {
  card,
  firstScreenButton,
  modal,
  opaqueHeaderWithoutButton,
  useTransparentHeader,
} from './screenOptions';
import { DeliveryStatusCommentScreenContainer } from './statusComment/DeliveryStatusCommentScreenContainer';
import { TipConfirmationScreenContainer } from './tipping/confirmation/TipConfirmationScreenContainer';
import { TipSelectionScreenContainer } from './tipping/selection/TipSelectionScreenContainer';

const Stack = createAppStack<FeedbackRoutes>();

const openConfirmation = (
  navigation: FeedbackNavigation,
  { feedbackResolution, reportId }: FiledReport,
) =>
  navigation.navigate(IssueReportingRoute.FeedbackConfirmation, {
    feedbackResolution,
    reportId,
    state: mapFeedbackResolutionToFeedbackConfirmationState(feedbackResolution),
  });

const followSubmission = (navigation: FeedbackNavigation, result: SubmitResult) =>
  result.type === SubmitReportSuccessStateType.Submitted
    ? openConfirmation(navigation, result)
    : navigation.navigate(IssueReportingRoute.FeedbackResolution, {
        availableOptions: result.resolutions,
      });

/** A screen still takes presses while it slides away, and a second one must not pop another. */
const goBackOnce = (navigation: FeedbackNavigation) => () => {
  if (navigation.isFocused()) navigation.goBack();
};

interface Props {
  analyticsHelper: AnalyticsHelper;
  deliveryId: Id;
  initData: DeliveryInitData;
  onAddCheckoutSuccessListener: (listener: () => void) => ListenerHandle;
  onClose: OnClose;
  onOpenCheckout: (tipId: Id, runner: Runner) => void;
}

export const DeliveryFeedbackCoordinator = ({
  analyticsHelper,
  deliveryId,
  initData,
  onAddCheckoutSuccessListener,
  onOpenCheckout,
  ...props
}: Props) => {
  const onClose = useCloseRoot(props.onClose);
  const rating = launchRating(initData, POSITIVE_DELIVERY_RATING);
  const transparentHeader = useTransparentHeader();
  const close = () => onClose();
  const closeWithToast = (toastMessage?: string) => onClose({ toastMessage });
  const closingButton = firstScreenButton(initData, onClose);
  const modalWithCloseButton = ({ navigation }: { navigation: FeedbackNavigation }) => ({
    ...modal,
    ...headerCloseButton(goBackOnce(navigation)),
  });

  return (
    <Stack.Navigator
      initialRouteName={getInitialRoute(initData, rating)}
      screenOptions={transparentHeader}
    >
      <Stack.Screen name={IssueReportingRoute.IssueSelection} options={closingButton}>
        {({ navigation }) => (
          <DeliveryIssueSelectionScreenContainer
            deliveryId={deliveryId}
            navigation={navigation}
            onClose={close}
          />
        )}
      </Stack.Screen>

      <Stack.Screen
        initialParams={{ issueType: initData.issue ?? IssueType.Missing }}
        name={IssueReportingRoute.ArticleSelection}
        options={({ navigation, route }) =>
          headerBackButton(
            navigation.getState().routes[0]?.key === route.key ? close : goBackOnce(navigation),
          )
        }
      >
        {({ navigation, route }) => (
          <ArticleSelectionScreenContainer
            deliveryId={deliveryId}
            issueType={route.params.issueType}
            navigation={navigation}
          />
        )}
      </Stack.Screen>

      <Stack.Screen
        name={IssueReportingRoute.CustomCamera}
        options={{ ...modal, headerShown: false }}
      >
        {({ navigation, route }) => (
          <IssueReportingCustomCameraScreenContainer {...route.params} navigation={navigation} />
        )}
      </Stack.Screen>

      <Stack.Screen name={IssueReportingRoute.IssuesOverview} options={card}>
        {({ navigation }) => (
          <DeliveryIssuesOverviewScreenContainer
            deliveryId={deliveryId}
            navigation={navigation}
            onSubmit={(result) => followSubmission(navigation, result)}
            rating={rating}
          />
        )}
      </Stack.Screen>

      <Stack.Screen name={IssueReportingRoute.CustomInput} options={modalWithCloseButton}>
        {({ navigation, route: { params } }) => (
          <CustomInputScreenContainer
            customIssue={params.customIssue}
            inputMode={params.inputMode}
            onNavigateBack={goBackOnce(navigation)}
            onSubmit={(text) => {
              params.onSubmit(text);
              goBackOnce(navigation)();
            }}
          />
        )}
      </Stack.Screen>

      <Stack.Screen name={IssueReportingRoute.DeliveryStatusComment} options={modalWithCloseButton}>
        {({ navigation, route }) => (
          <DeliveryStatusCommentScreenContainer
            deliveryId={deliveryId}
            mode={route.params.mode}
            onDismiss={closeWithToast}
            onShowReports={() => navigation.replace(IssueReportingRoute.IssuesOverview)}
            rating={rating}
          />
        )}
      </Stack.Screen>

      <Stack.Screen
        name={IssueReportingRoute.FeedbackResolution}
        options={opaqueHeaderWithoutButton}
      >
        {({ navigation, route }) => (
          <FeedbackResolutionScreenContainer
            availableOptions={route.params.availableOptions}
            onSubmit={(report) => openConfirmation(navigation, report)}
            rating={rating}
          />
        )}
      </Stack.Screen>

      <Stack.Screen
        name={IssueReportingRoute.FeedbackConfirmation}
        options={{ ...modal, ...opaqueHeaderWithoutButton }}
      >
        {({ route: { params } }) => {
          const { feedbackResolution, reportId, state } = params;
          const isFiled = feedbackResolution && reportId !== undefined;
          return (
            <FeedbackConfirmationScreen
              onFinish={() => onClose(isFiled ? { feedbackResolution, reportId } : undefined)}
              state={state}
            />
          );
        }}
      </Stack.Screen>

      <Stack.Screen name={DeliveryFeedbackRoute.PositiveRating} options={{ headerShown: false }}>
        {({ navigation }) => (
          <PositiveFeedbackScreenContainer
            analyticsHelper={analyticsHelper}
            deliveryId={deliveryId}
            onDismiss={closeWithToast}
            onRunnerTippingPress={() => navigation.navigate(DeliveryFeedbackRoute.DeliveryTipping)}
            rating={POSITIVE_DELIVERY_RATING}
          />
        )}
      </Stack.Screen>

      <Stack.Screen
        name={DeliveryFeedbackRoute.DeliveryTipping}
        options={{ ...modal, ...closingButton }}
      >
        {({ navigation }) => (
          <TipSelectionScreenContainer
            analyticsHelper={analyticsHelper}
            deliveryId={deliveryId}
            navigation={navigation}
            onAddCheckoutSuccessListener={onAddCheckoutSuccessListener}
            onDismiss={closeWithToast}
            onPaymentForTip={onOpenCheckout}
            onTipConfirmation={() => navigation.navigate(DeliveryFeedbackRoute.TipConfirmation)}
          />
        )}
      </Stack.Screen>

      <Stack.Screen
        name={DeliveryFeedbackRoute.TipConfirmation}
        options={{ ...card, ...opaqueHeaderWithoutButton, gestureEnabled: false }}
      >
        {() => <TipConfirmationScreenContainer onDismiss={close} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
};
