/**
 * The cart as it appears in markup and responses. Server-side page expressions read these field
 * names, so they cannot be renamed.
 */
export interface Cart {
  sellingUnits: Record<string, CartSellingUnit>;
  /** In cents, without deposits and fees. */
  sellingUnitsTotalPrice: number;
  /** In cents; what the checkout will charge. */
  checkoutTotalPrice?: number;
  /** The server's version stamp; higher is newer. Carts from the host have none. */
  generatedAt?: number;
}

export interface CartSellingUnit {
  quantity: number;
  availabilityStatus: AvailabilityStatus;
  /** Omitted when empty. */
  contexts?: SellingUnitContextEntry[];
}

export const AvailabilityStatusType = {
  Available: 'AVAILABLE',
  Unavailable: 'UNAVAILABLE',
} as const;
export type AvailabilityStatusType =
  (typeof AvailabilityStatusType)[keyof typeof AvailabilityStatusType];

export type AvailabilityStatus = AvailableStatus | UnavailableStatus;

interface AvailableStatus {
  type: typeof AvailabilityStatusType.Available;
}

export interface UnavailableStatus {
  type: typeof AvailabilityStatusType.Unavailable;
  /** The short explanation shown on a tile. */
  label: string;
  /** Links to alternatives; an empty string if there are none. */
  deeplink: string;
  /** Usually an `UnavailabilityReason`, but the server may send others. */
  reason: string;
  replacements: SellingUnitReplacement[];
}

interface SellingUnitReplacement {
  sellingUnitId: string;
  imageId: string;
}

/** Where units were added from, such as a recipe or a search. Opaque except for its `type`. */
export type SellingUnitContext = Record<string, unknown>;

export interface SellingUnitContextEntry {
  /** Negative when more units were removed under these details than added. */
  quantity: number;
  details: SellingUnitContext[];
}

export const CartOperationType = {
  Add: 'ADD',
  Remove: 'REMOVE',
} as const;
export type CartOperationType = (typeof CartOperationType)[keyof typeof CartOperationType];

export interface CartOperation {
  type: CartOperationType;
  sellingUnitId: string;
  quantity: number;
  /** In cents, per unit. */
  sellingUnitPrice: number;
  /** In cents, per unit. */
  deposit?: number;
  contexts?: SellingUnitContext[];
}
