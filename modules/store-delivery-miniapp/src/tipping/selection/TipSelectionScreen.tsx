/*
 * Lets the customer choose a tip, add a comment and send both, and then decides where to go.
 * `TipSelectionScreen` loads the tip configuration, listens for the checkout's success and handles
 * going back; `TipForm` is shown with the loaded configuration and owns the choice, the comment
 * and the sheet. A sent request returns through `submitTipState`: with a tip it leads to the
 * payment, with just a comment to the confirmation, and with neither to a dismissal with a toast.
 * A tip is confirmed later, on the checkout's success event.
 */
import {
  type AnalyticsHelper,
  isLoading,
  isSuccess,
  type NumericAsyncState,
  SchemaUrl,
  useFocusedBackButton,
  useHostEvent,
  useSubmit,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { Caption1, Color, FilledButton, Header1, ScreenFooter } from 'lumtor-store-design-system';
import type { ListenerHandle } from 'lumtor-store-platform';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { AppAssets } from '../../assets';
import { FormScreen, KeyboardDismissArea } from '../../components/FormScreen';
import { LoadedScreen } from '../../components/LoadedScreen';
import { MultilineTextInput } from '../../components/textBoxes';
import type { Id, Runner, TipConfig } from '../../repositories';
import { type FeedbackNavigation, ScreenName } from '../../routes';
import { RunnerImageContainer } from '../RunnerImageContainer';
import type { SubmittedTip, TipChoice, TipRequest } from '../tipSelectionSlice';
import { CustomTippingBottomSheet } from './CustomTippingBottomSheet';
import { TipAmountPicker } from './TipAmountPicker';

interface Props {
  analyticsHelper: Pick<AnalyticsHelper, 'trackScreen'>;
  deliveryId: Id;
  navigation: Pick<FeedbackNavigation, 'canGoBack' | 'goBack'>;
  /** What the customer typed on the rating sheet. */
  initialComment?: string;
  screenState: NumericAsyncState<TipConfig>;
  submitTipState: NumericAsyncState<SubmittedTip>;
  onAddCheckoutSuccessListener: (listener: () => void) => ListenerHandle;
  onDismiss: (toastMessage?: string) => void;
  onPaymentForTip: (tipId: Id, runner: Runner) => void;
  onTipConfirmation: () => void;
  resetSubmitTipState: () => void;
  retrieveTipConfig: (payload: { deliveryId: Id }) => void;
  setIsTipAdded: (isTipAdded: boolean) => void;
  submitTip: (request: TipRequest) => void;
}

/** The host's checkout covers the form only some time after it was asked for. */
const CHECKOUT_OPENING_MS = 1000;

const TipForm = ({ tipConfig: { config, runner }, ...props }: Props & { tipConfig: TipConfig }) => {
  const { deliveryId, resetSubmitTipState } = props;
  const { l10n } = useLocalization();
  // One value covers suggested and custom amounts, so choosing one kind replaces the other.
  // Undefined means no tip.
  const [choice, setChoice] = useState<TipChoice>();
  // Seeded once on mount; later changes of `initialComment` do not overwrite what was typed.
  const [comment, setComment] = useState(props.initialComment ?? '');
  const [isSheetShown, setIsSheetShown] = useState(false);
  const customAmount = choice?.isCustom ? choice.amount : 0;

  const [state, submit] = useSubmit(props.submitTipState, props.submitTip, {
    onSuccess: ({ data: { isTipAdded, request, tip } }) => {
      props.analyticsHelper.trackScreen(ScreenName.DeliveryTipping, [
        {
          schema: SchemaUrl.Tipping,
          data: {
            delivery_id: deliveryId,
            tip_amount: request.amount,
            tip_amount_is_custom: request.isCustom,
            tip_id: tip.tipId,
          },
        },
      ]);
      if (isTipAdded) {
        // Set before the payment opens, since the connected confirmation screen takes `isTipAdded`
        // from the store once the checkout has succeeded.
        props.setIsTipAdded(true);
        // If the id or the runner is missing, no checkout opens and the form stays; the timer
        // below makes it ready to send again.
        if (tip.tipId !== undefined && runner) props.onPaymentForTip(tip.tipId, runner);
      } else if (request.comment) {
        props.setIsTipAdded(false);
        props.onTipConfirmation();
      } else {
        props.onDismiss(
          l10n('DeliveryFeedback.PositiveFeedback.GiveFeedback.SuccessToastMessage.COPY'),
        );
      }
    },
  });

  const send = () => {
    Keyboard.dismiss();
    // An amount of 0 counts as no tip: spreading undefined adds nothing, so `amount` is absent
    // from the request, and `submitTipEpic` tests for exactly that. An empty comment becomes
    // undefined too, so it does not lead to the confirmation.
    submit({
      ...(choice?.amount ? choice : undefined),
      comment: comment || undefined,
      deliveryId,
    });
  };

  // After an abandoned checkout, the customer may send again.
  const isCheckoutOpening = isSuccess(state) && state.data.isTipAdded;
  // Holds the success for 1000 ms, until the checkout should cover the form, then resets to idle.
  // The cleanup stops the timer if the form unmounts first. The dependency is a boolean, so
  // further renders with the same value do not restart the timer.
  useEffect(() => {
    if (!isCheckoutOpening) return;
    const timer = setTimeout(resetSubmitTipState, CHECKOUT_OPENING_MS);
    return () => clearTimeout(timer);
  }, [isCheckoutOpening, resetSubmitTipState]);

  const name = runner?.runnerFirstName ?? '';
  const title = l10n('RunnerTipping.TipSelection.Header.Title.COPY', name);

  return (
    <>
      <FormScreen title={title}>
        <Header1 accessibilityRole="header" style={styles.title}>
          {title}
        </Header1>
        <RunnerImageContainer
          animation={AppAssets.runnerConfetti}
          imageUrl={runner?.runnerImageUrl}
        />
        <TipAmountPicker
          customAmount={customAmount}
          items={config.tipAmounts}
          onCustomTipSelected={() => {
            // A tap on the custom button drops whatever was chosen. If a custom amount was set,
            // the tap just clears it; otherwise it opens the sheet. `customAmount` is still this
            // render's value after `setChoice`, so the check sees the old amount.
            setChoice(undefined);
            setIsSheetShown(customAmount === 0);
          }}
          onSelectionChange={(amount) =>
            setChoice(amount === undefined ? undefined : { amount, isCustom: false })
          }
          selectedAmount={choice?.isCustom ? undefined : choice?.amount}
        />
        <Caption1 style={styles.footer}>
          {l10n('RunnerTipping.TipSelection.Footer.COPY', name)}
        </Caption1>
        <KeyboardDismissArea />
        <MultilineTextInput
          accessibilityHint={l10n(
            'RunnerTipping.TipSelection.CommentPlaceholder.ACCESSIBILITY.HINT',
          )}
          onChangeText={setComment}
          placeholder={l10n('RunnerTipping.TipSelection.CommentPlaceholder.COPY')}
          value={comment}
        />
        <ScreenFooter style={styles.button}>
          <FilledButton
            isLoading={isLoading(state)}
            onPress={send}
            title={l10n('RunnerTipping.TipSelection.SendButton.COPY')}
          />
        </ScreenFooter>
      </FormScreen>
      <CustomTippingBottomSheet
        defaultValue={customAmount}
        maxAmount={config.tipLimits?.max ?? 0}
        minAmount={config.tipLimits?.min ?? 0}
        onDismiss={() => setIsSheetShown(false)}
        onSubmit={(amount) => {
          setChoice({ amount, isCustom: true });
          setIsSheetShown(false);
        }}
        show={isSheetShown}
      />
    </>
  );
};

export const TipSelectionScreen = (props: Props) => {
  const { deliveryId, navigation, onDismiss, retrieveTipConfig, screenState } = props;
  // Listens outside `LoadedScreen`, so the checkout's success is heard whatever the load state
  // shows.
  useHostEvent<void>(props.onAddCheckoutSuccessListener, props.onTipConfirmation);

  // A ref, because the back handler reads it when pressed and nothing rendered depends on it. It
  // stays true even if the checkout is abandoned.
  const hasOpenedCheckout = useRef(false);
  // `TipForm` gets this wrapper instead of the plain prop, because it is passed after the spread.
  const onPaymentForTip = (tipId: Id, runner: Runner) => {
    hasOpenedCheckout.current = true;
    props.onPaymentForTip(tipId, runner);
  };
  useFocusedBackButton(() => {
    // The bank can still accept the tip after its checkout was left. Only this screen listens for
    // that, so the rating sheet would offer to tip again. Once the root is gone, the host thanks.
    if (hasOpenedCheckout.current || !navigation.canGoBack()) onDismiss();
    // The rating sheet below keeps its comment.
    else navigation.goBack();
  });

  return (
    <LoadedScreen onLoad={() => retrieveTipConfig({ deliveryId })} state={screenState}>
      {(tipConfig) => (
        <TipForm {...props} onPaymentForTip={onPaymentForTip} tipConfig={tipConfig} />
      )}
    </LoadedScreen>
  );
};

const styles = StyleSheet.create({
  button: { marginTop: 16 },
  footer: { color: Color.Grey3, marginTop: 8, textAlign: 'center' },
  title: { color: Color.Black, marginTop: 8, textAlign: 'center' },
});
