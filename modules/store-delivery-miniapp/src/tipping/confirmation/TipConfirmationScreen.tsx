/*
 * Thanks the customer for a tip or a message, and leaves through `onDismiss` by the footer button
 * and the back button alike. `isTipAdded` picks the localization key of the subtitle: true gives
 * `RunnerTipping.TipConfirmation.Header.Subtitle.COPY`, false the `MessageConfirmation` one. The
 * runner's first name is escaped before it goes in, because `RichText` reads the result as
 * markdown and characters in a name could otherwise format the text.
 */
import { useFocusedBackButton, useInitialA11yFocus } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  escapeMarkup,
  FilledButton,
  Header1,
  RichText,
  ScreenContentContainer,
  TextType,
} from 'lumtor-store-design-system';
import type { ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppAssets } from '../../assets';
import type { Runner } from '../../repositories';
import { RunnerImageContainer } from '../RunnerImageContainer';

interface Props {
  /** False thanks for a message instead. */
  isTipAdded: boolean;
  /**
   * Without a runner the main content is left out, and just the footer button remains.
   */
  runner?: Runner;
  onDismiss: () => void;
}

export const TipConfirmationScreen = ({ isTipAdded, onDismiss, runner }: Props) => {
  const { l10n } = useLocalization();
  // Points at the view around the subtitle, so the initial accessibility focus goes to the thanks
  // rather than the header.
  const subtitle = useInitialA11yFocus<ComponentRef<typeof View>>();
  // Going back would offer to send the tip again.
  useFocusedBackButton(onDismiss);

  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          accessibilityHint={l10n(
            'DeliveryFeedback.PositiveFeedback.GiveFeedback.Confirm.ACCESSIBILITY.HINT',
          )}
          onPress={() => onDismiss()}
          title={l10n('RunnerTipping.Confirmation.Button.Title.COPY')}
        />
      }
      mainContent={
        runner && (
          <>
            <Header1 accessibilityRole="header" style={styles.title}>
              {l10n('DeliveryFeedback.PositiveFeedback.GiveFeedback.SuccessToastMessage.COPY')}
            </Header1>
            <RunnerImageContainer animation={AppAssets.thumbsUp} imageUrl={runner.runnerImageUrl} />
            <View accessible ref={subtitle} testID="TipConfirmation.Subtitle">
              <RichText
                markdown={l10n(
                  `RunnerTipping.${isTipAdded ? 'Tip' : 'Message'}Confirmation.Header.Subtitle.COPY`,
                  escapeMarkup(runner.runnerFirstName),
                )}
                textAlignment="CENTER"
                textType={TextType.Caption1}
              />
            </View>
          </>
        )
      }
    />
  );
};

const styles = StyleSheet.create({ title: { textAlign: 'center' } });
