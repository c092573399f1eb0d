/*
 * Renders the basket's totals from one view model: savings, total, fees, deposits, a free delivery
 * note and the amount to pay. The top block is a single accessible element, whose label is built
 * here and also speaks the fees and the deposit drawn further down. Presses on a fee's information
 * button and the opening of the deposits go to the parent's callbacks, and the section keeps no
 * state of its own.
 */
import { DashedLine, DepositAccordion, totalDeposit } from 'lumtor-store-basket';
import { type LegacyFee, type LocalizationProps, useLocalization } from 'lumtor-store-core';
import {
  Body2,
  buildAccessibilityLabel,
  Color,
  DimmingTouchable,
  getPriceAccessibilityLabel,
  Icon,
  PriceView,
  RichText,
  removeMarkdownTags,
  Subtitle1,
  toPriceWithSign,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import type { TotalSectionViewModel } from '../../viewModel/BasketViewModel';
import { FOOTER_MARGIN } from '../itemHeights';

/**
 * Adds 10 points on each side, so the icon of 18 points can be hit in an area of about 38 by 38.
 */
const infoHitSlop = { bottom: 10, left: 10, right: 10, top: 10 };

/** The host's cart is not checked for a fee's name. */
const getFeeName = ({ name }: LegacyFee) => removeMarkdownTags(name ?? '');

/**
 * Speaks the amount to pay first, then the deposit, the fees and the savings. A deposit or savings
 * of 0 leaves `undefined` in its place in the list, whereas a fee is spoken whatever its amount.
 */
const getTotalSectionAccessibilityLabel = (
  { depositBreakdown = [], fees = [], toPay, totalSavings }: TotalSectionViewModel,
  { l10n, locale }: LocalizationProps,
): string => {
  const speak = (name: string, amount: number) =>
    `${name} ${getPriceAccessibilityLabel(amount, locale, l10n)}`;
  // Completes the text key: `Deposit` gives the one ending in `DepositTitle.ACCESSIBILITY.LABEL`.
  // The type of `part` limits it to three keys.
  const titleOf = (part: 'Deposit' | 'Discount' | 'Total') =>
    l10n(`DeliveryOverview.DeliveryDetail.TotalSection.${part}Title.ACCESSIBILITY.LABEL`);
  // One amount is spoken for all deposits, not the entries of the breakdown.
  const deposit = totalDeposit(depositBreakdown);
  return buildAccessibilityLabel([
    speak(titleOf('Total'), toPay),
    deposit > 0 ? speak(titleOf('Deposit'), deposit) : undefined,
    ...fees.map((fee) => speak(getFeeName(fee), fee.amount)),
    totalSavings !== 0 ? speak(titleOf('Discount'), totalSavings) : undefined,
  ]);
};

interface FeeRowProps {
  fee: LegacyFee;
  onInfoPress: (deeplink: string) => void;
  testID: string;
}

/**
 * Without a deeplink the row is one element for screen readers, with the fee's name and amount as
 * its label. With one, `a11yProps` is `false`, whose spread adds no props, and the texts and the
 * button are reached separately. An empty deeplink counts as none.
 */
const FeeRow = ({ fee, onInfoPress, testID }: FeeRowProps) => {
  const { l10n, locale } = useLocalization();
  const { amount, deeplink, name } = fee;
  const spokenAmount = getPriceAccessibilityLabel(amount, locale, l10n);
  // An accessible row would hide the button on iOS.
  const a11yProps = !deeplink && {
    accessibilityLabel: buildAccessibilityLabel([getFeeName(fee), spokenAmount]),
    accessible: true,
  };
  return (
    <View {...a11yProps} style={styles.row} testID={testID}>
      <View style={styles.title}>
        <RichText markdown={name} />
        {!!deeplink && (
          <DimmingTouchable
            accessibilityLabel={l10n('Generic.Other.MoreInformation.COPY')}
            hitSlop={infoHitSlop}
            onPress={() => onInfoPress(deeplink)}
            testID="Generic.Other.MoreInformation"
          >
            <Icon iconKey="information" style={styles.infoIcon} />
          </DimmingTouchable>
        )}
      </View>
      <PriceView {...toPriceWithSign(amount)} fontSize={18} />
    </View>
  );
};

interface TotalSectionProps {
  item: TotalSectionViewModel;
  /**
   * Not enough by itself: the accordion also needs a breakdown with entries.
   */
  showDepositSection: boolean;
  isPaperBoxCopyEnabled: boolean;
  onDepositExpand: () => void;
  /**
   * Gets a deeplink that is not empty, since other fees have no button.
   */
  onFeeInfoPress: (deeplink: string) => void;
}

export const TotalSection = (props: TotalSectionProps) => {
  const { isPaperBoxCopyEnabled, item, onDepositExpand, onFeeInfoPress, showDepositSection } =
    props;
  // Fees and deposits are optional in the view model. The empty defaults let the code below use
  // `map` and `length` without a check, and draw no rows.
  const { depositBreakdown = [], fees = [] } = item;
  const localization = useLocalization();
  const { l10n } = localization;

  // Savings are positive in the view model and negated for display, so 250 goes to the price view
  // as -250. Amounts and lengths are compared with 0 instead of serving as conditions themselves,
  // because React Native fails on a bare 0 outside a text component. The index in a fee's key
  // keeps two identical fees apart; a changed name, amount, type or deeplink mounts a new row.
  return (
    <View style={styles.section}>
      {/* Not the whole section, whose buttons iOS would hide. */}
      <View accessibilityLabel={getTotalSectionAccessibilityLabel(item, localization)} accessible>
        {item.totalSavings > 0 && (
          <View style={styles.row} testID="Generic.TotalsSection.DiscountSection">
            <Subtitle1 style={styles.discount}>
              {l10n('DeliveryOverview.DeliveryDetail.TotalSection.DiscountTitle.COPY')}
            </Subtitle1>
            <PriceView {...toPriceWithSign(-item.totalSavings)} color={Color.Red1} />
          </View>
        )}

        <View style={[styles.row, styles.total]} testID="Generic.TotalsSection.TotalSection">
          <Subtitle1>
            {l10n('DeliveryOverview.DeliveryDetail.TotalSection.TotalTitle.COPY')}
          </Subtitle1>
          <PriceView {...toPriceWithSign(item.total)} />
        </View>
      </View>
      <DashedLine />

      <View style={styles.extras}>
        {fees.map((fee, index) => (
          <FeeRow
            fee={fee}
            key={[fee.name, fee.amount, fee.type, fee.deeplink, index].join('-')}
            onInfoPress={onFeeInfoPress}
            testID={`Generic.TotalsSection.Fee${index}`}
          />
        ))}
        {showDepositSection && depositBreakdown.length > 0 && (
          <View>
            <DepositAccordion
              deposits={depositBreakdown}
              hasDescriptions
              hasRecycleInfo
              isNoBagsBackDepositFeatureEnabled={item.isNoBagsBackDepositFeatureEnabled}
              isPaperBoxCopyEnabled={isPaperBoxCopyEnabled}
              onExpand={onDepositExpand}
            />
            <DashedLine />
          </View>
        )}
      </View>

      {item.displayFreeDeliveryMessage && (
        <>
          <View style={styles.row}>
            <Subtitle1 style={styles.freeDelivery}>
              {l10n('Basket.EditBasket.FreeDeliverySection.Title.COPY')}
            </Subtitle1>
            <Subtitle1 style={styles.freeDelivery}>
              {l10n('Basket.EditBasket.FreeDeliverySection.Subtitle.COPY')}
            </Subtitle1>
          </View>
          <DashedLine />
        </>
      )}

      <View accessible style={styles.row} testID="Generic.TotalsSection.ToPaySection">
        <View style={styles.title}>
          <Subtitle1 style={styles.toPay}>
            {l10n('DeliveryOverview.DeliveryDetail.TotalSection.ToPayTitle.COPY')}
          </Subtitle1>
          {item.isDisplayVatNoticeFeatureEnabled && (
            <Body2 style={styles.vatNotice}>
              {l10n('DeliveryOverview.DeliveryDetail.TotalSection.VatTitle.COPY')}
            </Body2>
          )}
        </View>
        <PriceView {...toPriceWithSign(item.toPay)} fontSize={24} />
      </View>
    </View>
  );
};

/**
 * The section's top margin is set in `itemHeights`, not here.
 */
const styles = StyleSheet.create({
  discount: { color: Color.Red1 },
  extras: { gap: 8 },
  freeDelivery: { color: Color.Green1 },
  infoIcon: { height: 18, tintColor: Color.Grey3, width: 18 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16, justifyContent: 'space-between' },
  section: { marginHorizontal: 16, marginTop: FOOTER_MARGIN },
  title: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 8 },
  toPay: { fontSize: 18, marginBottom: 10, marginTop: 14 },
  total: { paddingTop: 10 },
  vatNotice: { color: Color.Grey3, fontSize: 13, marginBottom: 6, marginTop: 14 },
});
