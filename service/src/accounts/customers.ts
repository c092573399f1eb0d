export const countries = ['NL', 'DE', 'FR'] as const;
export type Country = (typeof countries)[number];

export interface Address {
  id: string;
  street: string;
  houseNumber: string;
  houseNumberExt?: string;
  postcode: string;
  city: string;
}

export interface BusinessDetails {
  businessName?: string;
  businessRegistrationNumber?: string;
  sector?: string;
  employeeCount?: number;
}

export interface Customer {
  id: string;
  email: string;
  /** MD5 hash of the password. */
  secret: string;
  country: Country;
  firstname: string;
  lastname: string;
  phone: string;
  address: Address;
  customerType: 'CONSUMER' | 'BUSINESS';
  householdDetails: { adults: number; children: number; dogs: number; cats: number };
  businessDetails?: BusinessDetails;
  featureToggles: { name: string }[];
  totalDeliveries: number;
  /** Answered consent topics; a topic that is missing is still open. */
  consentDecisions: Record<string, boolean>;
  twoFactorAuthentication: boolean;
  /** An open order blocks deleting the account. */
  hasOpenOrder: boolean;
}

const toggles = (...names: string[]) => names.map((name) => ({ name }));

export type DemoCustomer = Omit<Customer, 'secret'> & { password: string };

/** Seed accounts. The README lists their passwords too. */
export const customers: readonly DemoCustomer[] = [
  {
    id: 'customer-noor',
    email: 'noor@example.com',
    password: 'pannenkoek',
    country: 'NL',
    firstname: 'Noor',
    lastname: 'Visser',
    phone: '+31612345678',
    address: {
      id: 'address-tulpstraat-12',
      street: 'Tulpstraat',
      houseNumber: '12',
      houseNumberExt: 'A',
      postcode: '1018 GX',
      city: 'Amsterdam',
    },
    customerType: 'CONSUMER',
    householdDetails: { adults: 2, children: 1, dogs: 0, cats: 1 },
    featureToggles: toggles('DELETE_ACCOUNT', 'PAYMENTS_WALLET', 'PARCELS'),
    totalDeliveries: 14,
    consentDecisions: {},
    twoFactorAuthentication: false,
    hasOpenOrder: false,
  },
  {
    id: 'customer-jonas',
    email: 'jonas@example.com',
    password: 'kartoffelpuffer',
    country: 'DE',
    firstname: 'Jonas',
    lastname: 'Brandt',
    phone: '+4915112345678',
    address: {
      id: 'address-lindenallee-7',
      street: 'Lindenallee',
      houseNumber: '7',
      postcode: '40213',
      city: 'Düsseldorf',
    },
    customerType: 'BUSINESS',
    householdDetails: { adults: 1, children: 0, dogs: 0, cats: 0 },
    businessDetails: {
      businessName: 'Brandt & Töchter',
      businessRegistrationNumber: '12345678',
      sector: 'Design',
      employeeCount: 10,
    },
    featureToggles: toggles('DELETE_ACCOUNT', 'TWO_FACTOR_AUTHENTICATION', 'CART_BADGE_SUBTOTAL'),
    totalDeliveries: 3,
    consentDecisions: { MISC_COMMERCIAL_EMAILS: true },
    twoFactorAuthentication: true,
    hasOpenOrder: true,
  },
];
