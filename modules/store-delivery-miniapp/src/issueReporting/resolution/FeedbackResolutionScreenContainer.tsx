/*
 * Connects the resolution screen to the store: the chosen option is dispatched together with the
 * rating, and the stored submit state drives the loading display. Once the report is filed, the
 * result goes to `onSubmit`.
 */
import { isLoading, useStayWhile, useSubmit } from 'lumtor-store-app-kit';
import { useDispatch, useSelector } from 'react-redux';
import { selectSubmitReportState } from '../issueReportingSelectors';
import {
  type FiledReport,
  SubmitReportSuccessStateType,
  submitReportWithFeedbackResolution,
} from '../issueReportingSlice';
import { FeedbackResolutionScreen } from './FeedbackResolutionScreen';

interface Props {
  availableOptions: readonly string[];
  rating: number;
  onSubmit: (report: FiledReport) => void;
}

export const FeedbackResolutionScreenContainer = ({
  availableOptions,
  onSubmit,
  rating,
}: Props) => {
  const dispatch = useDispatch();
  const [state, submit] = useSubmit(
    useSelector(selectSubmitReportState),
    (feedbackResolution: string) =>
      dispatch(submitReportWithFeedbackResolution({ feedbackResolution, rating })),
    {
      // A success can be of more than one type. Only `Submitted` carries the filed report that
      // `onSubmit` accepts, and the check narrows the type to it.
      onSuccess: ({ data }) => {
        if (data.type === SubmitReportSuccessStateType.Submitted) onSubmit(data);
      },
    },
  );
  const isFiling = isLoading(state);
  // The reports must not change while they are being filed.
  useStayWhile(isFiling);

  return (
    <FeedbackResolutionScreen
      availableOptions={availableOptions}
      isLoading={isFiling}
      onSelect={submit}
    />
  );
};
