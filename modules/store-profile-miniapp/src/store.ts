import { combineReducers } from '@reduxjs/toolkit';
import {
  combineEpics,
  commonDependencies,
  createAppStore,
  type Epic,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import { ShoppingApi } from 'lumtor-store-basket';
import {
  LocaleApiRequestsProxyImpl,
  LocaleManager,
  SessionApiRequestsProxyImpl,
  SessionManager,
} from 'lumtor-store-core';
import {
  addressSpecificationFormEpics,
  addressSpecificationFormSlice,
  addressSuggestionsSlice,
  locationPickerSlice,
  updateAddressOnDragEpic,
} from 'lumtor-store-profile';
import { accountSwitchingEpics } from './accountSwitching/accountSwitchingEpics';
import { accountSwitchingSlice } from './accountSwitching/accountSwitchingSlice';
import {
  getAddressEpic,
  getAddressSuggestionsEpic,
  submitAddressEpic,
  updateUserEpic,
} from './address/addressEpics';
import { addressSlice } from './address/addressSlice';
import { addressSpecificationSlice } from './address/addressSpecificationSlice';
import { submitEmailEpic } from './email/emailEpics';
import { emailSlice } from './email/emailSlice';
import { mgmEpics } from './mgm/mgmEpics';
import { mgmSlice } from './mgm/mgmSlice';
import { myProfileEpics } from './myProfile/myProfileEpics';
import { myProfileSlice } from './myProfile/myProfileSlice';
import { submitNameEpic } from './name/nameEpics';
import { nameSlice } from './name/nameSlice';
import { overlayDialogProvider } from './overlay';
import { profileEvents } from './ProfileEventsProxyImpl';
import { ProfileRepositoryProviderImpl } from './ProfileRepositoryProviderImpl';
import { barcodeScanningSlice } from './parcel/barcodeScanningSlice';
import { manualBarcodeEntrySlice } from './parcel/manualBarcodeEntrySlice';
import { scanBarcodeEpic, submitBarcodeEpic } from './parcel/parcelEpics';
import { resetPhoneNumberFormEpic, updatePhoneNumberEpic } from './phoneNumber/phoneNumberEpics';
import { phoneNumberFormSlice } from './phoneNumber/phoneNumberFormSlice';
import { profileMenuEpics } from './profileMenu/profileMenuEpics';
import { profileMenuSlice } from './profileMenu/profileMenuSlice';
import { profilePictureEpics } from './profilePicture/profilePictureEpics';
import { profilePictureSlice } from './profilePicture/profilePictureSlice';
import { sharedEpics } from './shared/sharedEpics';
import { sharedSlice } from './shared/sharedSlice';

export const rootReducer = combineReducers({
  accountSwitching: accountSwitchingSlice.reducer,
  address: addressSlice.reducer,
  addressSpecificationForm: addressSpecificationFormSlice.reducer,
  addressSpecificationState: addressSpecificationSlice.reducer,
  addressSuggestionsState: addressSuggestionsSlice.reducer,
  barcodeScanning: barcodeScanningSlice.reducer,
  email: emailSlice.reducer,
  locationPickerState: locationPickerSlice.reducer,
  manualBarcodeEntryForm: manualBarcodeEntrySlice.reducer,
  mgm: mgmSlice.reducer,
  myProfile: myProfileSlice.reducer,
  name: nameSlice.reducer,
  phoneNumberForm: phoneNumberFormSlice.reducer,
  profileMenu: profileMenuSlice.reducer,
  profilePicture: profilePictureSlice.reducer,
  shared: sharedSlice.reducer,
});

const createDependencies = () => ({
  ...commonDependencies(),
  dialogProvider: overlayDialogProvider,
  localeApiRequests: new LocaleApiRequestsProxyImpl(),
  localeManager: LocaleManager.getInstance(),
  profileEvents,
  repositoryProvider: ProfileRepositoryProviderImpl.getInstance(),
  /** Makes the host send its cart. There is no view id, as the request comes from no page. */
  requestCart: () => ShoppingApi.events().emitOnRefresh('', 'CART'),
  sessionApiRequests: new SessionApiRequestsProxyImpl(),
  sessionManager: SessionManager.getInstance(),
});

export type RootState = ReturnType<typeof rootReducer>;
export type Dependencies = ReturnType<typeof createDependencies>;
export type AppEpic = Epic<RootState, Dependencies>;

export const rootEpic = combineEpics<RootState, Dependencies>(
  accountSwitchingEpics,
  submitAddressEpic,
  submitNameEpic,
  mgmEpics,
  myProfileEpics,
  profileMenuEpics,
  profilePictureEpics,
  scanBarcodeEpic,
  sharedEpics,
  submitBarcodeEpic,
  updatePhoneNumberEpic,
  resetPhoneNumberFormEpic,
  submitEmailEpic,
  getAddressSuggestionsEpic,
  getAddressEpic,
  updateUserEpic,
  addressSpecificationFormEpics,
  updateAddressOnDragEpic,
);

/** Every mounted root has a store of its own. */
export const configureAppStore = () =>
  createAppStore({
    reducer: rootReducer,
    epic: rootEpic,
    dependencies: createDependencies(),
    onEpicError: showGenericErrorToast,
  });
