/*
 * Describes the service's answers as reader functions, put together from the small readers in
 * read. A reader takes a value and a name, and the exported types are the return types of these
 * readers. Changing a field here therefore changes the type that callers see, with no second
 * declaration to update.
 */
import { type Reader, read } from '../rest';

const { flag, listOf, mapOf, number, optional, recordOf, text } = read;

/**
 * Numbers pass through unchanged and anything else is left to the text reader, so 12 stays a
 * number and '12a' a string.
 */
const houseNumber: Reader<string | number> = (value, name) =>
  typeof value === 'number' ? value : text(value, name);

/**
 * Shared by two answers: the user must have the list, while the user info may lack it.
 */
const featureToggles = listOf(recordOf({ name: text }));

/**
 * Only the id and the feature toggles are required. Within an optional group such as the address,
 * each field is optional too.
 */
export const user = recordOf({
  id: text,
  firstname: optional(text),
  lastname: optional(text),
  phone: optional(text),
  contactEmail: optional(text),
  address: optional(
    recordOf({
      id: optional(text),
      street: optional(text),
      houseNumber: optional(houseNumber),
      houseNumberExt: optional(text),
      postcode: optional(text),
      city: optional(text),
    }),
  ),
  customerType: optional(text),
  householdDetails: optional(
    recordOf({
      adults: optional(number),
      children: optional(number),
      dogs: optional(number),
      cats: optional(number),
    }),
  ),
  businessDetails: optional(
    recordOf({
      businessName: optional(text),
      businessRegistrationNumber: optional(text),
      sector: optional(text),
      employeeCount: optional(number),
    }),
  ),
  featureToggles,
  totalDeliveries: optional(number),
  /** By consent topic: true where the customer agreed. */
  consentDecisions: optional(mapOf(optional(flag))),
});
export type User = ReturnType<typeof user>;

export const userInfo = recordOf({
  /** The phone number with most digits hidden. */
  redactedPhoneNumber: optional(text),
  featureToggles: optional(featureToggles),
});
export type UserInfo = ReturnType<typeof userInfo>;

/**
 * Only the user id is required, so callers must expect either second-factor flag to be missing.
 */
export const login = recordOf({
  userId: text,
  secondFactorAuthenticationRequired: optional(flag),
  showSecondFactorAuthenticationIntro: optional(flag),
});
export type Login = ReturnType<typeof login>;

/**
 * Needs nothing but the id of the new user.
 */
export const registration = recordOf({ userId: text });

export const registrationProperties = recordOf({
  /** True where customers can register. */
  waitlistArea: optional(flag),
  b2bEnabled: optional(flag),
});
export type RegistrationProperties = ReturnType<typeof registrationProperties>;

/**
 * The id and name are required, because a suggestion without them could be neither fetched nor
 * shown.
 */
const addressSuggestion = recordOf({
  addressId: text,
  name: text,
  postcode: optional(text),
  place: optional(text),
  featureType: optional(text),
});
export type AddressSuggestion = ReturnType<typeof addressSuggestion>;
export const addressSuggestions = recordOf({ results: listOf(addressSuggestion) });

/**
 * The address must be present, though it may be empty. Coordinates come as a pair or not at all,
 * since both numbers are required inside the optional record.
 */
export const retrievedAddress = recordOf({
  address: recordOf({
    id: optional(text),
    formattedAddress: optional(text),
    coordinates: optional(recordOf({ latitude: number, longitude: number })),
  }),
});

/** How to reach the door of an address. */
const addressSpecification = recordOf({
  addressId: text,
  deliveryInstruction: optional(text),
  addressSpecification: recordOf({
    buildingType: optional(text),
    buildingIdentifier: optional(text),
    floor: optional(number),
    apartmentNumber: optional(text),
    frontDoorGuidance: optional(text),
    accessCodes: listOf(recordOf({ type: text, code: text })),
    intercom: optional(text),
    elevator: optional(flag),
  }),
});
export type AddressSpecification = ReturnType<typeof addressSpecification>;
/**
 * The service answers with a list even when asked for a single address id.
 */
export const addressSpecifications = listOf(addressSpecification);
/**
 * A plain list of field names.
 */
export const enabledFields = listOf(text);
export const addressSpecificationMetadata = recordOf({ showPrompt: optional(flag) });
