/**
 * Holds the fixed values that describe customers, with types derived from them, and small pure
 * helpers for names, addresses and business details. The constants are objects with a union type
 * of the same name, so a plain 'BUSINESS' is accepted wherever the type is asked for.
 */
export const CustomerType = {
  Business: 'BUSINESS',
  Consumer: 'CONSUMER',
} as const;
export type CustomerType = (typeof CustomerType)[keyof typeof CustomerType];

export const TwoFactorAuthenticationChannel = {
  Email: 'EMAIL',
  SMS: 'SMS',
} as const;
export type TwoFactorAuthenticationChannel =
  (typeof TwoFactorAuthenticationChannel)[keyof typeof TwoFactorAuthenticationChannel];

export const DefaultTwoFactorAuthenticationChannel = TwoFactorAuthenticationChannel.SMS;

/**
 * The space is always added, so an empty first or last name leaves it at the start or end.
 */
export const formattedFullName = ({
  firstName,
  lastName,
}: {
  firstName: string;
  lastName: string;
}): string => `${firstName} ${lastName}`;

/** Address specifications are looked up by address id. */
export const isUserWithAddressId = <User extends { address?: { id?: string } }>(
  user: User,
): user is User & { address: { id: string } } => user.address?.id != null;

export interface BusinessDetails {
  businessName?: string;
  businessRegistrationNumber?: string;
  sector?: string;
  employeeCount?: number;
}

/**
 * Returns a trimmed copy and leaves the argument untouched. ' Bakery ' becomes 'Bakery', and a
 * text of only spaces becomes an empty string.
 */
export const trimBusiness = <Details extends BusinessDetails>(details: Details): Details => {
  const trimmed = { ...details };
  for (const field of ['businessName', 'businessRegistrationNumber', 'sector'] as const) {
    // The type check also keeps missing fields missing, instead of adding them as undefined.
    if (typeof trimmed[field] === 'string') trimmed[field] = trimmed[field].trim();
  }
  return trimmed;
};

/** The server stores a range as its upper bound, and the open-ended range as its lower bound. */
const employeeRanges: Record<number, string> = {
  1: '1',
  10: '2 - 10',
  50: '11 - 50',
  200: '51 - 200',
  201: '201+',
};

/**
 * Expects the stored number, not a real head count: 10 gives '2 - 10' and 201 gives '201+'. A
 * number without an entry, such as 7, is returned as text.
 */
export const getNumberOfEmpleesRange = (employeeCount: number): string =>
  employeeRanges[employeeCount] ?? String(employeeCount);
