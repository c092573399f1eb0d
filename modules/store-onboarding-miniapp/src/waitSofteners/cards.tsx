import { useLocalization } from 'lumtor-store-core';
import {
  Body2,
  Card,
  Color,
  FilledButton,
  Header3,
  Header4,
  RichText,
  TextType,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../assets';
import { type Wave, WaveStatus } from '../waitlist/waitlist';

const looks = {
  available: {
    background: 'waitlistCardReadyBackground',
    color: Color.Red1,
    icon: 'waitlistCardReadyIcon',
    title: 'Onboarding.WaitSoftenerCardAvailable.Header.Title.COPY',
  },
  pending: {
    background: 'waitlistCardPendingBackground',
    color: Color.Blue2,
    icon: 'waitlistCardPendingIcon',
    title: 'Onboarding.WaitSoftenerCardPending.Header.Title.COPY',
  },
} as const;

interface WaitSoftenerCardProps {
  wave: Pick<Wave, 'status'>;
  rotate: string;
  onPress?: () => void;
}

/** The card of a wave whose gift can be picked, or is still to come. Fills its parent. */
export const WaitSoftenerCard = ({ onPress, rotate, wave: { status } }: WaitSoftenerCardProps) => {
  const { l10n } = useLocalization();
  const look = looks[status === WaveStatus.Pending ? 'pending' : 'available'];
  return (
    <Card
      {...(status === WaveStatus.Ready && {
        accessibilityHint: l10n(
          'Onboarding.WaitlistIntroduction.ChooseWaitSoftenerButton.Title.ACCESSIBILITY.HINT',
        ),
        accessibilityRole: 'button',
      })}
      onAccessibilityActivateAction={onPress}
      onPress={onPress}
      rotate={rotate}
    >
      {/* The colour keeps the title readable while the picture loads. */}
      <View style={[styles.waveCard, { backgroundColor: look.color }]}>
        <Icon iconKey={look.background} style={styles.waveBackground} />
        <View style={styles.waveContent}>
          <Icon iconKey={look.icon} style={styles.waveIcon} />
          <Header4 numberOfLines={2} style={styles.waveTitle}>
            {l10n(look.title)}
          </Header4>
        </View>
      </View>
    </Card>
  );
};

interface ConsentCardProps {
  /** Plain text. */
  body: string;
  isLoading: boolean;
  onPress: () => void;
}

/** Asks for consent to commercial e-mails. */
export const ConsentCard = ({ body, isLoading, onPress }: ConsentCardProps) => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.consentCard}>
      <View style={styles.consentIconBox}>
        <Icon iconKey="giftbox" style={styles.consentIcon} />
      </View>
      <View style={styles.consentPanel}>
        <Header4 style={styles.centered}>
          {l10n('Onboarding.ConsentCard.Header.Title.COPY')}
        </Header4>
        <FilledButton
          alignSelf="center"
          fillColor={Color.Green1}
          height={36}
          isLoading={isLoading}
          onPress={onPress}
          paddingHorizontal={4}
          title={l10n('Onboarding.ConsentCard.Button.Title.COPY')}
          width="45%"
        />
        <Body2 style={styles.consentBody}>{body}</Body2>
      </View>
    </View>
  );
};

export const PendingWaitSoftenerExplanation = () => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.explanation}>
      <Header3 accessibilityRole="header" style={styles.centered}>
        {l10n('Onboarding.PendingWaitSoftenerBottomSheet.Header.Title.COPY')}
      </Header3>
      <GiftboxIcon />
      <RichText
        markdown={l10n('Onboarding.PendingWaitSoftenerBottomSheet.Header.Subtitle.COPY')}
        textAlignment="CENTER"
        textType={TextType.Body1}
      />
    </View>
  );
};

export const GiftboxIcon = () => <Icon iconKey="giftbox" style={styles.giftbox} />;

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  consentBody: { color: Color.Grey4, marginHorizontal: 16, textAlign: 'center' },
  consentCard: { width: '100%' },
  consentIcon: { height: 118, width: 118 },
  consentIconBox: { alignSelf: 'center', marginBottom: -32, zIndex: 1 },
  consentPanel: {
    backgroundColor: Color.Grey1,
    borderRadius: 12,
    gap: 16,
    paddingBottom: 24,
    paddingHorizontal: 8,
    paddingTop: 44,
  },
  explanation: { alignItems: 'center', gap: 24, paddingHorizontal: 24, paddingVertical: 24 },
  giftbox: { height: 146, width: 140 },
  waveBackground: { height: '100%', width: '100%' },
  waveCard: { flex: 1 },
  waveContent: { alignItems: 'center', gap: 16, left: 8, position: 'absolute', right: 8, top: 69 },
  waveIcon: { height: 80, width: 80 },
  waveTitle: { color: Color.White, textAlign: 'center' },
});
