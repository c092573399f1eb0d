import { hapticUtils } from 'lumtor-store-app-kit';
import {
  currencySymbolPositionForLocale,
  formattedFullName,
  isUserWithAddressId,
  type User,
  useLocalization,
  type ZMLAction,
  type ZMLRoot,
} from 'lumtor-store-core';
import {
  Body1,
  Color,
  FilledButton,
  Header3,
  PriceView,
  RichText,
  TextType,
  ZML,
  ZMLSizeFlexibility,
} from 'lumtor-store-design-system';
import { formatAddressSpecificationDetails, type UserWithAddressId } from 'lumtor-store-profile';
import { StyleSheet, View } from 'react-native';
import { AppAssets } from '../../assets';
import { BaseItemDetails, PaymentItemDetails } from '../../components';
import { PaymentsTestIDs } from '../../PaymentsTestIDs';
import type {
  PaymentMethod,
  PaymentMethodBrand,
  StoredPaymentOption,
} from '../../paymentProfile/PaymentProfile';
import {
  isCheckoutDataValidationError,
  MissingValueError,
  type PaymentInitiationError,
} from '../state/CheckoutOverviewState';
import type { CheckoutViewData, GenericCheckoutViewData } from '../state/checkoutSelectors';
import { CheckoutInfoRow } from './CheckoutInfoRow';

/** Where the sheet's rows lead. */
export interface CheckoutDetailsNavigation {
  onChangeAddressSpecificationDetails: (user: UserWithAddressId) => void;
  onChangeCouponPress: () => void;
  onChangeNamePress: () => void;
  onChangePaymentMethodPress: () => void;
  onFollowUpPaymentOptionCreation: (paymentMethod: PaymentMethod) => void;
  onSelectBrandPress: () => void;
  onZMLAction: (action: ZMLAction) => void;
}

export interface CheckoutDetailsProps extends CheckoutDetailsNavigation {
  banner?: ZMLRoot;
  checkoutData?: CheckoutViewData;
  genericCheckoutData?: GenericCheckoutViewData;
  idealBrands?: readonly PaymentMethodBrand[];
  initiationError: PaymentInitiationError;
  isBusy: boolean;
  isExtendedAddressSpecificationEnabled: boolean;
  isFirstCheckoutAutomationEnabled: boolean;
  isOrderChanging: boolean;
  isPaymentIconGlareEnabled: boolean;
  paymentMethodToFollowUp: PaymentMethod | null;
  preferredPaymentOption?: StoredPaymentOption;
  shouldSelectBrandDirectly: boolean;
  user?: User;
  onPayButtonPress: () => void;
}

const testIDs = PaymentsTestIDs.Checkout.Details;
const iconLayout = { iconContainerWidth: 73, iconWidth: 56 };

const findMissing = (error: PaymentInitiationError, value: MissingValueError) =>
  isCheckoutDataValidationError(error) && error.missingValues.includes(value) ? error : undefined;

/** With the automated first checkout: opens what must be filled in next. Undefined if nothing. */
const getNextSetupStep = (props: CheckoutDetailsProps) => {
  const { checkoutData, paymentMethodToFollowUp: method } = props;
  if (!props.isFirstCheckoutAutomationEnabled) return undefined;
  if (checkoutData && !checkoutData.fullName) return props.onChangeNamePress;
  if (props.preferredPaymentOption) return undefined;
  if (method) return () => props.onFollowUpPaymentOptionCreation(method);
  return props.shouldSelectBrandDirectly
    ? props.onSelectBrandPress
    : props.onChangePaymentMethodPress;
};

const PaymentRow = (props: CheckoutDetailsProps) => {
  const { l10n } = useLocalization();
  const { paymentMethodToFollowUp: method, preferredPaymentOption: option } = props;

  const setUp = getNextSetupStep(props);
  if (setUp) {
    const placeholder = (
      <BaseItemDetails
        {...iconLayout}
        iconSource={AppAssets.paymentPlaceholder}
        isPrimaryTextHighlighted
        primaryText={l10n('Checkout.MinimalCheckout.SetupPaymentMethod.COPY')}
        testIDs={{ primaryText: testIDs.PaymentPlaceholder }}
      />
    );
    return <CheckoutInfoRow onPress={setUp} value={placeholder} />;
  }

  const choice = props.shouldSelectBrandDirectly
    ? {
        label: l10n('Checkout.PaymentMethod.PaymentBank.Title.COPY'),
        placeholder: l10n('Checkout.SelectBank.Header.Title.COPY'),
        onPress: props.onSelectBrandPress,
      }
    : {
        label: l10n('Generic.Checkout.Payment.Title.COPY'),
        placeholder: l10n('Checkout.MinimalCheckout.Payment.Placeholder.COPY'),
        onPress: method
          ? () => props.onFollowUpPaymentOptionCreation(method)
          : props.onChangePaymentMethodPress,
      };
  return (
    <CheckoutInfoRow
      {...choice}
      missingIn={findMissing(props.initiationError, MissingValueError.PaymentMethod)}
      requiredInput
      shouldHideLabelIfValueIsSet
      value={
        option && (
          <PaymentItemDetails
            {...iconLayout}
            hasGlare={props.isPaymentIconGlareEnabled}
            idealBrands={props.idealBrands}
            paymentItem={option}
          />
        )
      }
    />
  );
};

const AddressSpecificationRow = ({
  onPress,
  specification,
}: {
  specification: CheckoutViewData['addressSpecification'];
  onPress: () => void;
}) => {
  const { l10n } = useLocalization();
  const { frontDoorGuidance, placeholderValue, title, value } = formatAddressSpecificationDetails(
    l10n,
    specification,
    true,
  );
  const lines = (
    <>
      {!!value && <Body1>{value}</Body1>}
      {!!frontDoorGuidance && <Body1 numberOfLines={2}>{frontDoorGuidance}</Body1>}
    </>
  );
  return (
    <CheckoutInfoRow
      label={title}
      onPress={onPress}
      placeholder={placeholderValue}
      shouldHideLabelIfValueIsSet
      value={value || frontDoorGuidance ? lines : undefined}
    />
  );
};

const CartRows = ({ cart, user, ...props }: CheckoutDetailsProps & { cart: CheckoutViewData }) => {
  const { l10n } = useLocalization();
  const { fullName, savings } = cart;
  return (
    <>
      {!props.isFirstCheckoutAutomationEnabled && (cart.isFirstDelivery || !fullName) && (
        <CheckoutInfoRow
          label={l10n('Generic.Section.Name.Title.COPY')}
          missingIn={findMissing(props.initiationError, MissingValueError.Name)}
          onPress={props.onChangeNamePress}
          placeholder={l10n('Checkout.MinimalCheckout.Name.Placeholder.COPY')}
          requiredInput
          value={fullName && formattedFullName(fullName)}
        />
      )}
      <CheckoutInfoRow
        label={l10n('Checkout.MinimalCheckout.Address.Title.COPY')}
        value={cart.address}
      />
      {props.isExtendedAddressSpecificationEnabled && user && isUserWithAddressId(user) && (
        <AddressSpecificationRow
          onPress={() => props.onChangeAddressSpecificationDetails(user)}
          specification={cart.addressSpecification}
        />
      )}
      <CheckoutInfoRow
        label={l10n('Checkout.MinimalCheckout.Discount.Title.COPY')}
        onPress={props.onChangeCouponPress}
        placeholder={l10n('Checkout.MinimalCheckout.Discount.Placeholder.COPY')}
        value={
          savings && (
            <View style={styles.savings}>
              <PriceView {...savings} color={Color.Green1} fontSize={16} isNegative />
            </View>
          )
        }
      />
    </>
  );
};

export const CheckoutDetails = (props: CheckoutDetailsProps) => {
  const { banner, checkoutData: cart, genericCheckoutData: generic, isBusy } = props;
  const { l10n, locale } = useLocalization();
  const total = cart ?? generic;
  if (!total) return null;

  const getTitle = () => {
    if (!cart) return generic?.titleText;
    return cart.isFirstDelivery
      ? l10n('Checkout.MinimalCheckout.FirstDeliveryHeader.Title.COPY')
      : l10n('Checkout.MinimalCheckout.DeliveryHeader.Title.COPY', cart.deliveryDay);
  };

  const pay = () => {
    hapticUtils.trigger('impactLight');
    const setUp = getNextSetupStep(props);
    if (setUp) setUp();
    else props.onPayButtonPress();
  };

  return (
    <View style={styles.details}>
      <Header3 accessibilityRole="header" style={styles.title}>
        {getTitle()}
      </Header3>
      {/* The method and the amount must not change under a payment that is being made. */}
      <View style={isBusy && styles.untouchable}>
        {banner && (
          <ZML
            onAction={props.onZMLAction}
            sizeFlexibility={ZMLSizeFlexibility.Height}
            zml={banner}
          />
        )}
        <PaymentRow {...props} />
        {cart && <CartRows {...props} cart={cart} />}
      </View>
      <View style={styles.terms}>
        <RichText
          markdown={l10n('Checkout.MinimalCheckout.TermsSection.Title.COPY')}
          textType={TextType.Body2}
        />
      </View>
      <FilledButton
        accessibilityHint={l10n('Generic.Action.Confirm.ACCESSIBILITY.HINT')}
        isLoading={isBusy || props.isOrderChanging}
        onPress={pay}
        rightAffix={
          <View style={styles.total}>
            <PriceView
              centsValue={total.centsValue}
              color={Color.White}
              currencySymbolPosition={currencySymbolPositionForLocale(locale)}
              eurosValue={total.eurosValue}
              fontSize={16}
              testID={testIDs.TotalPrice}
            />
          </View>
        }
        testID={testIDs.CheckoutButton}
        title={l10n('Checkout.MinimalCheckout.ConfirmButton.Title.COPY')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  details: { paddingBottom: 16, paddingHorizontal: 16 },
  savings: { alignItems: 'flex-start' },
  terms: { paddingVertical: 16 },
  title: { marginBottom: 8 },
  total: {
    backgroundColor: Color.Red2,
    borderRadius: 4,
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  untouchable: { pointerEvents: 'none' },
});
