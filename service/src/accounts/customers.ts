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
  /** Makes a demo account take one of the less common ways through the login. */
  signIn?: { isBlocked?: boolean; isOutOfCodes?: boolean; skipsIntro?: boolean };
  /** Sees the waitlist instead of the shop. */
  isWaitlisted?: boolean;
}

const toggles = (...names: string[]) => names.map((name) => ({ name }));

export type DemoCustomer = Omit<Customer, 'secret'> & {
  password: string;
  /** What is special about the account, for the developer page. */
  note?: string;
};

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
      id: '1018GX-12A',
      street: 'Tulpstraat',
      houseNumber: '12',
      houseNumberExt: 'A',
      postcode: '1018 GX',
      city: 'Amsterdam',
    },
    customerType: 'CONSUMER',
    householdDetails: { adults: 2, children: 1, dogs: 0, cats: 1 },
    featureToggles: toggles(
      'ACCOUNT_SWITCHING',
      'ADDRESS_AUTOCOMPLETE_PROFILE',
      'LOYALTY_ENABLER',
      'DELETE_ACCOUNT',
      'PAYMENTS_WALLET',
      'PAYMENT_SECURE_MESSAGE',
      'WALLET_DEBTS',
      'WALLET_PAGE_SALDO_BALANCE_COMPONENT',
      'PARCELS',
    ),
    totalDeliveries: 14,
    consentDecisions: {},
    twoFactorAuthentication: false,
    hasOpenOrder: false,
  },
  {
    id: 'customer-jonas',
    email: 'jonas@example.com',
    password: 'kartoffelpuffer',
    note: 'business, second factor by SMS',
    country: 'DE',
    firstname: 'Jonas',
    lastname: 'Brandt',
    phone: '+4915112345678',
    address: {
      id: '40213-7',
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
    featureToggles: toggles(
      'ACCOUNT_SWITCHING',
      'DELETE_ACCOUNT',
      'TWO_FACTOR_AUTHENTICATION',
      'CART_BADGE_SUBTOTAL',
      'PAYMENTS_WALLET',
      'WALLET_DEBTS',
    ),
    totalDeliveries: 3,
    consentDecisions: { MISC_COMMERCIAL_EMAILS: true },
    twoFactorAuthentication: true,
    hasOpenOrder: true,
  },
  {
    id: 'customer-mila',
    email: 'mila@example.com',
    password: 'stroopwafel',
    note: 'on the waitlist',
    country: 'NL',
    firstname: 'Mila',
    lastname: 'de Boer',
    phone: '+31687654321',
    address: {
      id: '8021ES-5',
      street: 'Van Goghstraat',
      houseNumber: '5',
      postcode: '8021 ES',
      city: 'Zwolle',
    },
    customerType: 'CONSUMER',
    householdDetails: { adults: 1, children: 0, dogs: 1, cats: 0 },
    featureToggles: toggles('DELETE_ACCOUNT', 'WAITLIST_ADDRESS_UPDATE', 'WAITLIST_PROFILE'),
    totalDeliveries: 0,
    consentDecisions: {},
    twoFactorAuthentication: false,
    hasOpenOrder: false,
    isWaitlisted: true,
  },
  {
    id: 'customer-amelie',
    email: 'amelie@example.com',
    password: 'ratatouille',
    note: 'second factor by SMS or e-mail',
    country: 'FR',
    firstname: 'Amélie',
    lastname: 'Moreau',
    phone: '+33612345678',
    address: {
      id: '59000-3',
      street: 'Rue des Tilleuls',
      houseNumber: '3',
      postcode: '59000',
      city: 'Lille',
    },
    customerType: 'CONSUMER',
    householdDetails: { adults: 1, children: 0, dogs: 0, cats: 0 },
    featureToggles: toggles('TWO_FACTOR_AUTHENTICATION', 'TWO_FACTOR_AUTHENTICATION_VIA_EMAIL'),
    totalDeliveries: 1,
    consentDecisions: {},
    twoFactorAuthentication: true,
    hasOpenOrder: false,
    signIn: { skipsIntro: true },
  },
  {
    id: 'customer-lotte',
    email: 'lotte@example.com',
    password: 'stroopwafel',
    note: 'has requested too many codes',
    country: 'NL',
    firstname: 'Lotte',
    lastname: 'Bakker',
    phone: '+31623456789',
    address: {
      id: '3811AB-4',
      street: 'Molenweg',
      houseNumber: '4',
      postcode: '3811 AB',
      city: 'Amersfoort',
    },
    customerType: 'CONSUMER',
    householdDetails: { adults: 1, children: 0, dogs: 0, cats: 0 },
    featureToggles: toggles('TWO_FACTOR_AUTHENTICATION'),
    totalDeliveries: 1,
    consentDecisions: {},
    twoFactorAuthentication: true,
    hasOpenOrder: false,
    signIn: { isOutOfCodes: true },
  },
  {
    id: 'customer-sem',
    email: 'sem@example.com',
    password: 'hagelslag',
    note: 'blocked',
    country: 'NL',
    firstname: 'Sem',
    lastname: 'de Wit',
    phone: '+31634567890',
    address: {
      id: '2015KL-9',
      street: 'Tulpenkade',
      houseNumber: '9',
      postcode: '2015 KL',
      city: 'Haarlem',
    },
    customerType: 'CONSUMER',
    householdDetails: { adults: 1, children: 0, dogs: 0, cats: 0 },
    featureToggles: toggles(),
    totalDeliveries: 1,
    consentDecisions: {},
    twoFactorAuthentication: false,
    hasOpenOrder: false,
    signIn: { isBlocked: true },
  },
];
