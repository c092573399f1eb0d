/*
 * Lets the customer choose between a household and a business account. The screen holds no
 * selection itself: a tap goes out through `setCustomerType` and comes back as
 * `selectedCustomerType`, which marks the row. The button then runs `onSave`, and after a success
 * `onFinish` receives the selected type.
 */
import { isLoading, useSubmit } from 'lumtor-store-app-kit';
import { CustomerType, useLocalization } from 'lumtor-store-core';
import {
  BaseIcon,
  Divider,
  ScreenContentContainer,
  useOnUnmount,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { resolveAsset } from '../assets/AppAssets';
import { OptionRow } from '../components/OptionRow';
import { Subtitle, Title } from '../components/texts';
import type { CustomerTypeState } from './formStates';
import { NextButton } from './NextButton';

/**
 * These keys are the values allowed for `iconKey` in `options` below.
 */
const Picture = BaseIcon({
  home: require('../assets/home.svg'),
  office: require('../assets/office.svg'),
});

/**
 * Needs an entry for each customer type, since the rows look up their icon and text by type. `as
 * const` keeps the keys as literals; widened to `string` they would no longer fit the icon's and
 * the translation's key types.
 */
const options = {
  [CustomerType.Business]: {
    iconKey: 'office',
    textKey: 'Entry.HouseholdOrBusiness.AccountTypeList.BusinessCellText.COPY',
  },
  [CustomerType.Consumer]: {
    iconKey: 'home',
    textKey: 'Entry.HouseholdOrBusiness.AccountTypeList.HouseCellText.COPY',
  },
} as const;

interface Props extends CustomerTypeState {
  onComponentWillUnmount: () => void;
  onFinish: (customerType: CustomerType) => void;
  /**
   * Takes no value because the choice has already been stored by `setCustomerType`.
   */
  onSave: () => void;
  setCustomerType: (customerType: CustomerType) => void;
}

export const CustomerTypeScreen = ({
  customerTypes,
  onComponentWillUnmount,
  onFinish,
  onSave,
  selectedCustomerType,
  setCustomerType,
  state,
}: Props) => {
  const { l10n } = useLocalization();
  useOnUnmount(onComponentWillUnmount);
  // With Business selected, a successful save calls `onFinish(CustomerType.Business)`, which the
  // activation answers by opening the business details.
  const [, save] = useSubmit(state, onSave, { onSuccess: () => onFinish(selectedCustomerType) });

  // Used twice: as visible text and as the label that a screen reader gives the radio group.
  const question = l10n('Entry.HouseholdOrBusiness.AccountTypeLabel.Title.COPY');
  return (
    <ScreenContentContainer
      footerContent={
        <View style={styles.footer}>
          <Subtitle>{question}</Subtitle>
          <View accessibilityLabel={question} accessibilityRole="radiogroup" style={styles.options}>
            {customerTypes.map((type) => (
              <Fragment key={type}>
                <OptionRow
                  icon={<Picture iconKey={options[type].iconKey} style={styles.picture} />}
                  isSelected={type === selectedCustomerType}
                  onPress={() => setCustomerType(type)}
                  testID={`Entry.HouseholdOrBusiness.${type}`}
                  title={l10n(options[type].textKey)}
                />
                <Divider />
              </Fragment>
            ))}
          </View>
          {/* Only ever loading when this is the last step of an activation. */}
          <NextButton isLoading={isLoading(state)} onPress={save} />
        </View>
      }
      isMainContentScrollDisabled
      mainContent={
        <>
          <Title style={styles.title}>{l10n('Entry.HouseholdOrBusiness.Header.Title.COPY')}</Title>
          <View style={styles.illustration}>
            <VectorAnimation loop source={resolveAsset('balloons')} style={styles.animation} />
          </View>
        </>
      }
    />
  );
};

/**
 * The main content cannot scroll, so `flexShrink` lets the animation become smaller than 220 where
 * the footer leaves too little room.
 */
const styles = StyleSheet.create({
  animation: { flexShrink: 1, height: 220 },
  footer: { gap: 16 },
  illustration: { flex: 1, justifyContent: 'center', paddingTop: 8 },
  options: { marginBottom: 12 },
  picture: { height: 24, width: 24 },
  title: { marginTop: 8 },
});
