import type { ZMLColor } from 'lumtor-store-core';
import { StyleSheet, View } from 'react-native';
import { Color, Text, TextType } from '../../../theme';
import { formatPriceColor } from './formatPriceColor';

export interface PriceViewProps {
  /** Not negative: `toPriceWithSign` splits an amount and tells its sign. */
  eurosValue: number;
  centsValue: number;
  /** A theme colour's name, or a colour value. */
  color?: ZMLColor;
  /** Of the euros; the cents are smaller. */
  fontSize?: number;
  /** Stands before the euros in place of the minus of a negative amount. */
  priceSign?: string;
  isNegative?: boolean;
  /** Where the euro sign stands; without it there is none. */
  currencySymbolPosition?: 'prefix' | 'suffix';
  /** Strikes the price out, as one that no longer holds. */
  isCrossed?: boolean;
  diagonalLineWidth?: number;
  /** Of the number alone. */
  opacity?: number;
  accessibilityLabel?: string;
  testID?: string;
}

export const PriceView = ({
  accessibilityLabel,
  centsValue,
  color = Color.Grey5,
  currencySymbolPosition,
  eurosValue,
  fontSize = 20,
  isNegative = false,
  opacity,
  priceSign = isNegative ? '-' : '',
  testID,
}: PriceViewProps) => {
  const text = { color: formatPriceColor(color), fontSize };
  const symbol = (
    <Text type={TextType.Header3} style={text}>
      {'€'}
    </Text>
  );
  return (
    <View accessibilityLabel={accessibilityLabel} style={styles.row} testID={testID}>
      {currencySymbolPosition === 'prefix' && symbol}
      <View style={[styles.number, { opacity }]}>
        <Text
          type={TextType.Header3}
          style={text}
          testID="Price.Amount"
        >{`${priceSign}${eurosValue}`}</Text>
        <View>
          <Text
            type={TextType.Header3}
            style={[text, { fontSize: fontSize * 0.65 }]}
            testID="Price.Cents"
          >
            {String(centsValue).padStart(2, '0')}
          </Text>
          <Text type={TextType.Header3} style={[text, styles.dot]} testID="Price.Divider">
            {'.'}
          </Text>
        </View>
      </View>
      {currencySymbolPosition === 'suffix' && symbol}
    </View>
  );
};

const styles = StyleSheet.create({
  dot: { bottom: 0, left: 0, position: 'absolute' },
  number: { flexDirection: 'row' },
  row: { flexDirection: 'row', gap: 6 },
});
