/*
 * Defines valibot schemas for the responses that the user repository parses, and derives the
 * exported types from them. The objects are loose, so keys that are not listed here are kept
 * instead of rejected. Most fields use the tolerant helpers from the schema module, so one null or
 * malformed field does not cost the caller the whole response. Plain v.string() and v.number()
 * mark the values that a response or list item cannot do without.
 */
import * as v from 'valibot';
import { arrayOf, arrayOrEmpty, maybe, maybeString, recordOf } from '../schema';

const maybeNumber = maybe(v.number());
const maybeBoolean = maybe(v.boolean());

/**
 * Only the name is needed; whatever else a toggle carries is kept as extra keys.
 */
const FeatureToggleSchema = v.looseObject({ name: v.string() });

/**
 * The user's id is not listed, so a user without one is accepted, and one that is sent still
 * passes through as an extra key. A house number may arrive as text or as a number, and callers
 * must handle both.
 */
export const UserSchema = v.looseObject({
  firstname: maybeString,
  lastname: maybeString,
  phone: maybeString,
  contactEmail: maybeString,
  address: maybe(
    v.looseObject({
      id: maybeString,
      street: maybeString,
      houseNumber: maybe(v.union([v.string(), v.number()])),
      houseNumberExt: maybeString,
      postcode: maybeString,
      city: maybeString,
    }),
  ),
  customerType: maybeString,
  householdDetails: maybe(
    v.looseObject({
      adults: maybeNumber,
      children: maybeNumber,
      dogs: maybeNumber,
      cats: maybeNumber,
    }),
  ),
  businessDetails: maybe(
    v.looseObject({
      businessName: maybeString,
      businessRegistrationNumber: maybeString,
      sector: maybeString,
      employeeCount: maybeNumber,
    }),
  ),
  featureToggles: maybe(arrayOf(FeatureToggleSchema)),
  totalDeliveries: maybeNumber,
  /** Keyed by consent topic; true if the customer agreed. */
  consentDecisions: maybe(recordOf(v.boolean())),
});
/**
 * The output type describes the value after parsing, with fallbacks applied, and not what the
 * service sent.
 */
export type User = v.InferOutput<typeof UserSchema>;

export const UserInfoSchema = v.looseObject({
  redactedPhoneNumber: maybeString,
  featureToggles: maybe(arrayOf(FeatureToggleSchema)),
});
export type UserInfo = v.InferOutput<typeof UserInfoSchema>;

/**
 * The user id is strict because a login without it is of no use, while either second-factor flag
 * may be absent.
 */
export const LoginSchema = v.looseObject({
  userId: v.string(),
  secondFactorAuthenticationRequired: maybeBoolean,
  showSecondFactorAuthenticationIntro: maybeBoolean,
});
export type Login = v.InferOutput<typeof LoginSchema>;

export const RegistrationSchema = v.looseObject({ userId: v.string() });

/**
 * Shared by the address check and the request for registration properties. Callers must allow for
 * both flags being absent.
 */
export const RegistrationPropertiesSchema = v.looseObject({
  /** True if customers can register at this address. */
  waitlistArea: maybeBoolean,
  b2bEnabled: maybeBoolean,
});
export type RegistrationProperties = v.InferOutput<typeof RegistrationPropertiesSchema>;

/**
 * The id and name have no fallback. The id is what a later request for the full address needs.
 */
const AddressSuggestionSchema = v.looseObject({
  addressId: v.string(),
  name: v.string(),
  postcode: maybeString,
  place: maybeString,
  featureType: maybeString,
});
export type AddressSuggestion = v.InferOutput<typeof AddressSuggestionSchema>;

export const AddressSuggestionsSchema = v.looseObject({
  results: arrayOrEmpty(AddressSuggestionSchema),
});

/**
 * The address object is required, but its fields are not. Latitude and longitude are both strict
 * inside the tolerant coordinates, so there is never one without the other.
 */
export const RetrievedAddressSchema = v.looseObject({
  address: v.looseObject({
    id: maybeString,
    formattedAddress: maybeString,
    coordinates: maybe(v.looseObject({ latitude: v.number(), longitude: v.number() })),
  }),
});

/** Directions for the driver: building, floor, access codes. */
const AddressSpecificationSchema = v.looseObject({
  addressId: v.string(),
  deliveryInstruction: maybeString,
  addressSpecification: v.nullish(
    v.looseObject({
      buildingType: maybeString,
      buildingIdentifier: maybeString,
      floor: maybeNumber,
      apartmentNumber: maybeString,
      frontDoorGuidance: maybeString,
      accessCodes: arrayOrEmpty(v.looseObject({ type: v.string(), code: v.string() })),
      intercom: maybeString,
      elevator: maybeBoolean,
    }),
    { accessCodes: [] },
  ),
});
/**
 * A null or missing addressSpecification is replaced by an object with an empty accessCodes list,
 * so code using this type can read the codes without a null check.
 */
export type AddressSpecification = v.InferOutput<typeof AddressSpecificationSchema>;

/**
 * A list even for one address, as the request by address id is answered with an array.
 */
export const AddressSpecificationsSchema = arrayOf(AddressSpecificationSchema);
export const EnabledFieldsSchema = arrayOf(v.string());
export const AddressSpecificationMetadataSchema = v.looseObject({ showPrompt: maybeBoolean });
