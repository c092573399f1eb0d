import {
  type AnalyticsHelper,
  isLoading,
  type NumericAsyncState,
  SchemaUrl,
  useFocusedBackButton,
  useHostEvent,
  useSubmit,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { Caption1, Color, FilledButton, Header1, ScreenFooter } from 'lumtor-store-design-system';
import type { ListenerHandle } from 'lumtor-store-platform';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { AppAssets } from '../../assets';
import { FormScreen, KeyboardDismissArea } from '../../components/FormScreen';
import { LoadedScreen } from '../../components/LoadedScreen';
import { MultilineTextInput } from '../../components/textBoxes';
import type { Id, Runner, TipConfig } from '../../repositories';
import { ScreenName } from '../../routes';
import { RunnerImageContainer } from '../RunnerImageContainer';
import type { SubmittedTip, TipRequest } from '../tipSelectionSlice';
import { CustomTippingBottomSheet } from './CustomTippingBottomSheet';
import { TipAmountPicker } from './TipAmountPicker';

interface Props {
  analyticsHelper: Pick<AnalyticsHelper, 'trackScreen'>;
  deliveryId: Id;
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

interface TipChoice {
  amount: number;
  isCustom: boolean;
}

const TipForm = ({ tipConfig: { config, runner }, ...props }: Props & { tipConfig: TipConfig }) => {
  const { deliveryId } = props;
  const { l10n } = useLocalization();
  const [choice, setChoice] = useState<TipChoice>();
  const [comment, setComment] = useState(props.initialComment ?? '');
  const [isSheetShown, setIsSheetShown] = useState(false);
  // The form stays editable while it is being sent, so the outcome follows what was sent.
  const [sent, setSent] = useState<{ choice?: TipChoice; comment?: string }>({});
  const customAmount = choice?.isCustom ? choice.amount : 0;
  const checkoutRequestedAt = useRef(0);

  const send = () => {
    if (Date.now() - checkoutRequestedAt.current < CHECKOUT_OPENING_MS) return;
    Keyboard.dismiss();
    submit({ choice: choice?.amount ? choice : undefined, comment: comment || undefined });
  };

  const submitRequest = (request: typeof sent) => {
    setSent(request);
    props.submitTip({ amount: request.choice?.amount, comment: request.comment, deliveryId });
  };
  const [state, submit] = useSubmit(props.submitTipState, submitRequest, {
    onSuccess: ({ data: { isTipAdded, tip } }) => {
      props.analyticsHelper.trackScreen(ScreenName.DeliveryTipping, [
        {
          schema: SchemaUrl.Tipping,
          data: {
            delivery_id: deliveryId,
            tip_amount: sent.choice?.amount,
            tip_amount_is_custom: sent.choice?.isCustom,
            tip_id: tip.tipId,
          },
        },
      ]);
      if (isTipAdded) {
        // After an abandoned checkout, the customer may send again.
        props.resetSubmitTipState();
        props.setIsTipAdded(true);
        if (tip.tipId !== undefined && runner) {
          checkoutRequestedAt.current = Date.now();
          props.onPaymentForTip(tip.tipId, runner);
        }
      } else if (sent.comment) {
        props.setIsTipAdded(false);
        props.onTipConfirmation();
      } else {
        props.onDismiss(
          l10n('DeliveryFeedback.PositiveFeedback.GiveFeedback.SuccessToastMessage.COPY'),
        );
      }
    },
  });

  const name = runner?.runnerFirstName ?? '';
  const title = l10n('RunnerTipping.TipSelection.Header.Title.COPY', name);

  return (
    <>
      <FormScreen title={title}>
        <Header1 style={styles.title}>{title}</Header1>
        <RunnerImageContainer
          animation={AppAssets.runnerConfetti}
          imageUrl={runner?.runnerImageUrl}
        />
        <TipAmountPicker
          customAmount={customAmount}
          items={config.tipAmounts}
          onCustomTipSelected={() => {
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
  const { deliveryId, onDismiss, retrieveTipConfig, screenState } = props;
  useHostEvent<void>(props.onAddCheckoutSuccessListener, props.onTipConfirmation);
  useFocusedBackButton(() => onDismiss());

  return (
    <LoadedScreen onLoad={() => retrieveTipConfig({ deliveryId })} state={screenState}>
      {(tipConfig) => <TipForm {...props} tipConfig={tipConfig} />}
    </LoadedScreen>
  );
};

const styles = StyleSheet.create({
  button: { marginTop: 16 },
  footer: { color: Color.Grey3, marginTop: 8, textAlign: 'center' },
  title: { color: Color.Black, marginTop: 8, textAlign: 'center' },
});
