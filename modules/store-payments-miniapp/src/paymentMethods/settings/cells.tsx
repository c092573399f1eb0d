/*
 * Draws the two kinds of row in the payment settings: a stored option with a radio and a delete
 * button, and a method that can be added. The rows send no requests themselves; they report
 * presses through callbacks and get their status back as a prop. The one state they keep is
 * whether a stored option's deletion dialog is open.
 */
import { hapticUtils } from 'lumtor-store-app-kit';
import { useLocalization, type ZMLRoot } from 'lumtor-store-core';
import {
  Color,
  ConfirmationDialogModal,
  Divider,
  ListItem,
  RadioButton,
  type RadioButtonProps,
  Touchable,
  ZML,
  ZMLSizeFlexibility,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Icon, PaymentItemDetails } from '../../components';
import { PaymentsTestIDs } from '../../PaymentsTestIDs';
import type {
  OfferedPaymentMethod,
  PaymentMethodBrand,
  StoredPaymentOption,
} from '../../paymentProfile/PaymentProfile';

const PAYMENT = 'Checkout.ExtendedCheckout.Payment';

const { AvailablePaymentMethod: methodIds, StoredPaymentItem: optionIds } =
  PaymentsTestIDs.PaymentSettingsScreen;

/**
 * The icon is 12 wide with a margin of 6 on both sides, so 24. With 14 more at each side, the area
 * that reacts to a finger is 52 by 52.
 */
const deleteHitSlop = { horizontal: 14, vertical: 14 };

/**
 * Taken from the radio button, so a status passed to the cell is one that the radio can draw.
 */
export type OptionStatus = RadioButtonProps<never>['status'];

interface StoredPaymentOptionCellProps {
  option: StoredPaymentOption;
  idealBrands?: readonly PaymentMethodBrand[];
  status: OptionStatus;
  onSelect: () => void;
  onDelete: () => void;
}

export const StoredPaymentOptionCell = ({
  idealBrands,
  onDelete,
  onSelect,
  option,
  status,
}: StoredPaymentOptionCellProps) => {
  const { l10n } = useLocalization();
  const [isConfirming, setIsConfirming] = useState(false);
  const hideConfirmation = () => setIsConfirming(false);
  const isChecked = status === 'checked';

  // The hint says it too, but many customers switch hints off. In a browser, the radio says it.
  const rowState =
    Platform.OS === 'web' ? undefined : { busy: status === 'loading', selected: isChecked };

  // A press on the checked option is felt but goes no further, which spares a request that would
  // change nothing. A loading row does pass its press on; the screen stops it there if the option
  // is being deleted.
  const select = () => {
    hapticUtils.trigger(Platform.OS === 'ios' ? 'selection' : 'impactLight');
    if (!isChecked) onSelect();
  };

  const confirmation = {
    title: l10n(`${PAYMENT}.DeletionConfirmationTitle.COPY`),
    body: l10n(`${PAYMENT}.DeletionConfirmationBody.COPY`),
    buttons: [
      { title: l10n('Generic.Action.No.Value.COPY'), onPress: hideConfirmation },
      {
        title: l10n('Generic.Action.Yes.Value.COPY'),
        // The dialog closes without waiting for the result. The row outlives a failed deletion,
        // and the dialog must not still be open over it then.
        onPress: () => {
          hideConfirmation();
          onDelete();
        },
      },
    ],
  };

  // The row's touchable and the radio inside it share `select`, so both targets behave alike. The
  // delete button is their sibling, not their child: pressing it cannot select the option as well.
  return (
    <View testID={optionIds.withPaymentMethod(option.paymentMethod)}>
      <View style={styles.row}>
        <View style={styles.rest}>
          <Touchable
            accessibilityHint={l10n(
              `${PAYMENT}.${isChecked ? 'Selected' : 'Select'}PaymentOption.ACCESSIBILITY.HINT`,
            )}
            accessibilityState={rowState}
            onPress={select}
          >
            <View style={[styles.row, styles.option]}>
              <RadioButton
                accessibilityLabel={option.displayName}
                color={Color.Green1}
                onPress={select}
                status={status}
                testID={optionIds.RadioButton}
                uncheckedColor={Color.Grey3}
              />
              <View style={styles.rest}>
                <PaymentItemDetails
                  idealBrands={idealBrands}
                  paymentItem={option}
                  testID={optionIds.Details}
                />
              </View>
            </View>
          </Touchable>
        </View>
        <Touchable
          accessibilityLabel={l10n(`${PAYMENT}.DeletionButton.ACCESSIBILITY.LABEL`)}
          hitSlop={deleteHitSlop}
          onPress={() => setIsConfirming(true)}
          testID={optionIds.DeleteButton}
        >
          <Icon iconKey="delete" style={styles.delete} />
        </Touchable>
      </View>
      <Divider />
      <ConfirmationDialogModal
        isVisible={isConfirming}
        model={confirmation}
        onDismiss={hideConfirmation}
      />
    </View>
  );
};

interface NewPaymentMethodCellProps {
  method: OfferedPaymentMethod;
  badge?: ZMLRoot;
  onPress: () => void;
}

/**
 * Adding a method asks for no confirmation. What a press leads to, a form or a request, is decided
 * by the slice and its epics, so the cell treats every method the same.
 */
export const NewPaymentMethodCell = ({ badge, method, onPress }: NewPaymentMethodCellProps) => (
  <ListItem onPress={onPress} testID={methodIds.withPaymentMethod(method.paymentMethod)}>
    <View style={styles.method}>
      <View style={styles.rest}>
        <PaymentItemDetails paymentItem={method} testID={methodIds.Details} />
      </View>
      {badge && <ZML sizeFlexibility={ZMLSizeFlexibility.WidthAndHeight} zml={badge} />}
    </View>
  </ListItem>
);

/**
 * `rest` takes the width that its neighbours leave, so a long name gives way before the radio, the
 * delete button or the badge is pushed out. The sizes in `delete` are part of the sum for
 * `deleteHitSlop`.
 */
const styles = StyleSheet.create({
  delete: { height: 12, margin: 6, tintColor: Color.Grey4, width: 12 },
  method: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  option: { gap: 12, paddingVertical: 12 },
  rest: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 4 },
});
