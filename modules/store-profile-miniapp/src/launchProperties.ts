/*
 * Validates the untyped properties that the app is launched with and turns them into a typed
 * launch state. The outer state selects the shape of initData, which for my profile and parcels
 * has a state of its own. The getters then reduce the result to what my profile needs and fill in
 * defaults, so callers need not handle a missing launch.
 */
import { enumOr, maybe, maybeString } from 'lumtor-store-core';
import * as v from 'valibot';

export enum ProfileInitState {
  Start = 'START',
  MyProfile = 'MY_PROFILE',
  Parcel = 'PARCEL',
}

/**
 * A second level below ProfileInitState. Both have a START value, but here it means the start of
 * my profile and not the menu.
 */
export enum MyProfileInitState {
  PhoneNumber = 'PHONE_NUMBER',
  Start = 'START',
}

enum ParcelInitState {
  ParcelScan = 'PARCEL_SCAN',
}

export type ProfileMode = 'guestlist' | 'waitlist';

/**
 * The picklist repeats the values of ProfileMode. A value added only here stops getProfileMode
 * from compiling, so extend both together.
 */
const MyProfileInitData = v.object({
  state: enumOr(MyProfileInitState, MyProfileInitState.Start),
  initData: maybe(
    v.object({
      profileMode: maybe(v.picklist(['guestlist', 'waitlist'])),
      phoneNumber: maybeString,
      isPhoneVerificationEnabled: maybe(v.boolean()),
    }),
  ),
});
export type MyProfileInitData = v.InferOutput<typeof MyProfileInitData>;

const ParcelInitData = v.object({
  state: enumOr(ParcelInitState, ParcelInitState.ParcelScan),
  initData: maybe(v.object({ handlerId: maybeString })),
});
export type ParcelInitData = v.InferOutput<typeof ParcelInitData>;

/**
 * The variant looks at state first and checks initData only against the entry with that literal. A
 * missing or unknown state matches no entry, so parsing fails as a whole.
 */
const ProfileInitData = v.variant('state', [
  v.object({
    state: v.literal(ProfileInitState.Start),
    initData: maybe(v.object({ presentationMode: maybeString, deeplink: maybeString })),
  }),
  v.object({ state: v.literal(ProfileInitState.MyProfile), initData: maybe(MyProfileInitData) }),
  v.object({ state: v.literal(ProfileInitState.Parcel), initData: maybe(ParcelInitData) }),
]);
export type ProfileInitData = v.InferOutput<typeof ProfileInitData>;

/** Never throws: an unknown launch state opens the menu. */
export const parseLaunchProperties = (props: object): ProfileInitData => {
  const result = v.safeParse(ProfileInitData, props);
  // The fallback has no initData, so after a failed parse nothing else from the launch survives
  // either.
  return result.success ? result.output : { state: ProfileInitState.Start };
};

/** What my profile starts with, also when it is opened from the menu. */
export const getMyProfileInitData = (launch: ProfileInitData): MyProfileInitData =>
  (launch.state === ProfileInitState.MyProfile && launch.initData) || {
    state: MyProfileInitState.Start,
  };

/**
 * The mode counts only for the Start state. A PHONE_NUMBER launch gives guestlist, and so does a
 * Start launch without a mode; START with waitlist gives waitlist.
 */
export const getProfileMode = ({ state, initData }: MyProfileInitData): ProfileMode =>
  (state === MyProfileInitState.Start && initData?.profileMode) || 'guestlist';
