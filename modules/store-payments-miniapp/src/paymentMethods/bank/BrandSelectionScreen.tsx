/*
 * Lets the customer pick a bank from a list and saves it as a new payment option. Pressing a row
 * only stores the choice, and the save button appears once there is one. Saving goes through
 * useRemoteSubmit, which is given the creation state from the store, and ends in onSuccess or in
 * the error dialog. The choice itself lives in this component, not in the store.
 */
import { useHeaderTitle } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Color,
  Icon,
  ListItem,
  ScreenContentContainer,
  Subtitle1,
  useScrollAnimation,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { GenericErrorDialog, PaymentIcon, SaveButton, ScreenHeader } from '../../components';
import { PaymentsTestIDs } from '../../PaymentsTestIDs';
import type { NewPaymentOption } from '../../paymentProfile/PaymentProfile';
import type { BrandOfMethod } from '../../paymentProfile/paymentProfileSelectors';
import { type FormScreenProps, useFormPadding, useRemoteSubmit, useReset } from '../forms';
import type { OptionCreationState } from '../optionCreation';

interface BrandDetailsProps {
  brand: BrandOfMethod;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Acts as a radio button. The selected row differs in its text style and check mark, and its name
 * gets a test ID derived from the row's, so a test can find the selection.
 */
const BrandDetails = ({ brand, isSelected, onPress }: BrandDetailsProps) => {
  const ids = PaymentsTestIDs.BrandSelectionScreen.BrandDetails;
  const testID = ids.withBrandId(brand.brand);
  return (
    <ListItem
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      hasChevron={false}
      onPress={onPress}
      testID={testID}
    >
      <View style={styles.row}>
        <PaymentIcon source={brand.iconUrl} />
        {isSelected ? (
          <>
            <Subtitle1
              style={[styles.name, styles.selected]}
              testID={ids.selectedWithBaseId(testID)}
            >
              {brand.displayName}
            </Subtitle1>
            <Icon iconKey="check" style={styles.check} />
          </>
        ) : (
          <Body1 style={styles.name}>{brand.displayName}</Body1>
        )}
      </View>
    </ListItem>
  );
};

interface BrandSelectionScreenProps extends FormScreenProps, OptionCreationState {
  /**
   * While it is undefined, the list shows just its header.
   */
  brands?: BrandOfMethod[];
  onSubmit: (option: NewPaymentOption) => void;
}

export const BrandSelectionScreen = ({
  brands,
  onNavigationSetOptionsRequest,
  onReset,
  onSubmit,
  onSuccess,
  paymentOptionCreation,
}: BrandSelectionScreenProps) => {
  const { l10n } = useLocalization();
  // Holds the complete option rather than the brand alone, so it can be passed to save as it is.
  // Undefined means that nothing is chosen yet, which also hides the footer.
  const [choice, setChoice] = useState<NewPaymentOption>();
  const [isErrorVisible, setIsErrorVisible] = useState(false);
  const paddingHorizontal = useFormPadding();
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n('Checkout.SelectBank.Header.Title.COPY'),
  });
  // The list scrolls by itself and the container's own scrolling is turned off, so the list has to
  // supply the offset for the header title.
  const onScroll = useScrollAnimation(scrollOffset);

  useReset(onReset);
  const [isPending, save] = useRemoteSubmit(paymentOptionCreation, onSubmit, {
    onError: () => setIsErrorVisible(true),
    onSuccess,
  });

  const choose = ({ brand, paymentMethod }: BrandOfMethod) => {
    // The choice is locked while saving, so the marked row stays the one that was submitted. The
    // method comes from the brand and not from the route, so this also works when the screen was
    // opened without a method: pressing an iDEAL bank gives an option with the iDEAL method and
    // that bank's brand as selectedBankId.
    if (!isPending) setChoice({ paymentMethod, selectedBankId: brand });
  };

  return (
    <>
      <ScreenContentContainer
        footerContent={choice && <SaveButton isLoading={isPending} onPress={() => save(choice)} />}
        isFooterContentSticky
        isMainContentScrollDisabled
        mainContent={
          <Animated.FlatList
            data={brands}
            initialNumToRender={13}
            keyExtractor={({ brand }) => brand}
            ListHeaderComponent={<ScreenHeader marginBottom={12} title={title} />}
            onScroll={onScroll}
            renderItem={({ item }) => (
              <BrandDetails
                brand={item}
                isSelected={item.brand === choice?.selectedBankId}
                onPress={() => choose(item)}
              />
            )}
            showsVerticalScrollIndicator={false}
          />
        }
        paddingHorizontal={paddingHorizontal}
      />
      <GenericErrorDialog isVisible={isErrorVisible} onDismiss={() => setIsErrorVisible(false)} />
    </>
  );
};

const styles = StyleSheet.create({
  check: { height: 16, tintColor: Color.Green1, width: 16 },
  name: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16 },
  selected: { color: Color.Green1 },
});
