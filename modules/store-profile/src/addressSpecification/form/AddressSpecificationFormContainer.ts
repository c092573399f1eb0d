import { connect } from 'react-redux';
import {
  selectAddressSpecificationActiveSection,
  selectAddressSpecificationCanGoBack,
  selectAddressSpecificationFormConfig,
  selectAddressSpecificationFormData,
  selectAddressSpecificationVisibleSections,
  selectIsFormSubmittable,
} from '../store/addressSpecificationFormSelectors';
import { addressSpecificationFormSlice } from '../store/addressSpecificationFormSlice';
import type { AddressSpecificationRootState } from '../store/addressSpecificationFormState';
import { AddressSpecificationForm } from './AddressSpecificationForm';

const { actions } = addressSpecificationFormSlice;

export const AddressSpecificationFormContainer = connect(
  (state: AddressSpecificationRootState) => ({
    activeSectionName: selectAddressSpecificationActiveSection(state),
    canGoBack: selectAddressSpecificationCanGoBack(state),
    config: selectAddressSpecificationFormConfig(state),
    data: selectAddressSpecificationFormData(state),
    isFormSubmittable: selectIsFormSubmittable(state),
    visibleSections: selectAddressSpecificationVisibleSections(state),
  }),
  {
    goToNextSection: actions.goToNextSection,
    goToPreviousSection: actions.goToPreviousSection,
    reset: actions.resetData,
    updateActiveSection: actions.updateActiveSection,
    updateData: actions.updateData,
    updateSectionData: actions.updateSectionData,
  },
)(AddressSpecificationForm);
