/*
 * Shows the issue reports drawn up for a delivery, lets the customer change them and sends them
 * off. Reports, comment and progress come in through props, and changes go out through callbacks.
 * The screen's own state is just whether the sheet is open and which photo waits for a confirmed
 * deletion. Sending runs through `useSubmission`, whose `isSending` flag stops a second send and
 * lays an overlay over the list. Photos, comments and further issues are entered on other screens,
 * reached by navigation.
 */
import { useFocusEffect } from '@react-navigation/native';
import { isLoading, type NumericAsyncState, useStayWhile, useSubmit } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Color,
  ConfirmationDialogModal,
  DimmingTouchable,
  FilledButton,
  FullScreenLoadingOverlay,
  Icon,
  Subtitle1,
  useLatestCallback,
} from 'lumtor-store-design-system';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListScreen, Separator } from '../../components/ListScreen';
import { LoadedScreen } from '../../components/LoadedScreen';
import { hitSlopOf } from '../../components/layout';
import { AddTextButton, TextPreview } from '../../components/textBoxes';
import { type Delivery, type Id, IssueType } from '../../repositories';
import {
  type FeedbackNavigation,
  InputMode,
  IssueReportingImageType,
  IssueReportingRoute,
} from '../../routes';
import type { ReportPayload, SubmitResult } from '../issueReportingSlice';
import type { ArticleIssueReport } from '../viewModels';
import { AddAnotherIssueBottomSheet } from './AddAnotherIssueBottomSheet';
import { IssueReportingOrderline } from './IssueReportingOrderline';

interface DeletePhotoDialogProps {
  isVisible: boolean;
  onCancel: () => void;
  onConfirm: () => void;
}

/**
 * Dismissing the dialog counts as cancelling, so the photo goes only when the confirm button is
 * pressed.
 */
const DeletePhotoDialog = ({ isVisible, onCancel, onConfirm }: DeletePhotoDialogProps) => {
  const { l10n } = useLocalization();
  // Prefix of the texts that belong to this dialog alone. The two button titles are generic and
  // have full keys of their own.
  const key = 'IssueReporting.IssuesOverview.DeleteImageDialog';
  return (
    <ConfirmationDialogModal
      isVisible={isVisible}
      model={{
        title: l10n(`${key}.Title.COPY`),
        body: l10n(`${key}.Description.COPY`),
        buttons: [
          {
            title: l10n('Generic.Dialog.CancelButton.Title.COPY'),
            accessibilityHint: l10n(`${key}.CancelButton.ACCESSIBILITY.HINT`),
            onPress: onCancel,
          },
          {
            title: l10n('Generic.Dialog.ConfirmButton.Title.COPY'),
            accessibilityHint: l10n(`${key}.ConfirmButton.ACCESSIBILITY.HINT`),
            onPress: onConfirm,
          },
        ],
      }}
      onDismiss={onCancel}
    />
  );
};

const AddAnotherIssueButton = ({ onPress }: { onPress: () => void }) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      accessibilityHint={l10n('IssueReporting.IssuesOverview.AddAnotherIssue.ACCESSIBILITY.HINT')}
      activeOpacity={0.5}
      hitSlop={hitSlopOf(8)}
      onPress={onPress}
      style={styles.addIssue}
    >
      <Icon iconKey="plusGrey" style={styles.addIssueIcon} />
      <Subtitle1 style={styles.addIssueTitle}>
        {l10n('IssueReporting.IssuesOverview.AddAnotherIssue.COPY')}
      </Subtitle1>
    </DimmingTouchable>
  );
};

interface Props {
  articleIssueReports: ArticleIssueReport[];
  comment?: string;
  deliveryId: Id;
  isLoadingResolutionOptions: boolean;
  navigation: FeedbackNavigation;
  rating: number;
  /**
   * Gates the whole screen through `LoadedScreen`. It is separate from `submitReportState`, which
   * follows the filing of the reports.
   */
  screenState: NumericAsyncState<Delivery>;
  submitReportState: NumericAsyncState<SubmitResult>;
  abandonResolutionOptions: () => void;
  onSubmit: (result: SubmitResult) => void;
  removeArticleIssueReport: (payload: ReportPayload) => void;
  resetSubmitReportState: () => void;
  retrieveDelivery: (payload: { deliveryId: Id }) => void;
  setComment: (payload: { comment: string }) => void;
  submitReport: (payload: { rating: number }) => void;
  updateOrAddArticleIssueReport: (payload: ReportPayload) => void;
}

/**
 * Tells two waits apart. Filing the reports keeps the customer on the screen, whereas loading the
 * resolution options does not: leaving during that wait abandons the options. `isSending` covers
 * both, so the overlay stays up and further sends are refused until neither is running.
 */
const useSubmission = ({
  abandonResolutionOptions,
  isLoadingResolutionOptions,
  onSubmit,
  rating,
  resetSubmitReportState,
  submitReport,
  submitReportState,
}: Props) => {
  // The result goes to `onSubmit` first and the stored state is reset afterwards. `data` has been
  // taken out of the state by then, so the reset cannot change what `onSubmit` receives.
  const [state, submit] = useSubmit(submitReportState, submitReport, {
    onSuccess: ({ data }) => {
      onSubmit(data);
      resetSubmitReportState();
    },
  });

  // The reports can change once the customer has left, so the options would no longer apply.
  useFocusEffect(
    useCallback(() => () => void abandonResolutionOptions(), [abandonResolutionOptions]),
  );
  // A report added while the others are being filed would be thanked for, but never sent.
  const isFiling = isLoading(state);
  useStayWhile(isFiling);

  const isSending = isFiling || isLoadingResolutionOptions;
  // The confirm button is not disabled while sending, so the guard sits here and drops the press.
  const send = () => {
    if (!isSending) submit({ rating });
  };
  return { isSending, send };
};

export const DeliveryIssuesOverviewScreen = (props: Props) => {
  const { comment, deliveryId, navigation } = props;
  const { l10n } = useLocalization();
  const { isSending, send } = useSubmission(props);
  const [isSheetShown, setIsSheetShown] = useState(false);
  // Undefined means that no dialog is shown. Otherwise it holds the report as it was when the
  // photo was pressed, together with the photo to take out of it.
  const [pendingDeletion, setPendingDeletion] = useState<ReportPayload & { imageId: string }>();

  // The rows are memoised, and a callback that changed on each render would make every row render
  // again. The three handlers passed to them therefore go through `useLatestCallback`, unlike
  // those of the sheet and the dialog.
  const removeReport = useLatestCallback((report: ArticleIssueReport) =>
    props.removeArticleIssueReport({ report }),
  );
  // `Existing` makes the camera screen come back here by going back, and leaves the report in
  // place when the customer cancels.
  const addPhoto = useLatestCallback((articleIssueReport: ArticleIssueReport) =>
    navigation.navigate(IssueReportingRoute.CustomCamera, {
      articleIssueReport,
      imageType: IssueReportingImageType.Existing,
    }),
  );
  const askToDeletePhoto = useLatestCallback((report: ArticleIssueReport, imageId: string) =>
    setPendingDeletion({ imageId, report }),
  );
  // Runs once the dialog is confirmed. Deleting `b` from the photos `a` and `b` stores the report
  // again with just `a`. A report that loses its last photo stays in the list, as only the row's
  // own removal takes it away.
  const deletePhoto = () => {
    if (!pendingDeletion) return;
    const { imageId, report } = pendingDeletion;
    setPendingDeletion(undefined);
    const imageIds = report.imageIds.filter((id) => id !== imageId);
    // The copy keeps the id of the report, so it replaces the stored one instead of being added
    // beside it.
    props.updateOrAddArticleIssueReport({ report: { ...report, imageIds } });
  };

  // The input screen hands the text back through the `onSubmit` route parameter. It then returns
  // here as the `comment` prop, which swaps the add button for a preview that opens the same
  // editor.
  const editComment = () =>
    navigation.navigate(IssueReportingRoute.CustomInput, {
      inputMode: InputMode.Comment,
      onSubmit: (text) => props.setComment({ comment: text }),
    });
  // The sheet closes in either case, but the next screen opens only while this one has focus. A
  // second tap during the transition would otherwise push the article selection twice, since
  // `push` adds a new entry each time.
  const addIssue = (issueType: IssueType) => {
    setIsSheetShown(false);
    if (navigation.isFocused())
      navigation.push(IssueReportingRoute.ArticleSelection, { issueType });
  };

  const actions = (
    <View style={styles.actions}>
      {comment ? (
        <TextPreview onPress={editComment} text={comment} />
      ) : (
        <AddTextButton
          accessibilityHint={l10n('IssueReporting.IssuesOverview.AddComment.ACCESSIBILITY.HINT')}
          onPress={editComment}
          title={l10n('IssueReporting.IssuesOverview.AddComment.COPY')}
        />
      )}
      <FilledButton
        accessibilityHint={l10n('IssueReporting.IssuesOverview.ConfirmButton.ACCESSIBILITY.HINT')}
        onPress={send}
        title={l10n('IssueReporting.IssuesOverview.ConfirmButton.COPY')}
      />
    </View>
  );

  // The render function takes no argument: the list is drawn from `articleIssueReports`, not from
  // the delivery in `screenState`. The sending overlay is the last child and fills its parent,
  // which puts it above the siblings drawn in the same view.
  return (
    <LoadedScreen onLoad={() => props.retrieveDelivery({ deliveryId })} state={props.screenState}>
      {() => (
        <ListScreen
          actions={actions}
          description={l10n('IssueReporting.IssuesOverview.Header.Subtitle.COPY')}
          hasOpaqueActions
          items={props.articleIssueReports}
          listFooter={<AddAnotherIssueButton onPress={() => setIsSheetShown(true)} />}
          renderItem={({ item }) => (
            <>
              <IssueReportingOrderline
                onAddNewImage={addPhoto}
                onRemove={removeReport}
                onRemoveImage={askToDeletePhoto}
                report={item}
              />
              <Separator />
            </>
          )}
          title={l10n('IssueReporting.IssuesOverview.Header.Title.COPY')}
        >
          <AddAnotherIssueBottomSheet
            onBadQualityOptionPress={() => addIssue(IssueType.BadQuality)}
            onDismiss={() => setIsSheetShown(false)}
            onMissingOptionPress={() => addIssue(IssueType.Missing)}
            show={isSheetShown}
          />
          <DeletePhotoDialog
            isVisible={pendingDeletion !== undefined}
            onCancel={() => setPendingDeletion(undefined)}
            onConfirm={deletePhoto}
          />
          {isSending && (
            <View style={StyleSheet.absoluteFill} testID="IssuesOverview.Sending">
              <FullScreenLoadingOverlay />
            </View>
          )}
        </ListScreen>
      )}
    </LoadedScreen>
  );
};

const styles = StyleSheet.create({
  actions: { gap: 20 },
  addIssue: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 6,
    flexDirection: 'row',
    gap: 10,
    marginVertical: 24,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  addIssueIcon: { height: 16, tintColor: Color.Grey4, width: 16 },
  addIssueTitle: { color: Color.Grey4 },
});
