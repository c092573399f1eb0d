import { type User, useLocalization } from 'lumtor-store-core';
import { Color, Headline2, Placeholder, RichText, Touchable } from 'lumtor-store-design-system';
import { LumtorPageApp, useShoppingHost } from 'lumtor-store-page-platform';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { Icon } from '../../components';

const descriptionAttributes = { color: Color.Grey5, size: 15 };

const ErrorView = ({ onPress }: { onPress: () => void }) => {
  const { l10n } = useLocalization();
  return (
    <Touchable activeOpacity={0.6} onPress={onPress} testID="Wallet.Saldo.Error">
      <View style={styles.card}>
        <Icon iconKey="saldoError" style={styles.image} />
        <View style={styles.texts}>
          <Headline2>{l10n('Wallet.Saldo.Error.Title.COPY')}</Headline2>
          <RichText
            markdown={l10n('Wallet.Saldo.Error.Description.COPY')}
            textAttributes={descriptionAttributes}
          />
        </View>
      </View>
    </Touchable>
  );
};

const requestParams = {};

interface SaldoSectionProps {
  featureFlags: NonNullable<User['featureToggles']>;
  viewId: string;
}

/** The customer's balance: a server page, embedded in the overview. */
export const SaldoSection = memo(function SaldoSection({
  featureFlags,
  viewId,
}: SaldoSectionProps) {
  const [hasFailed, setHasFailed] = useState(false);
  const [isLoaded, setIsLoaded] = useState(false);
  const hostProps = useShoppingHost(viewId);

  if (hasFailed) return <ErrorView onPress={() => setHasFailed(false)} />;
  return (
    <View style={styles.page} testID="Wallet.Saldo">
      <LumtorPageApp
        {...hostProps}
        featureFlags={featureFlags}
        onPageLoadError={() => setHasFailed(true)}
        onPageLoadSuccess={() => setIsLoaded(true)}
        pageId="saldo-balance-page"
        presentationMode="EMBEDDED"
        requestParams={requestParams}
        showLoadingIndicator={false}
      />
      {/* Above the page, which is blank until its list has been laid out. */}
      {!isLoaded && (
        <Animated.View
          exiting={FadeOut}
          style={[StyleSheet.absoluteFill, styles.card, styles.placeholder]}
        >
          <Placeholder width={90} />
          <Placeholder height={24} width={130} />
        </Animated.View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Color.Grey0,
    borderColor: Color.Grey1,
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 8,
    paddingVertical: 22,
  },
  image: { height: 56, width: 56 },
  page: { backgroundColor: Color.White, height: 160, width: '100%' },
  placeholder: {
    alignItems: 'flex-start',
    flexDirection: 'column',
    gap: 16,
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
  texts: { flex: 1, gap: 2 },
});
