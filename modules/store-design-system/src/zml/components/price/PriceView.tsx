import { LocaleManager, TranslationProviderImpl, type ZMLColor } from 'lumtor-store-core';
import { memo } from 'react';
import { Platform, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { getPriceAccessibilityLabel } from '../../../prices';
import { BaseText, Color, createTextStylesForType, TextType } from '../../../theme';
import { ZMLColorFormatter } from '../../../zmlMappers';
import { memoizeStyles } from '../memoizeStyles';
import { CrossedOut } from './CrossedOut';

/** Resolves a theme colour name; other colours pass through. */
export const formatPriceColor = (color: ZMLColor): string => ZMLColorFormatter(color);

/** Font size of the cents relative to the euros. */
const VALUE_TO_CENTS_FONT_RATIO = 0.65;

const getPriceStyles = memoizeStyles((color: string, fontSize: number) => {
  const text = { ...createTextStylesForType(TextType.Header3), color, fontSize };
  // A narrow 1 would touch the dot below it.
  const digits: TextStyle = { ...text, fontVariant: ['tabular-nums'] };
  return StyleSheet.create({
    amount: digits,
    cents: { ...digits, fontSize: fontSize * VALUE_TO_CENTS_FONT_RATIO, marginTop: 1 },
    dot: { ...text, bottom: 0, left: 0, position: 'absolute' },
  });
});

const getA11yLabel = (sign: string, euros: number, cents: number): string => {
  const amount = 100 * euros + cents;
  const isNegative = sign === '-';
  const price = getPriceAccessibilityLabel(
    isNegative ? -amount : amount,
    LocaleManager.getInstance().getLocale(),
    TranslationProviderImpl.getInstance().translate,
  );
  return sign && !isNegative ? `${sign} ${price}` : price;
};

export interface PriceViewProps {
  /** Unsigned: use `toPriceWithSign` to split an amount. */
  eurosValue: number;
  centsValue: number;
  /** A theme colour's name, or a colour value. */
  color?: ZMLColor;
  /** Font size of the euros; the cents are smaller. */
  fontSize?: number;
  /** Prefix of the euros. Replaces the minus of a negative amount. */
  priceSign?: string;
  isNegative?: boolean;
  /** Without it, no euro sign is rendered. */
  currencySymbolPosition?: 'prefix' | 'suffix';
  /** Strikes the price through. */
  isCrossed?: boolean;
  diagonalLineWidth?: number;
  /** Applies to the digits, not to the euro sign. */
  opacity?: number;
  /** Defaults to the localized amount. */
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * Makes screen readers read the label instead of the separate texts. On Android, `accessible` would
 * take the price out of the label of the button around it.
 */
const labelledViewProps = Platform.select<ViewProps>({
  ios: { accessible: true },
  web: { accessibilityRole: 'image' },
  default: { collapsable: false },
});

const euroSign = '€';
const decimalPoint = '.';

/** A price as large euros with small, raised cents. */
export const PriceView = memo(
  ({
    centsValue,
    color = Color.Grey5,
    currencySymbolPosition,
    diagonalLineWidth,
    eurosValue,
    fontSize = 20,
    isCrossed = false,
    isNegative = false,
    opacity,
    priceSign = isNegative ? '-' : '',
    testID,
    ...props
  }: PriceViewProps) => {
    const text = getPriceStyles(formatPriceColor(color), fontSize);
    const euros = `${priceSign}${eurosValue}`;
    const cents = centsValue < 10 ? `0${centsValue}` : centsValue;
    const digits = (
      <>
        <BaseText importantForAccessibility="no" style={text.amount} testID="Price.Amount">
          {euros}
        </BaseText>
        <View>
          <BaseText importantForAccessibility="no" style={text.cents} testID="Price.Cents">
            {cents}
          </BaseText>
          <BaseText importantForAccessibility="no" style={text.dot} testID="Price.Divider">
            {decimalPoint}
          </BaseText>
        </View>
      </>
    );

    const containerProps = {
      ...labelledViewProps,
      accessibilityLabel:
        props.accessibilityLabel ?? getA11yLabel(priceSign, eurosValue, centsValue),
      testID,
    };
    // The common case needs two views fewer, which adds up in a list of tiles.
    if (!currencySymbolPosition && !isCrossed) {
      return (
        <View
          {...containerProps}
          style={opacity === undefined ? styles.row : [styles.row, { opacity }]}
        >
          {digits}
        </View>
      );
    }

    const symbol = (
      <BaseText importantForAccessibility="no" style={text.amount}>
        {euroSign}
      </BaseText>
    );
    const price = (
      <>
        {currencySymbolPosition === 'prefix' && symbol}
        <View style={[styles.row, { opacity }]}>{digits}</View>
        {currencySymbolPosition === 'suffix' && symbol}
      </>
    );
    return (
      <View {...containerProps} style={[styles.row, styles.spaced]}>
        {isCrossed ? <CrossedOut lineWidth={diagonalLineWidth}>{price}</CrossedOut> : price}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexShrink: 1 },
  spaced: { gap: 6 },
});
