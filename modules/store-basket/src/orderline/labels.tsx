/*
 * Draws the labels that go with an order line: a green button, a yellow promotion, a grey split
 * count and a crossed-out price. The first three share the `label` and `text` styles and add their
 * own colours on top. None of them keeps state; a press on the button is handed to the caller.
 */
import { useLocalization } from 'lumtor-store-core';
import {
  Color,
  DimmingTouchable,
  Icon,
  PriceView,
  Subtitle1,
  Subtitle2,
  toPriceWithSign,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';

interface AlternativesButtonProps {
  title: string;
  onPress?: () => void;
  accessibilityHint?: string;
}

/**
 * Everything but `title` goes to the touchable. `styles.button` comes after `styles.label`, so its
 * horizontal padding of 8 replaces the 6.
 */
export const AlternativesButton = ({ title, ...props }: AlternativesButtonProps) => (
  <DimmingTouchable {...props} style={[styles.label, styles.button]}>
    <Subtitle1 style={[styles.text, styles.buttonTitle]}>{title}</Subtitle1>
    <Icon iconKey="rightChevron" style={styles.chevron} />
  </DimmingTouchable>
);

export const PromoLabel = ({ testID, text }: { testID?: string; text: string }) => (
  <View style={[styles.label, styles.promo]} testID="Orderline.PromoLabelContainer">
    <Subtitle1 style={[styles.text, styles.promoText]} testID={testID}>
      {text}
    </Subtitle1>
  </View>
);

interface AdditionalInfoViewProps {
  id: string;
  hasAlternatives?: boolean;
  alternativesPageDeeplink?: string;
  promotionLabel?: string;
  onPress?: (id: string, alternativesPageDeeplink?: string) => void;
}

/** The alternatives button, or else the promotion label. */
export const AdditionalInfoView = (props: AdditionalInfoViewProps) => {
  const { l10n } = useLocalization();
  // Alternatives win: a row that also has a promotion label shows just the button. A press passes
  // on the id and the deeplink, which may be undefined.
  if (props.hasAlternatives) {
    return (
      <AlternativesButton
        onPress={() => props.onPress?.(props.id, props.alternativesPageDeeplink)}
        title={l10n('Lister.ProductTile.PickAlternativeButton.Title.COPY')}
      />
    );
  }
  // An empty label counts as none, so no empty yellow box appears.
  if (!props.promotionLabel) return null;
  return <PromoLabel testID="Orderline.PromoLabel" text={props.promotionLabel} />;
};

export const SplitCountInfoView = ({ countLabel }: { countLabel: string }) => (
  <View style={[styles.label, styles.splitCount]} testID="Orderline.SplitCountLabelContainer">
    <Subtitle2 style={styles.text} testID="Orderline.SplitCountInfoView">
      {countLabel}
    </Subtitle2>
  </View>
);

export const OriginalPriceView = ({ originalPrice }: { originalPrice: number }) => (
  <View style={styles.originalPrice} testID="Orderline.OriginalPriceContainer">
    <PriceView
      {...toPriceWithSign(originalPrice)}
      color={Color.Grey2}
      fontSize={18}
      isCrossed
      testID="Orderline.OriginalPrice"
    />
  </View>
);

/**
 * Can stand last because the components read it when they render, after the module has loaded.
 * `flexShrink` lets a long text give way to the chevron.
 */
const styles = StyleSheet.create({
  button: { backgroundColor: Color.Green1, paddingHorizontal: 8 },
  buttonTitle: { color: Color.White },
  chevron: { height: 10, marginLeft: 8, tintColor: Color.White, width: 10 },
  label: {
    alignItems: 'center',
    borderRadius: 4,
    flexDirection: 'row',
    justifyContent: 'center',
    maxWidth: '100%',
    paddingHorizontal: 6,
    paddingVertical: 2,
  },
  originalPrice: { marginRight: 6 },
  promo: { backgroundColor: Color.Yellow2 },
  promoText: { color: Color.Black },
  splitCount: { alignSelf: 'flex-start', backgroundColor: Color.Grey1, marginBottom: 2 },
  text: { flexShrink: 1, fontSize: 14 },
});
