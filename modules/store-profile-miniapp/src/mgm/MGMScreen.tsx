/*
 * Shows the customer's invitation code with its rewards and lets them copy or share it. The screen
 * asks for the profile when it mounts and then renders from the profile state: the invitation if
 * its data is usable, an error view with a retry if loading failed or the data is unusable, and a
 * loading view until then. A customer without an invitation is reported to the parent. Stage
 * scales the illustration and the code on it to the height that is left.
 */
import {
  type AnalyticsHelper,
  isError,
  isSuccess,
  type NumericAsyncState,
  useWhen,
} from 'lumtor-store-app-kit';
import { FontWeight, reportError, TextType, useLocalization } from 'lumtor-store-core';
import {
  BaseText,
  Color,
  clipboardUtils,
  DimmingTouchable,
  ErrorView,
  ErrorViewKind,
  FilledButton,
  FullScreenLoading,
  Header2,
  Image,
  RichText,
  ScreenContentContainer,
  Subtitle1,
  theme,
} from 'lumtor-store-design-system';
import { openShareSheet } from 'lumtor-store-platform';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StructuredEventAction, StructuredEventCategory, StructuredEventLabel } from '../analytics';
import { Asset } from '../assets';
import { TextLink } from '../components/TextLink';
import type { MGM, UserProfile } from '../profileMenu/ProfileMenuRepositoryImpl';
import { getFormattedValue } from './getFormattedValue';

interface MGMScreenProps {
  userProfileState: NumericAsyncState<UserProfile>;
  analyticsHelper: Pick<AnalyticsHelper, 'trackStructuredEvent'>;
  onComponentDidMount: () => void;
  onCopyMGMCode: () => void;
  onErrorRetryPress: () => void;
  /** The customer cannot invite friends. */
  onMgmMissing: () => void;
}

export const MGMScreen = ({
  analyticsHelper,
  onComponentDidMount,
  onCopyMGMCode,
  onErrorRetryPress,
  onMgmMissing,
  userProfileState,
}: MGMScreenProps) => {
  // Undefined while the profile is idle or loading and also after a failure, so the last return
  // has to check for the error separately.
  const profile = isSuccess(userProfileState) ? userProfileState.data : undefined;
  const inviteeValue = profile?.mgm?.inviteeValue;
  // A loaded profile has three cases: an mgm object is a usable invitation, undefined means that
  // the customer has none, and null marks unusable data. Only undefined counts as missing here;
  // null gets the error view and its retry.
  const isMgmMissing = profile !== undefined && profile.mgm === undefined;

  // Runs again when the callback changes, so a parent must pass a stable function. A new one on
  // each render would request the profile over and over.
  useEffect(() => {
    onComponentDidMount();
  }, [onComponentDidMount]);

  useEffect(() => {
    // Waits for the value, so the view is not tracked while the profile loads. The comparison is
    // with undefined, so a value of 0 is still tracked.
    if (inviteeValue === undefined) return;
    // The effect depends on the number and not on the profile object, so loading the same value
    // again does not track a second view.
    analyticsHelper.trackStructuredEvent(
      StructuredEventCategory.Generic,
      StructuredEventAction.ViewSection,
      StructuredEventLabel.MGM,
      undefined,
      inviteeValue,
    );
  }, [analyticsHelper, inviteeValue]);

  useWhen(isMgmMissing, onMgmMissing);

  if (profile?.mgm) {
    return <Invitation mgm={profile.mgm} name={profile.name} onCopy={onCopyMGMCode} />;
  }
  // A profile that gets this far has no usable invitation, so it is treated like a failed load.
  // Idle and loading both end in the loading view. The arrow around the retry keeps arguments of
  // the press out of the dispatched action.
  return profile || isError(userProfileState) ? (
    <ErrorView kind={ErrorViewKind.Standard} onButtonPress={() => onErrorRetryPress()} />
  ) : (
    <FullScreenLoading />
  );
};

interface InvitationProps {
  mgm: MGM;
  name?: string;
  onCopy: () => void;
}

/**
 * The name is optional in the profile, so it becomes an empty string before it goes into the share
 * text.
 */
const Invitation = ({ mgm, name = '', onCopy }: InvitationProps) => {
  const { l10n } = useLocalization();
  // What the invited friend gets, without a currency symbol, for the share text and the subtitle:
  // 1000 cents give 10 and 1250 give 12.50. The badge shows the inviter's value instead, with the
  // symbol.
  const discount = getFormattedValue(mgm.inviteeValue);

  // The clipboard is written here; onCopy only announces it, and the epic for that action shows
  // the toast.
  const copy = () => {
    clipboardUtils.copy(mgm.mgmCode);
    onCopy();
  };

  // The translation gets its values by position: code, discount, name, link. Another order would
  // put them in the wrong places of the message. A failed share is reported but not shown to the
  // user, and the catch keeps it from becoming an unhandled rejection.
  const share = () =>
    openShareSheet({
      message: l10n(
        'Profile.MGM.ShareMessage.Body.COPY',
        mgm.mgmCode,
        discount,
        name,
        mgm.shareUrl,
      ),
      subject: l10n('Profile.MGM.ShareMessage.Subject.COPY'),
    }).catch((error: unknown) => reportError(error, 'Failed to open the share sheet'));

  // The code area lies centred on the illustration, with the badge over its corner. The badge's
  // anchor ignores touches, so a tap where it overlaps the code still copies.
  return (
    <ScreenContentContainer
      footerContent={
        <View style={styles.buttons}>
          <FilledButton
            accessibilityHint={l10n('Profile.MGM.ShareButton.Title.ACCESSIBILITY.HINT')}
            onPress={share}
            testID="Profile.MGM.ShareButton"
            title={l10n('Profile.MGM.ShareButton.Title.COPY')}
          />
          <TextLink
            accessibilityHint={l10n('Profile.MGM.TermsButton.Title.ACCESSIBILITY.HINT')}
            testID="Profile.MGM.TermsButton"
            title={l10n('Profile.MGM.TermsButton.Title.COPY')}
            url={l10n('Profile.MGM.TermsButton.Url.COPY')}
          />
        </View>
      }
      mainContent={
        <>
          <Header2 accessibilityRole="header" style={styles.title}>
            {l10n('Profile.MGM.Header.Title.COPY')}
          </Header2>
          <Stage>
            <Image
              imageConfiguration={{ resizeMode: 'contain', source: Asset('kolviZinnaMGM') }}
              style={StyleSheet.absoluteFill}
            />
            <View style={styles.codeArea}>
              <DimmingTouchable onPress={copy} style={styles.copy} testID="Profile.MGM.CopyButton">
                <BaseText
                  adjustsFontSizeToFit
                  numberOfLines={1}
                  style={styles.code}
                  testID="Profile.MGM.Code"
                >
                  {mgm.mgmCode}
                </BaseText>
              </DimmingTouchable>
              <View style={styles.badgeAnchor}>
                <View style={styles.badge}>
                  <Subtitle1 style={styles.reward} testID="Profile.MGM.Value">
                    {getFormattedValue(mgm.inviterValue, true)}
                  </Subtitle1>
                </View>
              </View>
            </View>
          </Stage>
          <RichText
            markdown={l10n('Profile.MGM.Header.Subtitle.COPY', discount)}
            textAlignment="CENTER"
            textType={TextType.Body1}
          />
        </>
      }
    />
  );
};

/**
 * The illustration's unscaled height. Stage divides by it and the style sets it, so both must use
 * this one value or the scale would not fit.
 */
const ILLUSTRATION_HEIGHT = 304;

/** Shrinks the illustration and the code on it together, so that a small phone shows the button. */
const Stage = ({ children }: PropsWithChildren) => {
  // Full size until the first layout has been measured. After that the scale is the stage's height
  // divided by 304, at most 1: a stage of 228 gives 0.75 and one of 400 gives 1. The minimum
  // height of 160 keeps it from going below about 0.53.
  const [scale, setScale] = useState(1);
  // The illustration is positioned absolutely, so its 304 does not stretch the stage that is being
  // measured. The transform does not affect layout either, so a new scale does not change the
  // height it came from.
  return (
    <View
      onLayout={({ nativeEvent }) =>
        setScale(Math.min(1, nativeEvent.layout.height / ILLUSTRATION_HEIGHT))
      }
      style={styles.stage}
    >
      <View style={[styles.illustration, { transform: [{ scale }] }]}>{children}</View>
    </View>
  );
};

/**
 * The const assertion keeps the literal types, which the style properties require when this object
 * is spread into them.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The anchor is 100 wide and reaches 50 past the right edge, so its centre is on that edge. The
 * top of -22 is half the badge's height of 44, so change the two together.
 */
const styles = StyleSheet.create({
  badge: {
    ...centered,
    backgroundColor: Color.Red1,
    borderRadius: 22,
    height: 44,
    minWidth: 44,
    paddingHorizontal: 6,
  },
  // Centres a badge of any width on the code area's top right corner.
  badgeAnchor: {
    ...centered,
    pointerEvents: 'none',
    position: 'absolute',
    right: -50,
    top: -22,
    width: 100,
  },
  buttons: { gap: 4 },
  code: theme.customTextStyles(FontWeight.Bold, 28),
  codeArea: { height: 60, width: 200 },
  copy: { ...centered, flex: 1 },
  illustration: { ...centered, height: ILLUSTRATION_HEIGHT, position: 'absolute', width: 263 },
  reward: { color: Color.White },
  stage: { ...centered, flexGrow: 1, marginVertical: 4, minHeight: 160 },
  title: { textAlign: 'center' },
});
