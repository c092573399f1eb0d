/*
 * Lists the stored payment options above the methods that can be added, and turns presses into
 * callbacks. The results come back as props from the settings slice and the payment profile: hooks
 * watch them to open a form, close the screen or show an error, and the rows derive their status
 * from them. Leaving the screen resets the slice, so a new visit starts clean.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useHeaderTitle, useOnChange } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  ScreenContentContainer,
  useScrollAnimation,
  VerticalSpacer,
} from 'lumtor-store-design-system';
import { useCallback, useState } from 'react';
import { SectionList } from 'react-native';
import Animated from 'react-native-reanimated';
import { GenericErrorDialog, ListHeaderText, SaveButton, ScreenHeader } from '../../components';
import type { SetHeaderOptions } from '../../navigation/routes';
import { PaymentsTestIDs } from '../../PaymentsTestIDs';
import {
  isStoredPaymentOption,
  type OfferedPaymentMethod,
  type PaymentMethod,
  type PaymentMethodBrand,
  type PaymentProfile,
  type StoredPaymentOption,
} from '../../paymentProfile/PaymentProfile';
import { useFormPadding, useRemoteSubmit } from '../forms';
import { NewPaymentMethodCell, type OptionStatus, StoredPaymentOptionCell } from './cells';
import type { PaymentSettingsState } from './paymentSettingsSlice';

type Item = OfferedPaymentMethod | StoredPaymentOption;

/**
 * Created once, outside the component: a new component type at each render would make React
 * remount the list and lose its scroll position.
 */
const AnimatedSectionList = Animated.createAnimatedComponent(SectionList<Item, { title: string }>);

/** The same method can be offered twice, after two of its options were deleted. */
const getKey = (item: Item, index: number) =>
  isStoredPaymentOption(item) ? item.id : `${item.paymentMethod}-${index}`;

/**
 * The container supplies the data and four of the callbacks. `onCreatePaymentOptionWithFollowUp`,
 * `onFinish` and `onNavigationSetOptionsRequest` have to come from whoever renders the container.
 */
interface PaymentSettingsScreenProps extends PaymentSettingsState {
  availablePaymentMethods?: OfferedPaymentMethod[];
  idealBrands?: PaymentMethodBrand[];
  paymentMethodZML?: PaymentProfile['availablePaymentMethodItem'];
  preferredPaymentOptionId?: string;
  storedPaymentOptions?: StoredPaymentOption[];
  onCreatePaymentOption: (method: OfferedPaymentMethod) => void;
  onCreatePaymentOptionWithFollowUp: (paymentMethod: PaymentMethod) => void;
  onDeletePaymentOptionPress: (id: string) => void;
  onFinish: () => void;
  onNavigationSetOptionsRequest: SetHeaderOptions;
  onReset: () => void;
  onStoredPaymentOptionPress: (id: string) => void;
}

/** Every change is sent at once: Save only closes the screen. */
export const PaymentSettingsScreen = (props: PaymentSettingsScreenProps) => {
  const {
    onFinish,
    onNavigationSetOptionsRequest,
    onReset,
    paymentMethodZML,
    paymentOptionIdsToDelete,
  } = props;
  const { l10n } = useLocalization();
  const paddingHorizontal = useFormPadding();
  // Shared by failed creations and deletions. A failed selection is reported by a toast from its
  // epic instead.
  const [isErrorVisible, setIsErrorVisible] = useState(false);
  const { scrollOffset, title } = useHeaderTitle({
    onNavigationSetOptionsRequest,
    title: l10n('Generic.Checkout.Payment.Title.COPY'),
  });
  // The list does the scrolling, since the container's own is disabled below, so its offset has to
  // drive the header title.
  const onScroll = useScrollAnimation(scrollOffset);

  // The effect consists of its cleanup alone, which runs when the screen loses focus or unmounts.
  // `useCallback` matters: with a new function at each render, the cleanup would run each time and
  // wipe the state in mid-request.
  useFocusEffect(useCallback(() => () => void onReset(), [onReset]));
  // The reset sets this back to undefined, which counts as a change too, hence the check. It also
  // lets the same method open its form again later.
  useOnChange(props.paymentOptionToCreate, (method) => {
    if (method) props.onCreatePaymentOptionWithFollowUp(method.paymentMethod);
  });
  const [isCreating, create] = useRemoteSubmit(
    props.paymentOptionCreation,
    props.onCreatePaymentOption,
    { onError: () => setIsErrorVisible(true), onSuccess: onFinish },
  );
  useOnChange(props.paymentOptionDeletion, ({ state }) => {
    if (state === 'error') setIsErrorVisible(true);
  });

  // Loading goes before checked, so the preferred option shows as loading while it is being
  // deleted. If A is preferred and B was just pressed, B is loading and A stays checked until the
  // new profile arrives; after a failure B is unchecked again.
  const getStatus = (id: string): OptionStatus => {
    if (id === props.paymentOptionIdToSelect || paymentOptionIdsToDelete.includes(id))
      return 'loading';
    return id === props.preferredPaymentOptionId ? 'checked' : 'unchecked';
  };

  // A row stays on screen while its deletion runs or waits. Without this check, a second press
  // would queue the same id again, or select an option that is about to go.
  const unlessDeleting = (id: string, onPress: (id: string) => void) => () => {
    if (!paymentOptionIdsToDelete.includes(id)) onPress(id);
  };

  const renderItem = ({ item }: { item: Item }) =>
    isStoredPaymentOption(item) ? (
      <StoredPaymentOptionCell
        idealBrands={props.idealBrands}
        onDelete={unlessDeleting(item.id, props.onDeletePaymentOptionPress)}
        onSelect={unlessDeleting(item.id, props.onStoredPaymentOptionPress)}
        option={item}
        status={getStatus(item.id)}
      />
    ) : (
      <NewPaymentMethodCell
        badge={
          paymentMethodZML?.targetId === item.paymentMethod ? paymentMethodZML.content : undefined
        }
        method={item}
        onPress={() => create(item)}
      />
    );

  // Empty sections are dropped so that no title stands above nothing. Before the profile is known,
  // both lists are empty and just the header is left.
  const sections = [
    {
      key: 'stored',
      title: l10n('Checkout.ExtendedCheckout.Payment.ExistingPaymentMethodTitle.COPY'),
      data: props.storedPaymentOptions ?? [],
    },
    {
      key: 'available',
      title: l10n('Checkout.ExtendedCheckout.Payment.AddPaymentMethodTitle.COPY'),
      data: props.availablePaymentMethods ?? [],
    },
  ].filter(({ data }) => data.length > 0);

  return (
    <>
      <ScreenContentContainer
        footerContent={
          <SaveButton
            isLoading={isCreating}
            onPress={() => onFinish()}
            testID={PaymentsTestIDs.PaymentSettingsScreen.SaveButton}
          />
        }
        isFooterContentSticky
        isMainContentScrollDisabled
        mainContent={
          <AnimatedSectionList
            initialNumToRender={13}
            keyExtractor={getKey}
            ListHeaderComponent={<ScreenHeader marginBottom={28} title={title} />}
            onScroll={onScroll}
            renderItem={renderItem}
            renderSectionFooter={() => <VerticalSpacer size={32} />}
            renderSectionHeader={({ section }) => <ListHeaderText>{section.title}</ListHeaderText>}
            scrollEventThrottle={16}
            sections={sections}
            showsVerticalScrollIndicator={false}
            stickySectionHeadersEnabled={false}
            testID={PaymentsTestIDs.PaymentSettingsScreen.Base}
          />
        }
        paddingHorizontal={paddingHorizontal}
      />
      <GenericErrorDialog isVisible={isErrorVisible} onDismiss={() => setIsErrorVisible(false)} />
    </>
  );
};
