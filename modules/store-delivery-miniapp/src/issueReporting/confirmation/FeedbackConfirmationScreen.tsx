/*
 * Shows the closing screen of the feedback flow, with texts and a picture chosen by `state`. The
 * footer button and the device's back button both end in `onFinish`, so the parent decides where
 * the flow goes next.
 */
import { useFocusedBackButton } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  FilledButton,
  Header1,
  Icon,
  ScreenContentContainer,
} from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import { AppIcon } from '../../assets';
import { relativeSize } from '../../components/layout';
import { FeedbackConfirmationState } from './FeedbackConfirmationState';

/**
 * `key` below is built from these names, so the title of `Refund` is looked up as
 * `DeliveryFeedback.FeedbackConfirmation.RefundSection.Title.COPY`. A new state needs an entry
 * here and the matching title, subtitle and button texts. `as const` keeps the composed keys
 * literal types.
 */
const sections = {
  [FeedbackConfirmationState.FreeInBasket]: 'FreeInBasketSection',
  [FeedbackConfirmationState.Happy]: 'HappySection',
  [FeedbackConfirmationState.Refund]: 'RefundSection',
  [FeedbackConfirmationState.Report]: 'ReportSection',
} as const;

interface Props {
  state: FeedbackConfirmationState;
  onFinish: () => void;
}

export const FeedbackConfirmationScreen = ({ onFinish, state }: Props) => {
  const { l10n } = useLocalization();
  // Going back would offer to send the report again.
  useFocusedBackButton(onFinish);
  const key = `DeliveryFeedback.FeedbackConfirmation.${sections[state]}` as const;
  // Used for both width and height, which keeps the picture's frame square.
  const size = relativeSize(220, 'height');
  const picture = [
    styles.picture,
    { height: size, marginTop: relativeSize(80, 'height'), width: size },
  ];

  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton onPress={() => onFinish()} title={l10n(`${key}.ContinueButton.COPY`)} />
      }
      isMainContentScrollDisabled
      mainContent={
        <>
          <Header1 accessibilityRole="header" style={styles.centered}>
            {l10n(`${key}.Title.COPY`)}
          </Header1>
          {state === FeedbackConfirmationState.Report ? (
            <Icon iconKey="concernedZinna" style={picture} />
          ) : (
            <AppIcon iconKey="kolviThumbsUp" style={picture} />
          )}
          <Body1 style={styles.centered}>{l10n(`${key}.Subtitle.COPY`)}</Body1>
        </>
      }
    />
  );
};

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  picture: { alignSelf: 'center', marginBottom: 24 },
});
