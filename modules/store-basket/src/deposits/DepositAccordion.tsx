/*
 * Shows the deposits of a cart as an accordion: the total in the header, and in the body one row
 * per kind with an optional note on recycling. Each deposit is assigned to a kind by `getKind`,
 * and the rows follow the order of `kinds`. Three bags at 25 and two bottles at 15 give rows of 75
 * and 30 under a total of 105.
 */
import { DepositType, type LegacyDeposit, type TextKey, useLocalization } from 'lumtor-store-core';
import { Body2, Color, Icon } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { totalDeposit } from '../cartMapping';
import { AmountRow, ShoppingAccordion } from './ShoppingAccordion';

interface DepositKind {
  type: DepositType;
  title: TextKey;
  /**
   * Replaces `title` when the paper box copy is enabled; kinds without it keep their normal title.
   */
  paperBoxTitle?: TextKey;
  description?: TextKey;
}

/** In display order. */
const kinds: DepositKind[] = [
  {
    type: DepositType.Bag,
    title: 'Generic.TotalsSection.DepositSection.BagTitle.COPY',
    paperBoxTitle: 'Generic.TotalsSection.DepositSection.BagPaperBoxTitle.COPY',
    description: 'Generic.TotalsSection.DepositSection.BagSubtitle.COPY',
  },
  {
    type: DepositType.Default,
    title: 'Generic.TotalsSection.DepositSection.BottleTitle.COPY',
    description: 'Generic.TotalsSection.DepositSection.BottleSubtitle.COPY',
  },
  { type: DepositType.Unsupported, title: 'Generic.TotalsSection.DepositSection.OtherTitle.COPY' },
];

/**
 * Types other than bag and default count as unsupported, so their amounts still appear in a row
 * and not only in the total.
 */
const getKind = ({ type }: LegacyDeposit): DepositType =>
  type === DepositType.Bag || type === DepositType.Default ? type : DepositType.Unsupported;

interface DepositAccordionProps {
  deposits: readonly LegacyDeposit[];
  hasDescriptions?: boolean;
  hasRecycleInfo?: boolean;
  /**
   * Takes precedence over `isPaperBoxCopyEnabled` in the recycling text and also hides the
   * recycling icon. The row titles do not depend on it.
   */
  isNoBagsBackDepositFeatureEnabled?: boolean;
  isPaperBoxCopyEnabled?: boolean;
  onExpand?: () => void;
}

const getRecycleText = (props: DepositAccordionProps): TextKey => {
  if (props.isNoBagsBackDepositFeatureEnabled) {
    return 'Generic.TotalsSection.DepositSection.NoBagsSubtitle.COPY';
  }
  return props.isPaperBoxCopyEnabled
    ? 'Generic.TotalsSection.DepositSection.BasketPaperBoxRecycleSubtitle.COPY'
    : 'Generic.TotalsSection.DepositSection.BasketRecycleSubtitle.COPY';
};

export const DepositAccordion = (props: DepositAccordionProps) => {
  const { deposits, hasDescriptions, hasRecycleInfo, isPaperBoxCopyEnabled } = props;
  const { l10n } = useLocalization();

  const rows = kinds.map(({ description, paperBoxTitle, title, type }) => {
    const amount = totalDeposit(deposits.filter((deposit) => getKind(deposit) === type));
    // Hides kinds without deposits. The header total is calculated from all deposits and not from
    // the visible rows.
    if (amount <= 0) return null;
    // The unsupported kind has no description and gets an empty string, as `l10n` needs a key.
    const descriptionText = description ? l10n(description) : '';
    return (
      <AmountRow
        amount={amount}
        description={hasDescriptions ? descriptionText : undefined}
        key={type}
        title={l10n((isPaperBoxCopyEnabled && paperBoxTitle) || title)}
      />
    );
  });

  // Falsy without `hasRecycleInfo`, in which case React renders nothing here.
  const recycleInfo = hasRecycleInfo && (
    <View style={styles.recycleInfo}>
      {!props.isNoBagsBackDepositFeatureEnabled && <Icon iconKey="recycle" style={styles.icon} />}
      <Body2 style={styles.recycleText}>{l10n(getRecycleText(props))}</Body2>
    </View>
  );

  return (
    <ShoppingAccordion
      body={
        <>
          {rows}
          {recycleInfo}
        </>
      }
      headerTitle={l10n('DeliveryOverview.DeliveryDetail.TotalSection.DepositTitle.COPY')}
      onExpand={props.onExpand}
      priceFontSize={18}
      testID="Generic.TotalsSection.DepositSection"
      totalPrice={totalDeposit(deposits)}
    />
  );
};

/**
 * The text's `flex: 1` gives it the width left beside the icon, so that long translations wrap.
 */
const styles = StyleSheet.create({
  icon: { height: 24, tintColor: Color.Green1, width: 24 },
  recycleInfo: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  recycleText: { color: Color.Grey3, flex: 1, fontStyle: 'italic' },
});
