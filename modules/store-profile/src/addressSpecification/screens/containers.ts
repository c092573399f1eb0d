/*
 * Connects the two address screens to the Redux store, so that the screens themselves take plain
 * props and callbacks. Selectors supply the data and slice actions the callbacks; what remains,
 * such as the user and the navigation callbacks, is left to the parent.
 */
import { connect } from 'react-redux';
import type { UserWithAddressId } from '../model/types';
import {
  selectAddressSpecificationDetailsSections,
  selectAddressSpecificationFirstSection,
  selectAddressSpecificationFormSubmissionState,
  selectAddressSpecificationRemoteDataState,
  selectInitialAddressSpecification,
} from '../store/addressSpecificationFormSelectors';
import { addressSpecificationFormSlice } from '../store/addressSpecificationFormSlice';
import type { AddressSpecificationRootState } from '../store/addressSpecificationFormState';
import { AddressSpecificationDetailsScreen } from './AddressSpecificationDetailsScreen';
import { AddressSpecificationFormScreen } from './AddressSpecificationFormScreen';

const { actions } = addressSpecificationFormSlice;

/**
 * `onSectionPress` and `user` are not mapped here, so the parent passes them.
 */
export const AddressSpecificationDetailsScreenContainer = connect(
  (state: AddressSpecificationRootState) => ({
    detailSections: selectAddressSpecificationDetailsSections(state),
    remoteDataState: selectAddressSpecificationRemoteDataState(state),
  }),
  { onErrorRetryPress: actions.fetchAddressSpecificationRetry },
)(AddressSpecificationDetailsScreen);

/**
 * Reads the `user` prop as well, because unconfirmed details are kept for several addresses in one
 * list. `findLast` takes the last entry for this address, so a later submission goes before an
 * earlier one. The unmount callback dispatches the reset of the submission.
 */
export const AddressSpecificationFormScreenContainer = connect(
  (state: AddressSpecificationRootState, { user }: { user: UserWithAddressId }) => ({
    addressSpecificationFormSubmissionState: selectAddressSpecificationFormSubmissionState(state),
    firstSectionName: selectAddressSpecificationFirstSection(state),
    initialAddressSpecification: selectInitialAddressSpecification(state),
    unconfirmedSpecification: state.addressSpecificationForm.unconfirmedSpecifications.findLast(
      ({ addressId }) => addressId === user.address.id,
    ),
  }),
  {
    onComponentWillUnmount: actions.submitAddressSpecificationReset,
    onUserUpdate: actions.setUser,
    submitAddressSpecification: actions.submitAddressSpecification,
  },
)(AddressSpecificationFormScreen);
