/*
 * Holds the address form's state and the reducers that change it. Edits go into `data`, while
 * `remoteDataState` holds what is stored, so an edit does not alter the stored copy. Navigation
 * asks the selectors which sections are reachable and then moves `activeSection`. A submission
 * passes through loading to success, failure or idle, driven by actions from the epic.
 */
import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import { failure, idle, loading, success } from 'lumtor-store-app-kit';
import type { LumtorNetworkError, User } from 'lumtor-store-core';
import {
  type AddressSpecification,
  type AddressSpecificationFormData,
  AddressSpecificationSectionName,
} from '../model/types';
import {
  selectAddressSpecificationNextSections,
  selectAddressSpecificationPreviousSections,
} from './addressSpecificationFormSelectors';
import type { AddressSpecificationFormState } from './addressSpecificationFormState';

export interface SectionUpdate {
  sectionName: AddressSpecificationSectionName;
  data?: AddressSpecificationFormData[AddressSpecificationSectionName];
}

/**
 * With no enabled fields the selectors yield just the summary, so the fields must be set before
 * the building type can be reached.
 */
const initialState: AddressSpecificationFormState = {
  data: {},
  activeSection: AddressSpecificationSectionName.BuildingType,
  remoteDataState: idle(),
  unconfirmedSpecifications: [],
  formSubmissionState: idle(),
  addressSpecificationEnabledFields: [],
  showOnCheckout: false,
};

// Memoised selectors must not be given a draft, which is revoked when the reducer returns.
const asRootState = (draft: AddressSpecificationFormState) => ({
  addressSpecificationForm: current(draft),
});

export const addressSpecificationFormSlice = createSlice({
  name: 'addressSpecificationForm',
  initialState,
  reducers: {
    updateData(state, { payload }: PayloadAction<AddressSpecificationFormData>) {
      state.data = payload;
    },
    resetData(state) {
      state.data = {};
    },
    // Replaces the section's whole answer without merging it into the old one. Leaving out `data`
    // removes the entry, which makes the section unanswered again.
    updateSectionData(state, { payload: { data, sectionName } }: PayloadAction<SectionUpdate>) {
      if (data) Object.assign(state.data, { [sectionName]: data });
      else delete state.data[sectionName];
    },
    updateActiveSection(state, { payload }: PayloadAction<AddressSpecificationSectionName>) {
      state.activeSection = payload;
    },
    // The list normally starts with the active section, so the second entry is the target. If the
    // active section has been disabled or filtered out, the first entry already is the next one.
    // From the summary there is no second entry, and `activeSection` becomes undefined.
    goToNextSection(state) {
      const [first, second] = selectAddressSpecificationNextSections(asRootState(state));
      state.activeSection = first === state.activeSection ? second : first;
    },
    // Stays on the current section if there is no earlier one.
    goToPreviousSection(state) {
      const [previous] = selectAddressSpecificationPreviousSections(asRootState(state));
      if (previous) state.activeSection = previous;
    },

    fetchAddressSpecificationSuccess(
      state,
      { payload }: PayloadAction<AddressSpecification | undefined>,
    ) {
      state.remoteDataState = success(payload);
      // Without stored details, the form still offers those whose save was lost.
      if (payload) state.unconfirmedSpecifications = [];
    },
    fetchAddressSpecificationFailure(state) {
      state.remoteDataState = failure({ message: '' });
    },
    /** The hosting mini-app responds to this by fetching again. */
    fetchAddressSpecificationRetry(state) {
      state.remoteDataState = loading();
    },

    // Runs before the epic sees the action, so the payload is already the last unconfirmed entry
    // when its response arrives.
    submitAddressSpecification(state, { payload }: PayloadAction<AddressSpecification>) {
      state.formSubmissionState = loading();
      state.unconfirmedSpecifications.push(payload);
    },
    submitAddressSpecificationFailure(state, { payload }: PayloadAction<LumtorNetworkError>) {
      state.formSubmissionState = failure({ message: payload.message }, payload);
    },
    // Removes the newest entry only; older ones were cancelled without a known outcome and stay.
    dropRefusedSpecification(state) {
      state.unconfirmedSpecifications.pop();
    },
    submitAddressSpecificationSuccess(state) {
      state.formSubmissionState = success();
    },
    submitAddressSpecificationReset(state) {
      state.formSubmissionState = idle();
    },

    // Copies the list because the payload is read-only and the state's array is not.
    setAddressSpecificationEnabledFields(state, { payload }: PayloadAction<readonly string[]>) {
      state.addressSpecificationEnabledFields = [...payload];
    },
    setUser(state, { payload }: PayloadAction<User>) {
      state.user = payload;
    },
    setShowOnCheckout(state, { payload }: PayloadAction<boolean>) {
      state.showOnCheckout = payload;
    },
  },
});
