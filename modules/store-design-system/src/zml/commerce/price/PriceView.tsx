import type { ZMLColor } from 'lumtor-store-core';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText, Color } from '../../../theme';
import { CrossedOut } from './CrossedOut';
import { formatPriceColor } from './formatPriceColor';
import { priceRole } from './priceRole';
import { priceStyles } from './priceStyles';
import { spokenPrice } from './spokenPrice';

export interface PriceViewProps {
  /** Not negative: `toPriceWithSign` splits an amount and tells its sign. */
  eurosValue: number;
  centsValue: number;
  /** A theme colour's name, or a colour value. */
  color?: ZMLColor;
  /** Of the euros; the cents are smaller. */
  fontSize?: number;
  /** Stands before the euros, in place of the minus of a negative amount. */
  priceSign?: string;
  isNegative?: boolean;
  /** Where the euro sign stands; without it there is none. */
  currencySymbolPosition?: 'prefix' | 'suffix';
  /** Strikes the price out, as one that no longer holds. */
  isCrossed?: boolean;
  /** The thickness of the line. */
  diagonalLineWidth?: number;
  /** Of the number alone. */
  opacity?: number;
  /** The amount in words, unless told otherwise. */
  accessibilityLabel?: string;
  testID?: string;
}

const euroSign = '€';
const point = '.';

/** Every amount of money in the app: large euros, and small cents raised beside them. */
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
    const text = priceStyles(formatPriceColor(color), fontSize);
    const euros = `${priceSign}${eurosValue}`;
    const cents = centsValue < 10 ? `0${centsValue}` : centsValue;
    const digits = (
      <>
        <BaseText style={text.amount} testID="Price.Amount">
          {euros}
        </BaseText>
        <View>
          <BaseText style={text.cents} testID="Price.Cents">
            {cents}
          </BaseText>
          <BaseText style={text.dot} testID="Price.Divider">
            {point}
          </BaseText>
        </View>
      </>
    );

    const outer = {
      accessibilityLabel:
        props.accessibilityLabel ?? spokenPrice(priceSign, eurosValue, centsValue),
      accessibilityRole: priceRole,
      testID,
    };
    // Most prices are a bare number: a wall of tiles is spared two views for each.
    if (!currencySymbolPosition && !isCrossed) {
      return (
        <View {...outer} style={opacity === undefined ? styles.row : [styles.row, { opacity }]}>
          {digits}
        </View>
      );
    }

    const symbol = <BaseText style={text.amount}>{euroSign}</BaseText>;
    const price = (
      <>
        {currencySymbolPosition === 'prefix' && symbol}
        <View style={[styles.row, { opacity }]}>{digits}</View>
        {currencySymbolPosition === 'suffix' && symbol}
      </>
    );
    return (
      <View {...outer} style={[styles.row, styles.spaced]}>
        {isCrossed ? <CrossedOut lineWidth={diagonalLineWidth}>{price}</CrossedOut> : price}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexShrink: 1 },
  spaced: { gap: 6 },
});
