import type { AsyncState } from 'lumtor-store-app-kit';
import type { LumtorNetworkError, User } from 'lumtor-store-core';
import type {
  AddressSpecification,
  AddressSpecificationFormData,
  AddressSpecificationSectionName,
} from '../model/types';

export interface AddressSpecificationFormState {
  data: AddressSpecificationFormData;
  activeSection?: AddressSpecificationSectionName;
  /** The stored specification, which the hosting mini-app fetches. */
  remoteDataState: AsyncState<AddressSpecification | undefined>;
  /** Sent, and neither confirmed nor refused yet. The last one holds the changes of all. */
  unconfirmedSpecifications: AddressSpecification[];
  formSubmissionState: AsyncState<undefined, LumtorNetworkError>;
  addressSpecificationEnabledFields: string[];
  showOnCheckout: boolean;
  user?: User;
}

/** The part of its state that a mini-app needs in order to host the form. */
export interface AddressSpecificationRootState {
  addressSpecificationForm: AddressSpecificationFormState;
}
