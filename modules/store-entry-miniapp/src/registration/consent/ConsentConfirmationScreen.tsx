import { openLink, useLocalization } from 'lumtor-store-core';
import { DimmingTouchable, Icon, Subtitle1 } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { resolveAsset } from '../../assets/AppAssets';
import { LeadListLayout } from './LeadListLayout';

const networks = [
  { name: 'Instagram', iconKey: 'instagram', color: '#EB4956' },
  { name: 'Facebook', iconKey: 'facebook', color: '#3D589D' },
] as const;

type Network = (typeof networks)[number];

const urlKey = ({ name }: Network) => `Entry.LeadListConfirmation.${name}Url.COPY` as const;

const NetworkButton = ({ network }: { network: Network }) => {
  const { l10n } = useLocalization();
  const { color, iconKey, name } = network;

  return (
    <View style={styles.half}>
      <DimmingTouchable
        accessibilityHint={l10n(
          `Entry.LeadListConfirmation.${name}Button.Title.ACCESSIBILITY.HINT`,
        )}
        accessibilityRole="link"
        onPress={() => openLink(l10n(urlKey(network)))}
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
  // Not every country has the accounts.
  const ownNetworks = networks.filter((network) => l10n(urlKey(network)));
  const decision = isConsentGiven ? 'Consent' : 'NoConsent';

  return (
    <LeadListLayout
      animation={resolveAsset('kolviSmiling')}
      question={
        ownNetworks.length > 0
          ? l10n('Entry.LeadListConfirmation.Body.Title.Consent.COPY')
          : undefined
      }
      subtitle={l10n(`Entry.LeadListConfirmation.Header.Subtitle.${decision}.COPY`)}
      title={l10n(`Entry.LeadListConfirmation.Header.Title.${decision}.COPY`)}
    >
      <View style={styles.buttons}>
        {ownNetworks.map((network) => (
          <NetworkButton key={network.name} network={network} />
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
