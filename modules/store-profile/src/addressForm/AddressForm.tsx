import { type Address, useLocalization } from 'lumtor-store-core';
import { AnimationAssets, VectorAnimation } from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import { IllustratedHeader } from '../formParts/IllustratedHeader';
import { FormLayoutDE, FormLayoutFR, FormLayoutNL } from './formLayouts';

export interface AddressFormProps {
  /** "NL", "DE" or "FR"; anything else shows the Dutch layout. */
  country?: string;
  /** Fills the fields once, on mount. */
  initialAddress?: Address;
  isLoading: boolean;
  /** Whether the last check rejected the address. */
  isAddressInvalid: boolean;
  headerTitle?: string;
  headerSubtitle?: string;
  /** Called once per submit with valid fields. The values are untrimmed. */
  checkAddress: (address: Address) => void;
}

const getFormLayout = (country?: string) => {
  if (country === 'DE') return FormLayoutDE;
  return country === 'FR' ? FormLayoutFR : FormLayoutNL;
};

const AddressCheckHeader = ({ subtitle, title }: { title?: string; subtitle?: string }) => {
  const { l10n } = useLocalization();
  return (
    <IllustratedHeader
      illustration={<VectorAnimation source={AnimationAssets.address} style={styles.animation} />}
      subtitle={subtitle}
      title={title ?? l10n('Entry.AddressCheck.Header.Title.COPY')}
    />
  );
};

/** The form in which a customer types an address, in the layout of their country. */
export const AddressForm = ({
  country,
  headerSubtitle,
  headerTitle,
  initialAddress,
  ...props
}: AddressFormProps) => {
  const Layout = getFormLayout(country);
  return (
    <Layout
      {...props}
      header={<AddressCheckHeader subtitle={headerSubtitle} title={headerTitle} />}
      initialValue={initialAddress}
    />
  );
};

const styles = StyleSheet.create({ animation: { height: 134, width: '100%' } });
