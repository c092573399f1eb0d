import { useIsFocused } from '@react-navigation/native';
import { isError, isLoading, isSuccess, useWhen } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  colorWithOpacity,
  FilledButton,
  FullScreenLoading,
  Header1,
  Icon,
  ToastProvider,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { FormScreen, KeyboardDismissArea } from '../components/FormScreen';
import { FullScreenError } from '../components/LoadedScreen';
import { relativeSize } from '../components/layout';
import { MultilineTextInput } from '../components/textBoxes';
import { DeliveryFeedbackReason, type Id } from '../repositories';
import { DeliveryStatusCommentScreenMode } from '../routes';
import type { StatusComment, SubmitCommentState } from './statusCommentSlice';

const modes = {
  [DeliveryStatusCommentScreenMode.General]: {
    header: 'IssueReporting.IssueAnotherComment.Header',
    reason: DeliveryFeedbackReason.Unknown,
  },
  [DeliveryStatusCommentScreenMode.Late]: {
    header: 'IssueReporting.IssueNotOnTime.Header',
    reason: DeliveryFeedbackReason.TooLate,
  },
} as const;

interface Props {
  deliveryId: Id;
  /** Reports of articles, made before this comment. */
  hasUnsentReports: boolean;
  mode: DeliveryStatusCommentScreenMode;
  rating: number;
  submitCommentState: SubmitCommentState;
  onDismiss: (toastMessage: string) => void;
  onShowReports: () => void;
  resetSubmitCommentState: () => void;
  submitComment: (comment: StatusComment) => void;
}

export const DeliveryStatusCommentScreen = ({
  deliveryId,
  hasUnsentReports,
  mode,
  onDismiss,
  onShowReports,
  rating,
  resetSubmitCommentState,
  submitComment,
  submitCommentState,
}: Props) => {
  const { l10n } = useLocalization();
  const isFocused = useIsFocused();
  const [text, setText] = useState('');
  // The failure of an earlier visit is about a text that is gone, so it cannot be retried.
  const [hasSent, setHasSent] = useState(false);
  const { header, reason } = modes[mode];
  const title = l10n(`${header}.Title.COPY`);
  const isSending = isLoading(submitCommentState);
  const hasArrived = isSuccess(submitCommentState);
  const hasFailed = hasSent && isError(submitCommentState);

  useWhen(hasArrived && isFocused, () => {
    const thanks = l10n('DeliveryFeedback.FeedbackConfirmation.ReportSection.Subtitle.COPY');
    if (hasUnsentReports) {
      // Closing the mini-app would lose them.
      ToastProvider.getInstance().show(thanks);
      resetSubmitCommentState();
      onShowReports();
    } else {
      onDismiss(thanks);
    }
  });

  const send = () => {
    if (isSending || hasArrived || !isFocused) return;
    Keyboard.dismiss();
    setHasSent(true);
    submitComment({ deliveryId, rating, reason, text: text || undefined });
  };

  if (hasFailed) return <FullScreenError hasToast onRetry={send} />;

  return (
    <>
      <FormScreen title={title}>
        <Header1 style={styles.title}>{title}</Header1>
        <Body1 style={styles.subtitle}>{l10n(`${header}.Subtitle.COPY`)}</Body1>
        <Icon
          iconKey="concernedZinna"
          style={[styles.picture, { height: relativeSize(200, 'height') }]}
        />
        <KeyboardDismissArea />
        <MultilineTextInput
          accessibilityHint={l10n(
            'RunnerTipping.TipSelection.CommentPlaceholder.ACCESSIBILITY.HINT',
          )}
          onChangeText={setText}
          placeholder={l10n('IssueReporting.IssueAnotherComment.CommentPlaceholder.COPY')}
          value={text}
        />
        <FilledButton
          onPress={send}
          style={styles.button}
          title={l10n('RunnerTipping.TipSelection.SendButton.COPY')}
        />
      </FormScreen>
      {isSending && <FullScreenLoading backgroundColor={colorWithOpacity(Color.White, 0.7)} />}
    </>
  );
};

const styles = StyleSheet.create({
  button: { marginTop: 16 },
  picture: { alignSelf: 'center', aspectRatio: 1, marginTop: 16 },
  subtitle: { color: Color.Grey3, marginTop: 8, textAlign: 'center' },
  title: { marginTop: 8, textAlign: 'center' },
});
