import { MyProfileRoute, ParcelRoute, ProfileRoute } from './routes';

export enum ScreenName {
  AccountPhoto = 'account_photo',
  BarcodeScanner = 'parcel_scan',
  BarcodeScannerError = 'card_parcel_scan_error',
  ManualBarcodeEntry = 'parcel_manual_entry',
  ManualBarcodeEntryError = 'card_parcel_manual_entry_error',
  MyProfile = 'settings_profile',
  PhoneNumberForm = 'account_phone',
  ProfileMenu = 'assistant',
}

export const profileScreenNameList = {
  [ProfileRoute.ProfileMenu]: ScreenName.ProfileMenu,
  [MyProfileRoute.Start]: ScreenName.MyProfile,
  [MyProfileRoute.ProfilePicture]: ScreenName.AccountPhoto,
  [MyProfileRoute.PhoneNumber]: ScreenName.PhoneNumberForm,
  [ParcelRoute.BarcodeScanner]: ScreenName.BarcodeScanner,
  [ParcelRoute.ManualBarcodeEntry]: ScreenName.ManualBarcodeEntry,
};

export enum StructuredEventCategory {
  Account = 'ACCOUNT',
  Generic = 'GENERIC',
}

export enum StructuredEventAction {
  SelectAvatar = 'SELECT_AVATAR',
  SelectPhoto = 'SELECT_PHOTO',
  ViewSection = 'VIEW_SECTION',
}

export enum StructuredEventLabel {
  MGM = 'MGM',
}
