/*
 * Draws a row for a payment method, with its icon on the left and its texts beside it.
 * PaymentItemDetails turns a stored option or an available method into plain texts, an icon source
 * and test IDs, and BaseItemDetails lays these out without knowing any payment data. The layout
 * props pass through unchanged, except that Apple Pay loses its glare.
 */
import { Body1, Body2, Color } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { PaymentsTestIDs } from '../PaymentsTestIDs';
import {
  type AvailablePaymentMethod,
  getBrandName,
  isStoredPaymentOption,
  PaymentMethod,
  type PaymentMethodBrand,
  type StoredPaymentOption,
} from '../paymentProfile/PaymentProfile';
import { GlareView } from './GlareView';
import { PaymentIcon, type PaymentIconProps } from './icons';

interface IconLayoutProps {
  hasGlare?: boolean;
  hasLeftPadding?: boolean;
  iconContainerWidth?: number;
  iconWidth?: number;
}

export interface BaseItemDetailsProps extends IconLayoutProps {
  iconSource?: PaymentIconProps['source'];
  primaryText: string;
  secondaryText?: string;
  /**
   * Has no effect together with hasTinyText, because the primary line then gets no colour style at
   * all.
   */
  isPrimaryTextHighlighted?: boolean;
  hasTinyText?: boolean;
  testIDs?: { primaryText?: string; secondaryText?: string };
}

/** A payment method's icon, with one or two lines of text beside it. */
export const BaseItemDetails = ({
  hasGlare,
  hasLeftPadding,
  hasTinyText,
  iconContainerWidth,
  iconSource,
  iconWidth,
  isPrimaryTextHighlighted,
  primaryText,
  secondaryText,
  testIDs = {},
}: BaseItemDetailsProps) => {
  const Line = hasTinyText ? Body2 : Body1;
  const icon = <PaymentIcon source={iconSource} width={iconWidth} />;

  return (
    <View style={styles.row}>
      <View style={[styles.icon, hasLeftPadding && styles.padded, { width: iconContainerWidth }]}>
        {hasGlare ? <GlareView contentWidth={iconWidth}>{icon}</GlareView> : icon}
      </View>
      <View style={styles.texts}>
        <Line
          style={!hasTinyText && (isPrimaryTextHighlighted ? styles.highlighted : styles.primary)}
          testID={testIDs.primaryText}
        >
          {primaryText}
        </Line>
        {!!secondaryText && (
          <Line numberOfLines={1} style={styles.secondary} testID={testIDs.secondaryText}>
            {secondaryText}
          </Line>
        )}
      </View>
    </View>
  );
};

interface PaymentItemDetailsProps extends IconLayoutProps {
  paymentItem: StoredPaymentOption | AvailablePaymentMethod;
  /** To name the bank of an iDEAL option. */
  idealBrands?: readonly PaymentMethodBrand[];
  /**
   * Gives both texts IDs of their own. Without it they get the fixed IDs of the selected method
   * and bank, so rows shown side by side need one to be told apart.
   */
  testID?: string;
}

/**
 * Only a stored option has a second line: the bank's name for iDEAL, looked up in idealBrands, and
 * the account for other methods. BaseItemDetails leaves the line out when the result is undefined
 * or empty, so a method that is merely available shows its name alone.
 */
const getSecondaryText = ({ idealBrands, paymentItem: item }: PaymentItemDetailsProps) => {
  if (!isStoredPaymentOption(item)) return undefined;
  return item.paymentMethod === PaymentMethod.Ideal
    ? getBrandName(item.brand, idealBrands)
    : item.account;
};

export const PaymentItemDetails = (props: PaymentItemDetailsProps) => {
  const { hasGlare, hasLeftPadding, iconContainerWidth, iconWidth, paymentItem, testID } = props;
  const ids = PaymentsTestIDs.Checkout.Details;

  return (
    <BaseItemDetails
      hasGlare={hasGlare && paymentItem.paymentMethod !== PaymentMethod.ApplePay}
      hasLeftPadding={hasLeftPadding}
      iconContainerWidth={iconContainerWidth}
      iconSource={paymentItem.iconUrl}
      iconWidth={iconWidth}
      primaryText={paymentItem.displayName}
      secondaryText={getSecondaryText(props)}
      testIDs={{
        primaryText: testID ? ids.paymentMethodWithBaseId(testID) : ids.SelectedPaymentMethod,
        secondaryText: testID ? ids.secondaryTextWithBaseId(testID) : ids.SelectedBank,
      }}
    />
  );
};

const styles = StyleSheet.create({
  highlighted: { color: Color.Green1 },
  icon: { paddingRight: 16 },
  padded: { paddingLeft: 6 },
  primary: { color: Color.Grey5 },
  row: { alignItems: 'center', flexDirection: 'row' },
  secondary: { color: Color.Grey3 },
  texts: { flex: 1 },
});
