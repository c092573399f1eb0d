/*
 * Lets the customer pick the articles of a delivery that are missing or bad, and leads each choice
 * on to a report. `LoadedScreen` hands the loaded items to `ArticleList`, whose `sheet` state
 * decides which bottom sheet is open. On the missing screen a choice becomes a draft in component
 * state, and `onNext` turns the drafts into stored reports before the overview opens. On the
 * bad-quality screen the report goes to the store at once, and the issue sheet and then the camera
 * follow.
 */
import { useIsFocused } from '@react-navigation/native';
import type { NumericAsyncState } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { FilledButton, useLatestCallback } from 'lumtor-store-design-system';
import { useState } from 'react';
import { ListScreen } from '../../components/ListScreen';
import { LoadedScreen } from '../../components/LoadedScreen';
import type { Id, IssueType } from '../../repositories';
import {
  type FeedbackNavigation,
  IssueReportingImageType,
  IssueReportingRoute,
} from '../../routes';
import type { ReportPayload } from '../issueReportingSlice';
import {
  type ArticleIssueReport,
  type ArticleIssueSelectionItem,
  ArticleIssueSelectionItemType,
  createReport,
  type ReportableArticle,
} from '../viewModels';
import { ArticleIssueSelectionScreenContainer } from './ArticleIssueSelectionScreenContainer';
import { ArticleQuantitySelectionScreen } from './ArticleQuantitySelectionScreen';
import { OrderlineWithUndo } from './OrderlineWithUndo';
import { useArticleSelectionState } from './useArticleSelectionState';

enum BottomSheetStateStep {
  Closed = 'CLOSED',
  IssueSelection = 'ISSUE_SELECTION',
  QuantitySelection = 'QUANTITY_SELECTION',
}

/**
 * Each open step carries the data of its sheet, so a sheet cannot be open without its article or
 * report.
 */
type SheetState =
  | { step: BottomSheetStateStep.Closed }
  | { step: BottomSheetStateStep.QuantitySelection; orderline: ReportableArticle }
  | { step: BottomSheetStateStep.IssueSelection; articleIssueReport: ArticleIssueReport };

const isLocalReport = ({ data, type }: ArticleIssueSelectionItem) =>
  type === ArticleIssueSelectionItemType.IssueReport && !data.persisted;

/**
 * One shared object, because the code below tests `sheet === closed` by identity; a fresh object
 * with the same step would count as open.
 */
const closed: SheetState = { step: BottomSheetStateStep.Closed };

interface ArticleListProps {
  issueType: IssueType;
  navigation: FeedbackNavigation;
  removeArticleIssueReport: (payload: ReportPayload) => void;
  updateOrAddArticleIssueReport: (payload: ReportPayload) => void;
}

const ArticleList = ({
  issueType,
  items,
  navigation,
  removeArticleIssueReport,
  updateOrAddArticleIssueReport,
}: ArticleListProps & { items: ArticleIssueSelectionItem[] }) => {
  const { l10n } = useLocalization();
  const {
    addMissingArticle,
    getCurrentMissingReports,
    isMissingIssueTypeScreen,
    removeMissingArticle,
    renderingItems,
    undoMissingArticle,
  } = useArticleSelectionState(items, issueType, removeArticleIssueReport);
  const [sheet, setSheet] = useState<SheetState>(closed);
  const closeSheet = () => setSheet(closed);
  // Without the focus test, Next would appear as soon as `openCamera` closes the sheet, because
  // the new report is in the items by then.
  const isFocused = useIsFocused();
  // Bad articles lead on by themselves. But after going back from the overview, its reports could
  // otherwise not be sent any more.
  const hasNextButton =
    isMissingIssueTypeScreen || (isFocused && sheet === closed && items.some(isLocalReport));

  // On the missing screen the quantity replaces an earlier draft of the same article. Otherwise
  // the report is stored before the issue sheet opens, so that the sheet and the camera work on a
  // report that already exists.
  const chooseArticle = (article: ReportableArticle, quantity: number) => {
    if (isMissingIssueTypeScreen) {
      addMissingArticle(article, quantity);
      return;
    }
    const report = createReport({ article, id: `${Date.now()}`, issueType, quantity });
    updateOrAddArticleIssueReport({ report });
    setSheet({ step: BottomSheetStateStep.IssueSelection, articleIssueReport: report });
  };

  // The rows are memoised, which pays off while their handlers keep their identity.
  const onArticlePress = useLatestCallback((article: ReportableArticle) => {
    // Ignores presses while a sheet is open, and on articles with nothing left to report. With 1
    // unit left the quantity is certain and its sheet is skipped; with 3 left the sheet asks.
    if (sheet !== closed || article.remainingQuantity <= 0) return;
    if (article.remainingQuantity === 1) chooseArticle(article, 1);
    else setSheet({ step: BottomSheetStateStep.QuantitySelection, orderline: article });
  });

  const onUndo = useLatestCallback(undoMissingArticle);

  // The focus is asked of `navigation` at the moment of the tap, since `isFocused` from the hook
  // holds the value of the last render.
  const onNext = () => {
    // A second tap would push a second overview.
    if (!navigation.isFocused()) return;
    // Each draft leaves the state once it is a report. If it stayed, coming back and pressing Next
    // again would create a second report for the same units. The entries were copied into an array
    // beforehand, so removing drafts does not disturb the loop.
    for (const [articleId, draft] of getCurrentMissingReports()) {
      // The article id goes in front because the loop can create several reports within one
      // millisecond, and the time alone would then repeat.
      const report = createReport({ ...draft, id: `${articleId}${Date.now()}`, issueType });
      updateOrAddArticleIssueReport({ report });
      removeMissingArticle(articleId);
    }
    navigation.push(IssueReportingRoute.IssuesOverview);
  };

  const openCamera = (articleIssueReport: ArticleIssueReport) => {
    navigation.navigate(IssueReportingRoute.CustomCamera, {
      articleIssueReport,
      imageType: IssueReportingImageType.New,
    });
    closeSheet();
  };

  // On the missing screen the title key becomes
  // `IssueReporting.ArticleSelection.Header.IssueMissingTitle.COPY`. `as const` keeps the composed
  // key a literal type instead of a plain `string`.
  const header =
    `IssueReporting.ArticleSelection.Header.Issue${isMissingIssueTypeScreen ? 'Missing' : 'BadQuality'}` as const;

  return (
    <ListScreen
      actions={
        hasNextButton && (
          <FilledButton
            accessibilityHint={l10n(
              'IssueReporting.ArticleIssueSelection.Action.Next.ACCESSIBILITY.HINT',
            )}
            onPress={onNext}
            title={l10n('IssueReporting.ArticleIssueSelection.Action.Next.COPY')}
          />
        )
      }
      description={l10n(`${header}Subtitle.COPY`)}
      items={renderingItems}
      renderItem={({ item: { id: _id, ...row } }) => (
        <OrderlineWithUndo {...row} onPress={onArticlePress} onUndo={onUndo} />
      )}
      title={l10n(`${header}Title.COPY`)}
    >
      {sheet.step === BottomSheetStateStep.QuantitySelection && (
        <ArticleQuantitySelectionScreen
          onArticleQuantitySelected={(quantity) => chooseArticle(sheet.orderline, quantity)}
          onCloseBottomSheet={closeSheet}
          viewModel={sheet.orderline}
        />
      )}
      {sheet.step === BottomSheetStateStep.IssueSelection && (
        <ArticleIssueSelectionScreenContainer
          articleIssueReport={sheet.articleIssueReport}
          navigation={navigation}
          onDismiss={closeSheet}
          onSubmit={openCamera}
        />
      )}
    </ListScreen>
  );
};

interface Props extends ArticleListProps {
  deliveryId: Id;
  screenState: NumericAsyncState<{ items: ArticleIssueSelectionItem[] }>;
  retrieveDelivery: (payload: { deliveryId: Id }) => void;
}

/**
 * The hooks live in `ArticleList`, so they can take `items` as given and need no case for a
 * delivery that is still loading.
 */
export const ArticleSelectionScreen = ({
  deliveryId,
  retrieveDelivery,
  screenState,
  ...props
}: Props) => (
  <LoadedScreen onLoad={() => retrieveDelivery({ deliveryId })} state={screenState}>
    {({ items }) => <ArticleList {...props} items={items} />}
  </LoadedScreen>
);
