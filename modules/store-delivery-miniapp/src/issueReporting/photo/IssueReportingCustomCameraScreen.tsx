/*
 * Takes a picture through the shared camera screen, shrinks it, appends its URI to the report and
 * leaves. `imageType` decides the way out: a new report moves on to the overview, or is removed on
 * cancelling, while an existing one goes back and is kept.
 */
import { type ResizeOptions, resizeImage, useFocusedBackButton } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { useEffect, useRef, useState } from 'react';
import { catchError, map, of, type Subscription } from 'rxjs';
import { CustomCameraScreen } from '../../camera/CustomCameraScreen';
import {
  type FeedbackNavigation,
  IssueReportingImageType,
  IssueReportingRoute,
} from '../../routes';
import type { ReportPayload } from '../issueReportingSlice';
import type { ArticleIssueReport } from '../viewModels';

const resizeOptions: ResizeOptions = {
  compressFormat: 'JPEG',
  maxHeight: 1024,
  maxWidth: 1024,
  quality: 80,
};

interface Props {
  articleIssueReport: ArticleIssueReport;
  imageType: IssueReportingImageType;
  navigation: FeedbackNavigation;
  removeArticleIssueReport: (payload: ReportPayload) => void;
  updateArticleIssueReport: (payload: ReportPayload) => void;
}

/** Adds one photo to a report. */
export const IssueReportingCustomCameraScreen = ({
  articleIssueReport: report,
  imageType,
  navigation,
  removeArticleIssueReport,
  updateArticleIssueReport,
}: Props) => {
  const { l10n } = useLocalization();
  const isNew = imageType === IssueReportingImageType.New;
  // A ref as well as a state, because a second press can come before the next render. The ref is
  // the lock and the handle for cancelling; `isResizing` only drives the display.
  const resizing = useRef<Subscription>(undefined);
  const [isResizing, setIsResizing] = useState(false);
  // Stops a late result from updating the report or navigating after the screen is gone.
  useEffect(() => () => resizing.current?.unsubscribe(), []);

  // The screen stays mounted, and takes presses, while it slides away.
  const attach = (uri: string) => {
    if (resizing.current || !navigation.isFocused()) return;
    // A large photo takes seconds.
    setIsResizing(true);
    // If resizing fails, the original picture is attached instead, so the customer does not lose
    // it.
    resizing.current = resizeImage(uri, resizeOptions)
      .pipe(
        map((resized) => resized.uri),
        catchError(() => of(uri)),
      )
      .subscribe((imageId) => {
        // Stored before navigating, so that the overview already finds the photo.
        updateArticleIssueReport({
          report: { ...report, imageIds: [...report.imageIds, imageId] },
        });
        // `replace` takes the camera out of the stack, so going back from the overview does not
        // return to it.
        if (isNew) navigation.replace(IssueReportingRoute.IssuesOverview);
        else navigation.goBack();
      });
  };

  // Also runs for the back button. A resize still under way is cancelled first, or it would attach
  // the photo and navigate a second time.
  const dismiss = () => {
    if (!navigation.isFocused()) return;
    resizing.current?.unsubscribe();
    if (isNew) removeArticleIssueReport({ report });
    navigation.goBack();
  };
  useFocusedBackButton(dismiss);

  return (
    <CustomCameraScreen
      helperText={l10n('IssueReporting.CustomCamera.HelperText.COPY')}
      isLoading={isResizing}
      nextButtonText={l10n('IssueReporting.CustomCamera.NextButton.Title.COPY')}
      onDismiss={dismiss}
      onNext={attach}
      takePictureButtonAccessibilityHint={l10n(
        'IssueReporting.CustomCamera.TakePictureButton.ACCESSIBILITY.HINT',
      )}
      takePictureButtonAccessibilityLabel={l10n(
        'IssueReporting.CustomCamera.TakePictureButton.ACCESSIBILITY.LABEL',
      )}
    />
  );
};
