import { type DeeplinkSegment, parseDeeplink } from 'lumtor-store-app-kit';
import {
  NativeNavigationDestinationType as Native,
  type NativeNavigationDestination,
} from 'lumtor-store-profile';
import { MyProfileRoute, ProfileRoute } from './routes';

export const FAQ_PAGE_ID = 'self-service-customer-service-root';
export const LOYALTY_PAGE_ID = 'loyalty-page-root-2024-09';
export const PARCELS_OVERVIEW_PAGE_ID = 'parcels-overview-page-root';
export const SELF_SERVICE_CONTACT_PAGE_ID = 'self-service-contact-page-root';

/** A route of the profile's top stack, or one of the host's screens. */
export type Destination = { name: ProfileRoute; params?: object } | NativeNavigationDestination;

type MyProfileDestination = { name: MyProfileRoute } | NativeNavigationDestination;

export const isNativeRoute = (destination: object): destination is NativeNavigationDestination =>
  'id' in destination && Object.values<unknown>(Native).includes(destination.id);

const mapToUserSettingsDestinations = ([segment]: DeeplinkSegment[]): MyProfileDestination[] => {
  switch (segment?.name) {
    case 'phone-number':
      return [{ name: MyProfileRoute.PhoneNumber }];
    case 'email':
      return [{ name: MyProfileRoute.Email }];
    case 'name':
      return [{ name: MyProfileRoute.Name }];
    case 'household':
      return [{ id: Native.Household }];
    case 'address-specification':
      return [{ name: MyProfileRoute.AddressSpecificationDetails }];
    default:
      return [];
  }
};

const mapToMyProfileDestinations = ([
  segment,
  ...rest
]: DeeplinkSegment[]): MyProfileDestination[] => {
  if (segment?.name === 'user-settings') return mapToUserSettingsDestinations(rest);
  if (segment?.name !== 'privacy-settings') return [];
  return [{ id: Native.PrivacySettings, data: segment.parameters }];
};

const mapToSettingsDestinations = (segments: DeeplinkSegment[]): Destination[] => {
  const destinations = mapToMyProfileDestinations(segments).map((destination) =>
    isNativeRoute(destination)
      ? destination
      : // `initial: false` keeps my profile's start screen below the target.
        { name: ProfileRoute.MyProfile, params: { screen: destination.name, initial: false } },
  );
  return destinations.every(isNativeRoute)
    ? [{ name: ProfileRoute.MyProfile }, ...destinations]
    : destinations;
};

/** What a deep link opens, in order. It takes a bare path such as "settings/user-settings/email". */
export const mapToDestinations = (deeplink: string): Destination[] => {
  const [first, ...rest] = parseDeeplink(deeplink);
  switch (first?.name) {
    case 'invite-friend':
      return [{ name: ProfileRoute.MGM }];
    case 'faq':
      return [{ id: Native.FAQ }];
    case 'contact':
      return [{ id: Native.Page, data: { pageId: SELF_SERVICE_CONTACT_PAGE_ID } }];
    case 'deliveries-list':
      return rest[0]?.name === 'delivery-detail'
        ? [{ id: Native.DeliveryDetails, data: rest[0].parameters }]
        : [{ id: Native.Orders }];
    case 'parcels':
      return [{ id: Native.Page, data: { pageId: PARCELS_OVERVIEW_PAGE_ID } }];
    case 'reminder':
      return [{ id: Native.Reminder }];
    case 'settings':
      return mapToSettingsDestinations(rest);
    case 'wallet':
      return [{ id: Native.Wallet, data: { deeplink } }];
    default:
      return [];
  }
};
