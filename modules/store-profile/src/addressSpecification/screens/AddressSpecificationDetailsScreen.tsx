/*
 * Lists the address details as rows that each open the form. Until the details have loaded, a view
 * with a retry takes the place of the list. A successful load may still hold no details; the rows
 * then show their prompts, and a press starts the full form.
 */
import { isSuccess, UnloadedView } from 'lumtor-store-app-kit';
import { isUserWithAddressId, type User, useLocalization } from 'lumtor-store-core';
import { Divider, Header2, ScreenContentContainer } from 'lumtor-store-design-system';
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { getSectionCellData } from '../model/formatting';
import type { AddressSpecificationSectionName, UserWithAddressId } from '../model/types';
import type { AddressSpecificationFormState } from '../store/addressSpecificationFormState';
import { InfoCell } from './InfoCell';

interface Props {
  user?: User;
  /** Opens the form: for that section alone or, without one, from the start. */
  onSectionPress: (user: UserWithAddressId, section?: AddressSpecificationSectionName) => void;
  /**
   * The rows appear in this order.
   */
  detailSections: readonly AddressSpecificationSectionName[];
  remoteDataState: AddressSpecificationFormState['remoteDataState'];
  onErrorRetryPress: () => void;
}

export const AddressSpecificationDetailsScreen = ({
  detailSections,
  onErrorRetryPress,
  onSectionPress,
  remoteDataState,
  user,
}: Props) => {
  const { l10n } = useLocalization();

  // Covers loading and failure alike, and makes `data` available to the code below.
  if (!isSuccess(remoteDataState)) {
    return <UnloadedView onRetry={onErrorRetryPress} state={remoteDataState} />;
  }

  const stored = remoteDataState.data;
  // A section without a row gives an empty array, which `flatMap` removes.
  const cells = detailSections.flatMap(
    (section) => getSectionCellData(section, l10n, stored?.addressSpecification) ?? [],
  );
  // Without stored details the section is withheld, so that the form asks for everything. A user
  // without an address id opens nothing, as the form needs that id to save.
  const open = (section: AddressSpecificationSectionName) => {
    if (user && isUserWithAddressId(user)) onSectionPress(user, stored ? section : undefined);
  };

  return (
    <ScreenContentContainer
      mainContent={
        <>
          <Header2 accessibilityRole="header" style={styles.title}>
            {l10n('AddressSpecificationForm.Header.Title.COPY')}
          </Header2>
          {cells.length > 0 && <Divider />}
          {cells.map(({ section, title, value }) => (
            <Fragment key={section}>
              <InfoCell onPress={() => open(section)} title={title} value={value} />
              <Divider />
            </Fragment>
          ))}
        </>
      }
    />
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 24, marginTop: 8, textAlign: 'center' },
});
