/*
 * Lets the customer type or autofill a six-digit code and submits it as soon as it is complete.
 * Mounting, or a new verificationData object, requests a code; the outcomes of requesting and of
 * verifying come back as two separate async states. The typed text lives in a ref that the change
 * handler, the submit function and the clearing of an outdated code share. Success ends in
 * onFinish, while a number reported as wrong ends in onCloseDialog.
 */
import {
  type AsyncState,
  isLoading,
  isSuccess,
  useCloseButton,
  useOnChange,
  useStayWhile,
  useSubmit,
  useWhen,
} from 'lumtor-store-app-kit';
import { TwoFactorAuthenticationChannel, useLocalization } from 'lumtor-store-core';
import {
  announceError,
  CodeInput,
  type CodeInputHandle,
  FilledButton,
  ScreenContentContainer,
  ShakingContainer,
  type ShakingContainerHandle,
  useModalController,
  useOnUnmount,
} from 'lumtor-store-design-system';
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Subtitle, TextLink, Title } from '../components/texts';
import { RetryAuthenticationDialog } from './RetryAuthenticationDialog';
import type { VerificationData, VerificationMode } from './verificationData';
import type { CodeSubmission } from './verificationSlices';

const CODE_LENGTH = 6;

/**
 * The order here is the order of the rows in the retry dialog.
 */
const channels = [TwoFactorAuthenticationChannel.SMS, TwoFactorAuthenticationChannel.Email];

interface Props {
  is2FAEmailVerificationEnabled: boolean;
  requestCodeState: AsyncState;
  /**
   * Leads to onCloseDialog, not to onFinish: it stands for the end without a verified code.
   * Success is taken from verifyCodeState instead.
   */
  shouldFinish: boolean;
  shouldLogout: boolean;
  shouldShowCloseButton: boolean;
  verificationChannel: TwoFactorAuthenticationChannel;
  /** A new object requests a new code. */
  verificationData: VerificationData;
  verifyCodeState: AsyncState;
  onCloseButtonPress: () => void;
  /** The customer said that the phone number is wrong. */
  onCloseDialog: (mode: VerificationMode) => void;
  onCodeSubmit: (submission: CodeSubmission) => void;
  onComponentDidMount: (data: VerificationData) => void;
  onComponentWillUnmount: () => void;
  onFinish: () => void;
  /**
   * Asks for another code. The data may differ from the verificationData prop in its channel, when
   * the customer chose one in the dialog.
   */
  onNotSuccessPress: (data: VerificationData) => void;
  onUserLogout: () => void;
}

export const PhoneVerificationScreen = ({
  is2FAEmailVerificationEnabled,
  onCloseButtonPress,
  onCloseDialog,
  onCodeSubmit,
  onComponentDidMount,
  onComponentWillUnmount,
  onFinish,
  onNotSuccessPress,
  onUserLogout,
  requestCodeState,
  shouldFinish,
  shouldLogout,
  shouldShowCloseButton,
  verificationChannel,
  verificationData,
  verifyCodeState,
}: Props) => {
  const { l10n } = useLocalization();
  const subtitle = l10n('Entry.SMSAuthentication.Header.Subtitle.COPY');
  // A ref rather than state, because submit runs in the same call that stores the last digit and
  // must read the new value at once. State would still hold five digits then.
  const code = useRef('');
  const codeInput = useRef<CodeInputHandle>(null);
  const shaker = useRef<ShakingContainerHandle>(null);
  const retryDialog = useModalController();

  // Depends on the object's identity, not on its content, so a parent must pass the same object
  // for as long as no new code is wanted.
  useEffect(
    () => void onComponentDidMount(verificationData),
    [onComponentDidMount, verificationData],
  );
  useOnUnmount(onComponentWillUnmount);
  useCloseButton(onCloseButtonPress, shouldShowCloseButton);
  useWhen(shouldLogout, onUserLogout);
  useWhen(shouldFinish, () => onCloseDialog(verificationData.verificationMode));
  // The result counts even while another screen has the focus, because the code is used up by then
  // and could not be submitted again. The keyboard is dismissed before onFinish lets the parent
  // move on.
  const [state, verify] = useSubmit(verifyCodeState, onCodeSubmit, {
    onSuccess: () => {
      Keyboard.dismiss();
      onFinish();
    },
    whileUnfocused: true,
  });
  // A code works only once, so its result must not be lost.
  useStayWhile(isLoading(state));

  // The text that was in the field when the latest request began. If 123456 is there at that
  // moment and still there on success, it belongs to the old code and is cleared. If the customer
  // has typed 65 in the meantime, the two differ and the new digits stay. A failed request leaves
  // the field as it is.
  const replacedCode = useRef('');
  useOnChange(requestCodeState, () => {
    if (isLoading(requestCodeState)) replacedCode.current = code.current;
    // A new code can arrive, and be typed, before the response to its request.
    else if (isSuccess(requestCodeState) && code.current === replacedCode.current) {
      codeInput.current?.clear();
    }
  });

  // Called by the button and by the sixth digit. With 1234 the length is 4, so nothing is sent;
  // the field shakes and the subtitle is announced, as shaking alone tells a screen reader
  // nothing.
  const submit = () => {
    if (code.current.length === CODE_LENGTH) {
      verify({ code: code.current, verificationData });
    } else {
      shaker.current?.shake();
      announceError(subtitle);
    }
  };

  const handleTextChange = (text: string) => {
    // Autofill can report a code twice, but the code works only once.
    if (text === code.current) return;
    // Must come before submit, which reads the code from this ref and not from an argument.
    code.current = text;
    // Going from 12345 to 123456 submits without a tap on the button. Removing a digit and typing
    // it again submits once more, since the text has changed in between.
    if (text.length === CODE_LENGTH) submit();
  };

  return (
    <>
      <ScreenContentContainer
        footerContent={
          <View style={styles.footer}>
            <TextLink
              onPress={
                is2FAEmailVerificationEnabled
                  ? retryDialog.onOpen
                  : () => onNotSuccessPress(verificationData)
              }
              testID="Entry.SMSAuthentication.NotWorkingLabel"
              title={l10n('Entry.SMSAuthentication.NotWorkingLabel.Title.COPY')}
            />
            <FilledButton
              accessibilityHint={l10n('Generic.Action.Confirm.ACCESSIBILITY.HINT')}
              isLoading={isLoading(state)}
              onPress={submit}
              testID="Entry.SMSAuthentication.NextButton"
              title={l10n('Entry.SMSAuthentication.NextButton.Title.COPY')}
            />
          </View>
        }
        isFooterContentSticky
        mainContent={
          <View style={styles.content}>
            <Title>
              {l10n(
                verificationChannel === TwoFactorAuthenticationChannel.SMS
                  ? 'Entry.SMSAuthentication.Header.Title.COPY'
                  : 'Entry.SMSAuthentication.EmailFallbackHeader.Title.COPY',
              )}
            </Title>
            <Subtitle>{subtitle}</Subtitle>
            <ShakingContainer ref={shaker}>
              <CodeInput
                accessibilityLabel={l10n('Entry.SMSAuthentication.Textfield.Title.COPY')}
                length={CODE_LENGTH}
                onTextChange={handleTextChange}
                ref={codeInput}
                spacing={8}
                style={styles.code}
                testID="Entry.SMSAuthentication.Textfield"
              />
            </ShakingContainer>
          </View>
        }
      />
      {is2FAEmailVerificationEnabled && (
        <RetryAuthenticationDialog
          isVisible={retryDialog.isOpen}
          onDismiss={retryDialog.onClose}
          twoFactorAuthenticationChannelItems={channels.map((channel) => ({
            channel,
            // Overrides the channel in a copy and keeps the rest. The prop itself stays unchanged,
            // so the effect above does not request a code in addition to the one asked for here.
            onPress: () => onNotSuccessPress({ ...verificationData, channel }),
          }))}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  code: { marginTop: 16 },
  content: { alignItems: 'center', flex: 1, gap: 12, paddingTop: 8 },
  footer: { gap: 8 },
});
