/**
 * The cart as it travels in documents and answers. Page expressions read the published cart by
 * these field names.
 */
export interface Cart {
  sellingUnits: Record<string, CartSellingUnit>;
  /** In cents, without deposits and fees. */
  sellingUnitsTotalPrice: number;
  /** In cents; what the checkout will charge. */
  checkoutTotalPrice?: number;
  /** The server's stamp: the larger one is the newer cart. The host's carts have none. */
  generatedAt?: number;
}

export interface CartSellingUnit {
  quantity: number;
  availabilityStatus: AvailabilityStatus;
  /** Absent rather than empty. */
  contexts?: SellingUnitContextEntry[];
}

export const AvailabilityStatusType = {
  Available: 'AVAILABLE',
  Unavailable: 'UNAVAILABLE',
} as const;
export type AvailabilityStatusType =
  (typeof AvailabilityStatusType)[keyof typeof AvailabilityStatusType];

export type AvailabilityStatus = AvailableStatus | UnavailableStatus;

export interface AvailableStatus {
  type: typeof AvailabilityStatusType.Available;
}

export interface UnavailableStatus {
  type: typeof AvailabilityStatusType.Unavailable;
  /** The short explanation on a tile. */
  label: string;
  /** Leads to the alternatives; empty when there is none. */
  deeplink: string;
  /** An `UnavailabilityReason`, or one that only the server knows. */
  reason: string;
  replacements: SellingUnitReplacement[];
}

export interface SellingUnitReplacement {
  sellingUnitId: string;
  imageId: string;
}

/** Where units were added, such as a recipe or a search; passes through unread but for its type. */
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
  /** In cents, for one unit. */
  sellingUnitPrice: number;
  /** In cents, for one unit. */
  deposit?: number;
  contexts?: SellingUnitContext[];
}
