/*
 * Shows a bottom sheet in which the customer can comment on a well-rated delivery, go on to tip
 * the runner, or skip. On mount the screen requests the tip configuration and sends the rating,
 * and it shows a dimmed loading view until the screen state is a success. The comment stays in
 * local state until it is sent with `giveFeedback` or handed to the shared state on the way to the
 * tips. Skipping, the back button, the sheet's own closing and a successful send all end in
 * `close`, which ignores calls while another screen has the focus.
 */
import { useIsFocused } from '@react-navigation/native';
import {
  type AnalyticsHelper,
  isLoading,
  isSuccess,
  type NumericAsyncState,
  useFocusedBackButton,
  useSubmit,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  ActivityIndicator,
  Body1,
  BottomSheet,
  type BottomSheetMethods,
  Color,
  DimmingTouchable,
  Divider,
  Icon,
  Image,
  imageSource,
  isPressTooSoon,
  ScreenFooter,
  Subtitle1,
  TextButton,
} from 'lumtor-store-design-system';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { DimmedLoading } from '../components/LoadedScreen';
import { SheetHeader } from '../components/SheetHeader';
import { MultilineTextInput } from '../components/textBoxes';
import type { Id, Runner } from '../repositories';
import type { PositiveFeedbackScreenState } from './positiveFeedbackSelectors';

const tipping = 'DeliveryFeedback.PositiveFeedback.RunnerTippingSection';
const feedback = 'DeliveryFeedback.PositiveFeedback.GiveFeedback';

const RunnerRow = ({ onPress, runner }: { runner: Runner; onPress: () => void }) => {
  const { l10n } = useLocalization();
  // The requested size equals the drawn size in `runnerImage`, so change both together.
  const source = imageSource({ source: { url: runner.runnerImageUrl }, height: 48, width: 48 });
  return (
    <DimmingTouchable
      accessibilityHint={l10n(`${tipping}.Title.ACCESSIBILITY.HINT`)}
      onPress={onPress}
      style={styles.runner}
      testID="PositiveFeedback.RunnerRow"
    >
      <Image imageConfiguration={{ source }} style={styles.runnerImage} />
      <View style={styles.runnerTexts}>
        <Body1>{l10n(`${tipping}.Title.COPY`, runner.runnerFirstName)}</Body1>
        <Subtitle1 style={styles.runnerSubtitle}>{l10n(`${tipping}.Subtitle.COPY`)}</Subtitle1>
      </View>
      <Icon iconKey="rightChevron" style={styles.chevron} />
    </DimmingTouchable>
  );
};

/** The host's screen is covered, so a slow server must not leave the customer without a way out. */
const Loading = ({ onBack, shownAt }: { onBack: () => void; shownAt: number }) => {
  // The back button leaves at once. The `isPressTooSoon` check applies only to taps on the
  // overlay.
  useFocusedBackButton(onBack);
  const onPress = () => {
    if (!isPressTooSoon(shownAt)) onBack();
  };
  return <DimmedLoading onPress={onPress} />;
};

interface Props {
  analyticsHelper: Pick<AnalyticsHelper, 'trackGenericAction'>;
  deliveryId: Id;
  giveFeedbackState: NumericAsyncState;
  rating: number;
  screenState: PositiveFeedbackScreenState;
  giveFeedback: (payload: { deliveryId: Id; text?: string }) => void;
  /**
   * Gets a toast message only after feedback was sent. Skipping, the back button and the sheet's
   * own closing pass none.
   */
  onDismiss: (toastMessage?: string) => void;
  onRunnerTippingPress: () => void;
  rate: (payload: { deliveryId: Id; rating: number }) => void;
  retrieveTipConfig: (payload: { deliveryId: Id }) => void;
  setFeedbackText: (payload: { text?: string }) => void;
}

export const PositiveFeedbackScreen = ({
  analyticsHelper,
  deliveryId,
  giveFeedback,
  giveFeedbackState,
  onDismiss,
  onRunnerTippingPress,
  rate,
  rating,
  retrieveTipConfig,
  screenState,
  setFeedbackText,
}: Props) => {
  const { l10n } = useLocalization();
  const isFocused = useIsFocused();
  const sheet = useRef<BottomSheetMethods>(null);
  // Undefined until the first edit, and again after a send that finished while the screen was
  // unfocused.
  const [text, setText] = useState<string>();
  // The second tap of a double tap on the host's top rating must not close the mini-app.
  const [shownAt] = useState(() => performance.now());

  // The action creators bound by `connect` keep their identity, so this runs once for each
  // delivery and rating. A callback created anew on every render would send the rating again each
  // time.
  useEffect(() => {
    retrieveTipConfig({ deliveryId });
    rate({ deliveryId, rating });
  }, [deliveryId, rate, rating, retrieveTipConfig]);

  const close = (toastMessage?: string) => {
    // This screen can stay mounted beneath the tips, so a late close from here must not call
    // `onDismiss` while the customer is over there.
    if (!isFocused) return;
    Keyboard.dismiss();
    // Only the first dismissal is sent, and the sheet's own `onClose` has no toast message.
    onDismiss(toastMessage);
    // The ref is null while `Loading` is shown. Closing from there only hides the keyboard and
    // calls `onDismiss`.
    sheet.current?.close();
  };
  const [state, send] = useSubmit(
    giveFeedbackState,
    () => {
      // A comment is not required: if nothing was typed, `text` goes out as undefined.
      giveFeedback({ deliveryId, text });
      analyticsHelper.trackGenericAction('tap', 'positive');
    },
    {
      // The request can succeed after the customer has moved on to the tips. Then there is no
      // toast and no dismissal, and only the text is cleared.
      onSuccess: () => {
        if (isFocused) close(l10n(`${feedback}.SuccessToastMessage.COPY`));
        // Or it could be sent again after the customer's return from the tips.
        else setText(undefined);
      },
      whileUnfocused: true,
    },
  );

  // Every hook of this component is above this early return, because React needs the same hooks on
  // each render. `shownAt` dates from the screen's mount, so the sheet does not start a new
  // waiting time when it replaces the loading view.
  if (!isSuccess(screenState)) return <Loading onBack={() => close()} shownAt={shownAt} />;

  // The rating went out on mount, so skipping gives up only the comment.
  const skip = () => {
    analyticsHelper.trackGenericAction('tap', 'negative');
    close();
  };
  const openTipping = () => {
    // Stored before the navigation, so that the draft is already in the shared state when the next
    // screen opens. The local copy stays in the input for the customer's return.
    setFeedbackText({ text });
    onRunnerTippingPress();
  };

  const title = l10n('DeliveryFeedback.PositiveFeedback.Header.Title.COPY');
  // Undefined when tipping is not allowed or its configuration failed to load. The row and its
  // divider are then both left out.
  const runner = screenState.data.tippingData;

  const renderContent = () => (
    <>
      <SheetHeader title={title} />
      <View style={styles.content}>
        {runner && <RunnerRow onPress={openTipping} runner={runner} />}
        {runner && <Divider />}
        <MultilineTextInput
          // What is typed now would miss the request, and the sheet closes after it.
          editable={!isLoading(state)}
          onChangeText={setText}
          placeholder={l10n(`${feedback}.CommentPlaceholder.COPY`)}
          value={text}
        />
      </View>
    </>
  );

  // Skip stays pressable during a request, so a slow server cannot hold the customer here. The
  // spinner only shows that sending is under way.
  const renderFooter = () => (
    <ScreenFooter style={styles.footer}>
      {isLoading(state) && <ActivityIndicator color={Color.Red1} />}
      <TextButton
        accessibilityHint={l10n(`${feedback}.Cancel.ACCESSIBILITY.HINT`)}
        color={Color.Grey3}
        onPress={skip}
        testID="PositiveFeedback.SkipButton"
        title={l10n(`${feedback}.Cancel.COPY`)}
      />
      <TextButton
        accessibilityHint={l10n(`${feedback}.Confirm.ACCESSIBILITY.HINT`)}
        color={Color.Red1}
        onPress={send}
        testID="PositiveFeedback.SendButton"
        title={l10n(`${feedback}.Confirm.COPY`)}
      />
    </ScreenFooter>
  );

  // `onClose` is wrapped so that no argument from the sheet can end up as the toast message.
  return (
    <BottomSheet
      accessibilityLabel={title}
      accessibleBackdrop={false}
      animateBackdropPresentation={false}
      avoidKeyboard
      isFocused={isFocused}
      keyboardShouldPersistTaps="handled"
      onClose={() => close()}
      openedByHostAt={shownAt}
      ref={sheet}
      renderContent={renderContent}
      renderFooter={renderFooter}
    />
  );
};

/**
 * The radius of `runnerImage` is half its side, which makes the picture a circle.
 */
const styles = StyleSheet.create({
  chevron: { height: 14, width: 14 },
  content: { gap: 16, paddingBottom: 4, paddingHorizontal: 16 },
  footer: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 24,
    height: 52,
    justifyContent: 'flex-end',
    paddingHorizontal: 24,
  },
  runner: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  runnerImage: { borderRadius: 24, height: 48, width: 48 },
  runnerSubtitle: { color: Color.Green1 },
  runnerTexts: { flex: 1, gap: 2 },
});
