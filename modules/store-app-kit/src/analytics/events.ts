/** Vendor names in the backend's Iglu schema registry. */
export const vendors = { app: 'com.lumtor', shop: 'com.lumtor.shop' } as const;

const schema = (vendor: keyof typeof vendors, name: string, version = '1-0-0') =>
  `iglu:${vendors[vendor]}/${name}/jsonschema/${version}`;

/** The schema URIs of all analytics events and contexts. */
export const SchemaUrl = {
  AddProduct: schema('app', 'add_product'),
  AddressGeolocation: schema('shop', 'address_geolocation'),
  Backend: schema('app', 'backend'),
  Basket: schema('shop', 'basket'),
  Consent: schema('app', 'consent', '1-0-1'),
  Delivery: schema('shop', 'delivery'),
  GenericAction: schema('app', 'generic_action'),
  GiftCampaign: schema('shop', 'gift_campaign'),
  GiftSelection: schema('shop', 'gift_selection'),
  OpenProduct: schema('app', 'open_product'),
  PageComponent: schema('shop', 'page_component'),
  Performance: schema('shop', 'performance'),
  RemoveProduct: schema('app', 'remove_product'),
  Screen: schema('app', 'screen', '1-4-0'),
  Tab: schema('shop', 'tab', '1-1-0'),
  Tipping: schema('shop', 'tipping', '1-1-0'),
  Unavailability: schema('app', 'unavailability', '1-1-0'),
  ViewSection: schema('app', 'view_section'),
  ViewTile: schema('app', 'view_tile', '2-0-0'),
} as const;

/** A self-describing event or context. */
export interface AnalyticsRecord {
  /** One of `SchemaUrl`. */
  schema: string;
  data: Record<string, unknown>;
}

/** The app tab, attached to all later events as a global context. */
export enum TabContext {
  Basket = 'basket',
  Page = 'page',
  Profile = 'profile',
}

export const StructuredEventCategory = 'GENERIC';

export enum StructuredEventAction {
  ViewComponent = 'VIEW_COMPONENT',
}
