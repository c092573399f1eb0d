/*
 * Renders the part of the profile that depends on the customer type. A consumer sees their
 * household drawn as figures, a business sees a list of company details, and without a user or for
 * another type nothing is rendered. The cells only display values: a press goes to the matching
 * callback, and a new value comes back as a changed user.
 */
import {
  type BusinessDetails,
  CustomerType,
  getNumberOfEmpleesRange,
  type User,
  useLocalization,
} from 'lumtor-store-core';
import { Body2, Color, DimmingTouchable, Divider, Image } from 'lumtor-store-design-system';
import { InfoCell } from 'lumtor-store-profile';
import { StyleSheet, View } from 'react-native';
import { Asset } from '../assets';

/**
 * All five are required for either type of customer, though a consumer uses only the last and a
 * business only the first four.
 */
export interface CustomerTypeCallbacks {
  onBusinessEmployeeCountPress: () => void;
  onBusinessNamePress: () => void;
  onBusinessRegistrationNumberPress: () => void;
  onBusinessSectorPress: () => void;
  onHouseholdPress: () => void;
}

/** A consumer's household or a business's details. The host owns their editors. */
export const CustomerTypeDetails = ({
  user,
  ...callbacks
}: CustomerTypeCallbacks & { user?: User }) => {
  switch (user?.customerType) {
    case CustomerType.Consumer:
      return (
        <HouseholdCell household={user.householdDetails} onPress={callbacks.onHouseholdPress} />
      );
    case CustomerType.Business:
      // A business without details gets an empty object, so its cells still appear and can be
      // pressed to fill them in.
      return <BusinessSection {...callbacks} details={user.businessDetails ?? {}} />;
    default:
      return null;
  }
};

const BusinessSection = ({
  details: { businessName, businessRegistrationNumber, employeeCount, sector },
  ...callbacks
}: CustomerTypeCallbacks & { details: BusinessDetails }) => {
  const { l10n } = useLocalization();
  // A missing name or registration number is passed on as undefined, while a missing sector or
  // employee count is replaced by a prompt. The count is tested for truthiness, so 0 shows the
  // prompt as well and is never turned into a range.
  return (
    <>
      <InfoCell
        onPress={callbacks.onBusinessNamePress}
        testID="Profile.MyProfile.CompanyNameButton"
        title={l10n('Profile.CompanyName.Header.Title.COPY')}
        value={businessName}
      />
      <Divider />
      <InfoCell
        onPress={callbacks.onBusinessRegistrationNumberPress}
        testID="Profile.MyProfile.CompanyRegistrationNumberButton"
        title={l10n('Profile.CompanyRegistrationNumber.Header.Title.COPY')}
        value={businessRegistrationNumber}
      />
      <Divider />
      <InfoCell
        onPress={callbacks.onBusinessSectorPress}
        testID="Profile.MyProfile.CompanySectorButton"
        title={l10n('Profile.CompanySector.Header.Title.COPY')}
        value={sector ?? l10n('Generic.InputField.CompanySectorInputField.HelperEmpty.COPY')}
      />
      <Divider />
      <InfoCell
        onPress={callbacks.onBusinessEmployeeCountPress}
        testID="Profile.MyProfile.CompanyEmployeesButton"
        title={l10n('Profile.CompanyEmployees.Header.Title.COPY')}
        value={
          employeeCount
            ? getNumberOfEmpleesRange(employeeCount)
            : l10n('Generic.InputField.CompanyEmployeesInputField.HelperEmpty.COPY')
        }
      />
      <Divider />
    </>
  );
};

/** In display order, with their image sizes. */
const figures = [
  { member: 'adults', asset: 'adult', width: 32, height: 72 },
  { member: 'children', asset: 'child', width: 26, height: 50 },
  { member: 'dogs', asset: 'dog', width: 44, height: 34 },
  { member: 'cats', asset: 'cat', width: 28, height: 28 },
] as const;

interface HouseholdCellProps {
  household: User['householdDetails'];
  onPress: () => void;
}

/**
 * Draws one figure for each member of the household, in the order of the figures list: two adults,
 * one child and one cat give adult, adult, child, cat. A missing household or count is taken as 0,
 * so an empty household shows only the skyline.
 */
const HouseholdCell = ({ household, onPress }: HouseholdCellProps) => {
  const { l10n } = useLocalization();
  // Six adults take 6 × 32 plus five gaps of 2, so 202 across. In a narrower row the figures
  // shrink, and the aspect ratio lowers the height along with the width: an adult squeezed from 32
  // to 24 goes from 72 to 54 high. The keys start with the asset because flatMap puts all kinds
  // into one list, where the bare index 0 would occur once for each kind.
  return (
    <>
      <DimmingTouchable onPress={() => onPress()} testID="Profile.MyProfile.HouseholdButton">
        <Body2 style={styles.title}>{l10n('Profile.HouseHold.Header.Title.COPY')}</Body2>
        <View style={styles.scene}>
          <Image
            imageConfiguration={{ resizeMode: 'contain', source: Asset('skyline') }}
            style={styles.fill}
          />
          <View style={styles.figures}>
            {figures.flatMap(({ asset, height, member, width }) =>
              Array.from({ length: household?.[member] ?? 0 }, (_, index) => (
                // A large household shrinks to fit the row.
                <View
                  // biome-ignore lint/suspicious/noArrayIndexKey: the figures are identical
                  key={`${asset}-${index}`}
                  style={{ aspectRatio: width / height, flexShrink: 1, width }}
                  testID={`Profile.MyProfile.Household.${asset}`}
                >
                  <Image
                    imageConfiguration={{ resizeMode: 'contain', source: Asset(asset) }}
                    style={styles.fill}
                  />
                </View>
              )),
            )}
          </View>
        </View>
      </DimmingTouchable>
      <Divider />
    </>
  );
};

/**
 * The figures are positioned over the skyline, 4 above its bottom, and flex-end lines up their
 * feet although their heights differ. The scene keeps its ratio, so at a width of 320 it is 112
 * high and an adult of 72 fits; a much narrower scene leaves less room above them.
 */
const styles = StyleSheet.create({
  figures: {
    alignItems: 'flex-end',
    bottom: 4,
    flexDirection: 'row',
    gap: 2,
    justifyContent: 'center',
    left: 0,
    position: 'absolute',
    right: 0,
  },
  fill: { height: '100%', width: '100%' },
  scene: { aspectRatio: 320 / 112, marginBottom: 16, width: '100%' },
  title: { color: Color.Grey3, marginBottom: 4, marginTop: 12 },
});
