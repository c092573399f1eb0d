import { useIsFocused } from '@react-navigation/native';
import { isLoading, useOnStateChange, useStayWhile } from 'lumtor-store-app-kit';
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
  const submitReportState = useSelector(selectSubmitReportState);
  const isFocused = useIsFocused();
  const isFiling = isLoading(submitReportState);

  useOnStateChange(submitReportState, {
    onSuccess: ({ data }) => {
      if (data.type === SubmitReportSuccessStateType.Submitted) onSubmit(data);
    },
  });
  // The reports must not change while they are being filed.
  useStayWhile(isFiling);

  return (
    <FeedbackResolutionScreen
      availableOptions={availableOptions}
      isLoading={isFiling}
      onSelect={(feedbackResolution) => {
        // Confirm still takes presses while the confirmation slides over it.
        if (isFocused) dispatch(submitReportWithFeedbackResolution({ feedbackResolution, rating }));
      }}
    />
  );
};
