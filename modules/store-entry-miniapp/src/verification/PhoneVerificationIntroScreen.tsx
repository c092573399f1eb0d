/*
 * Shows the masked phone number before a code is sent to it, so that the customer can say that it
 * is wrong before waiting in vain. Mounting asks for the number, and until it has loaded,
 * UnloadedView takes the place of the content and offers the retry. Sending the code is left to
 * the parent, which gets the masked number and opens the next screen.
 */
import {
  type AsyncState,
  isSuccess,
  UnloadedView,
  useCloseButton,
  useWhen,
} from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  FilledButton,
  Header3,
  ScreenContentContainer,
  useOnUnmount,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { resolveAsset } from '../assets/AppAssets';
import { RichSubtitle, TextLink, Title } from '../components/texts';

interface Props {
  /**
   * Set in the state once logging out is decided; the screen then calls onUserLogout. The close
   * button itself just starts that process.
   */
  shouldLogout: boolean;
  /** The masked phone number. */
  state: AsyncState<string>;
  onCloseButtonPress: () => void;
  onComponentDidMount: () => void;
  onComponentWillUnmount: () => void;
  onErrorRetryPress: () => void;
  onInvalidPhoneNumberPress: () => void;
  /**
   * Gets the masked number from the state, which is good for display but not as an address for a
   * request.
   */
  onSendCodeButtonPress: (phoneNumber: string) => void;
  onUserLogout: () => void;
}

export const PhoneVerificationIntroScreen = ({
  onCloseButtonPress,
  onComponentDidMount,
  onComponentWillUnmount,
  onErrorRetryPress,
  onInvalidPhoneNumberPress,
  onSendCodeButtonPress,
  onUserLogout,
  shouldLogout,
  state,
}: Props) => {
  const { l10n } = useLocalization();
  // The void matters: the callback returns the dispatched action, and React would take a returned
  // value for the effect's cleanup function.
  useEffect(() => void onComponentDidMount(), [onComponentDidMount]);
  useOnUnmount(onComponentWillUnmount);
  useCloseButton(onCloseButtonPress);
  useWhen(shouldLogout, onUserLogout);

  // Has to stay below the hooks, because React needs the same hooks in the same order whether or
  // not the number has loaded. Below this line state.data is a string, possibly an empty one.
  if (!isSuccess(state)) return <UnloadedView onRetry={onErrorRetryPress} state={state} />;

  return (
    <ScreenContentContainer
      footerContent={
        <FilledButton
          onPress={() => onSendCodeButtonPress(state.data)}
          testID="Entry.PhoneVerification.SendCodeButton"
          title={l10n('Entry.PhoneVerification.SendCodeButton.Title.COPY')}
        />
      }
      isMainContentScrollDisabled
      mainContent={
        <View style={styles.content}>
          <VectorAnimation source={resolveAsset('kolviTwoFactorAuth')} style={styles.animation} />
          <Title>{l10n('Entry.PhoneVerification.Header.Title.COPY')}</Title>
          <RichSubtitle markdown={l10n('Entry.PhoneVerification.Header.Subtitle.COPY')} />
          <Header3 style={styles.number} testID="Entry.PhoneVerification.ObfuscatedPhoneNumber">
            {state.data}
          </Header3>
          <TextLink
            onPress={onInvalidPhoneNumberPress}
            testID="Entry.PhoneVerification.InvalidNumberLabel"
            title={l10n('Entry.PhoneVerification.InvalidNumberLabel.Title.COPY')}
          />
        </View>
      }
    />
  );
};

/**
 * The main content does not scroll, so the animation may shrink below its 220 points to leave room
 * for the texts on a small display.
 */
const styles = StyleSheet.create({
  animation: { flexShrink: 1, height: 220 },
  content: { flex: 1, gap: 12, justifyContent: 'center' },
  number: { letterSpacing: 1, marginTop: 8, textAlign: 'center' },
});
