/*
 * Shows the advantages of direct debit or Maestro with one button to set the method up. The
 * route's method and image name select a Nudge, which holds the text keys and the picture, and the
 * rest of the screen is drawn from it. The button either creates a Maestro option at once, through
 * useRemoteSubmit, or hands over to onSetUpPaymentOptionPress.
 */
import { useHeaderTitle } from 'lumtor-store-app-kit';
import { type TextKey, useLocalization } from 'lumtor-store-core';
import {
  FilledButton,
  FontWeight,
  getFontWeightStyle,
  Header2,
  ScreenContentContainer,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckedTextRow, GenericErrorDialog, Icon, ScreenHeader } from '../../components';
import { type NewPaymentOption, PaymentMethod } from '../../paymentProfile/PaymentProfile';
import { type FormScreenProps, useRemoteSubmit, useReset } from '../forms';
import type { OptionCreationState } from '../optionCreation';

const DIRECT_DEBIT = 'Checkout.ExtendedCheckout.DirectDebitBanner';
const MAESTRO = 'Checkout.ExtendedCheckout.MaestroBanner';

interface Nudge {
  title: TextKey;
  imageName: string;
  /**
   * Maestro has none. A heading whose translation is empty is not drawn either.
   */
  heading?: TextKey;
  advantages: TextKey[];
  button: TextKey;
}

const maestroNudge: Nudge = {
  title: `${MAESTRO}.Title.COPY`,
  imageName: 'maestroCardLarge',
  advantages: [
    `${MAESTRO}.AutomaticPaymentLabel.COPY`,
    `${MAESTRO}.DirectRefundsLabel.COPY`,
    `${MAESTRO}.SecurePaymentLabel.COPY`,
  ],
  button: `${MAESTRO}.MaestroSetupButtonText.COPY`,
};

/**
 * The image name selects more than the picture. With "giftPackage" the list starts with secure
 * data and ends with free premium products; with any other name it starts with paying after
 * delivery and ends with secure data. The default applies when the route gives no name.
 */
const getDirectDebitNudge = (imageName = 'kolviThumbsOranges'): Nudge => ({
  title: 'Checkout.PaymentMethod.PaymentMethodSection.DirectDebitTitle.COPY',
  imageName,
  heading: `${DIRECT_DEBIT}.TitleText.COPY`,
  advantages:
    imageName === 'giftPackage'
      ? [
          `${DIRECT_DEBIT}.SecureDataLabel.COPY`,
          `${DIRECT_DEBIT}.AutomaticDepositLabel.COPY`,
          `${DIRECT_DEBIT}.FreePremiumProductsLabel.COPY`,
        ]
      : [
          `${DIRECT_DEBIT}.PayAfterDeliveryLabel.COPY`,
          `${DIRECT_DEBIT}.AutomaticDepositLabel.COPY`,
          `${DIRECT_DEBIT}.SecureDataLabel.COPY`,
        ],
  button: `${DIRECT_DEBIT}.DirectDebitSetupButtonText.COPY`,
});

/**
 * Other methods have no nudge, although a link may name them, and the screen then stays empty.
 * Maestro ignores imageName and keeps its own picture.
 */
const getNudge = (paymentMethod: PaymentMethod, imageName?: string) => {
  if (paymentMethod === PaymentMethod.DirectDebit) return getDirectDebitNudge(imageName);
  return paymentMethod === PaymentMethod.Maestro ? maestroNudge : undefined;
};

const NudgingContent = ({ advantages, heading, imageName }: Nudge) => {
  const { l10n } = useLocalization();
  // Dutch has no heading.
  const headingText = heading && l10n(heading);
  return (
    <View style={styles.content}>
      <Icon iconKey={imageName} style={styles.image} />
      {!!headingText && (
        <Header2 accessibilityRole="header" style={styles.heading}>
          {headingText}
        </Header2>
      )}
      <View style={styles.advantages}>
        {advantages.map((key) => (
          <CheckedTextRow key={key} text={l10n(key)} />
        ))}
      </View>
    </View>
  );
};

interface PaymentMethodNudgingScreenProps extends FormScreenProps, OptionCreationState {
  paymentMethod: PaymentMethod;
  imageName?: string;
  /** With it, Maestro is set up without asking for the bank. */
  preferredMaestroBrand: string | null;
  /**
   * Receives a finished option with its bank, whereas onSetUpPaymentOptionPress gets only the
   * method, because details are still to be asked for.
   */
  onCreateMaestroPaymentOptionPress: (option: NewPaymentOption) => void;
  onSetUpPaymentOptionPress: (paymentMethod: PaymentMethod) => void;
}

export const PaymentMethodNudgingScreen = (props: PaymentMethodNudgingScreenProps) => {
  const { onNavigationSetOptionsRequest, paymentMethod, preferredMaestroBrand } = props;
  const { l10n } = useLocalization();
  const [isErrorVisible, setIsErrorVisible] = useState(false);
  const nudge = getNudge(paymentMethod, props.imageName);
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: nudge ? l10n(nudge.title) : '',
  });

  useReset(props.onReset);
  const [isPending, createMaestroOption] = useRemoteSubmit(
    props.paymentOptionCreation,
    props.onCreateMaestroPaymentOptionPress,
    { onError: () => setIsErrorVisible(true), onSuccess: props.onSuccess },
  );

  // This return has to stay below the hooks, since React needs the same hooks to run on every
  // render. That is also why the title above falls back to an empty text.
  if (!nudge) return null;

  // With Maestro and a preferred brand, the option is created right here, and only this path can
  // show the button as loading or open the error dialog. Maestro without a preferred brand, and
  // direct debit in any case, go to onSetUpPaymentOptionPress.
  const setUp = () =>
    paymentMethod === PaymentMethod.Maestro && preferredMaestroBrand
      ? createMaestroOption({
          paymentMethod,
          selectedBankId: preferredMaestroBrand,
        })
      : props.onSetUpPaymentOptionPress(paymentMethod);

  return (
    <>
      <ScreenContentContainer
        footerContent={
          <FilledButton isLoading={isPending} onPress={setUp} title={l10n(nudge.button)} />
        }
        mainContent={
          <>
            <ScreenHeader alignment="CENTER" title={title} />
            <NudgingContent {...nudge} />
          </>
        }
        scrollOffset={scrollOffset}
      />
      <GenericErrorDialog isVisible={isErrorVisible} onDismiss={() => setIsErrorVisible(false)} />
    </>
  );
};

/**
 * The image's height follows from its width: at 320 points wide it is 320 / 1.6 = 200 high.
 */
const styles = StyleSheet.create({
  advantages: { gap: 12 },
  content: { flexGrow: 1, gap: 20, justifyContent: 'center', paddingTop: 12 },
  heading: { ...getFontWeightStyle(FontWeight.Regular), textAlign: 'center' },
  image: { aspectRatio: 1.6, width: '100%' },
});
