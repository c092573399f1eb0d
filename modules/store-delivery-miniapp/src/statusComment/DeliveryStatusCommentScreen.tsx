import { isError, isLoading, useStayWhile, useSubmit } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  colorWithOpacity,
  FilledButton,
  FullScreenLoading,
  Header1,
  Icon,
  ScreenFooter,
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
  submitComment: (comment: StatusComment) => void;
}

export const DeliveryStatusCommentScreen = ({
  deliveryId,
  hasUnsentReports,
  mode,
  onDismiss,
  onShowReports,
  rating,
  submitComment,
  submitCommentState,
}: Props) => {
  const { l10n } = useLocalization();
  const [text, setText] = useState('');
  const { header, reason } = modes[mode];
  const title = l10n(`${header}.Title.COPY`);

  const [state, submit] = useSubmit(submitCommentState, submitComment, {
    onSuccess: () => {
      const thanks = l10n('DeliveryFeedback.FeedbackConfirmation.ReportSection.Subtitle.COPY');
      if (hasUnsentReports) {
        // Closing the mini-app would lose them.
        ToastProvider.getInstance().show(thanks);
        onShowReports();
      } else {
        onDismiss(thanks);
      }
    },
  });
  // Nobody else would thank the customer and close the mini-app.
  useStayWhile(isLoading(state));

  const send = () => {
    Keyboard.dismiss();
    submit({ deliveryId, rating, reason, text: text || undefined });
  };

  if (isError(state)) return <FullScreenError onRetry={send} />;

  return (
    <>
      <FormScreen title={title}>
        <Header1 accessibilityRole="header" style={styles.title}>
          {title}
        </Header1>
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
        <ScreenFooter style={styles.button}>
          <FilledButton onPress={send} title={l10n('RunnerTipping.TipSelection.SendButton.COPY')} />
        </ScreenFooter>
      </FormScreen>
      {isLoading(state) && (
        <FullScreenLoading backgroundColor={colorWithOpacity(Color.White, 0.7)} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  button: { marginTop: 16 },
  picture: { alignSelf: 'center', aspectRatio: 1, marginTop: 16 },
  subtitle: { color: Color.Grey3, marginTop: 8, textAlign: 'center' },
  title: { marginTop: 8, textAlign: 'center' },
});
