import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Address } from 'lumtor-store-core';
import type { AddressSpecificationSectionName, UserWithAddressId } from 'lumtor-store-profile';

export enum ProfileRoute {
  AccountSwitching = 'AccountSwitching',
  MGM = 'MGM',
  MyProfile = 'MyProfile',
  Parcel = 'Parcel',
  ProfileMenu = 'ProfileMenu',
}

export type ProfileRoutes = Record<Exclude<ProfileRoute, ProfileRoute.MyProfile>, undefined> & {
  [ProfileRoute.MyProfile]: NavigatorScreenParams<MyProfileRoutes> | undefined;
};

export enum MyProfileRoute {
  Address = 'Address',
  AddressAutoComplete = 'AddressAutoComplete',
  AddressSpecification = 'AddressSpecification',
  AddressSpecificationDetails = 'AddressSpecificationDetails',
  AddressSpecificationForm = 'AddressSpecificationForm',
  Email = 'Email',
  LocationPicker = 'LocationPicker',
  Name = 'Name',
  PhoneNumber = 'PhoneNumber',
  ProfilePicture = 'ProfilePicture',
  Start = 'Start',
}

type MyProfileParams = {
  [MyProfileRoute.AddressSpecificationDetails]: { address: Address } | undefined;
  [MyProfileRoute.AddressSpecificationForm]: {
    user: UserWithAddressId;
    editableSection?: AddressSpecificationSectionName;
  };
};

export type MyProfileRoutes = MyProfileParams &
  Record<Exclude<MyProfileRoute, keyof MyProfileParams>, undefined>;

export enum ParcelRoute {
  BarcodeScanner = 'BarcodeScanner',
  ManualBarcodeEntry = 'ManualBarcodeEntry',
}

export type ParcelRoutes = {
  [ParcelRoute.BarcodeScanner]: undefined;
  [ParcelRoute.ManualBarcodeEntry]: { handlerId?: string };
};
