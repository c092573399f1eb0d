import { openLink, useLocalization } from 'lumtor-store-core';
import { DimmingTouchable, Icon, Subtitle1 } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { resolveAsset } from '../../assets/AppAssets';
import { LeadListLayout } from './LeadListLayout';

const networks = [
  { name: 'Instagram', iconKey: 'instagram', color: '#EB4956' },
  { name: 'Facebook', iconKey: 'facebook', color: '#3D589D' },
] as const;

const NetworkButton = ({ color, iconKey, name }: (typeof networks)[number]) => {
  const { l10n } = useLocalization();
  const open = () => openLink(l10n(`Entry.LeadListConfirmation.${name}Url.COPY`));

  return (
    <View style={styles.half}>
      <DimmingTouchable
        accessibilityHint={l10n(
          `Entry.LeadListConfirmation.${name}Button.Title.ACCESSIBILITY.HINT`,
        )}
        accessibilityRole="link"
        onPress={open}
        testID={`Entry.LeadListConfirmation.${name}Button`}
        style={[styles.button, { backgroundColor: `${color}1A` }]}
      >
        <Icon iconKey={iconKey} style={[styles.icon, { tintColor: color }]} />
        <Subtitle1 style={{ color }}>
          {l10n(`Entry.LeadListConfirmation.${name}Button.Title.COPY`)}
        </Subtitle1>
      </DimmingTouchable>
    </View>
  );
};

export const ConsentConfirmationScreen = ({ isConsentGiven }: { isConsentGiven: boolean }) => {
  const { l10n } = useLocalization();
  const decision = isConsentGiven ? 'Consent' : 'NoConsent';

  return (
    <LeadListLayout
      animation={resolveAsset('kolviSmiling')}
      question={l10n('Entry.LeadListConfirmation.Body.Title.Consent.COPY')}
      subtitle={l10n(`Entry.LeadListConfirmation.Header.Subtitle.${decision}.COPY`)}
      title={l10n(`Entry.LeadListConfirmation.Header.Title.${decision}.COPY`)}
    >
      <View style={styles.buttons}>
        {networks.map((network) => (
          <NetworkButton key={network.name} {...network} />
        ))}
      </View>
    </LeadListLayout>
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: 6,
    flexDirection: 'row',
    gap: 12,
    height: 48,
    justifyContent: 'center',
  },
  // Wider than the text above, so that both titles fit on a small phone.
  buttons: { flexDirection: 'row', gap: 20, marginHorizontal: -16 },
  half: { flex: 1 },
  icon: { height: 20, width: 20 },
});
