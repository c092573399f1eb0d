/*
 * Describes the actions that markup can trigger and the events that an `EVENT` action carries.
 * Both are discriminated unions, on `actionType` for actions and on `type` for events, so a check
 * of that field narrows the value to one interface. Actions are recursive: `onNext` and, on some,
 * `onSuccess` and `onError` hold further actions, which lets one value describe a whole chain.
 */
import type {
  EventActionType,
  HTTPMethod,
  ZMLActionOpenMethod,
  ZMLActionType,
} from './actionTypes';
import type { Cart, CartOperation, SellingUnitContext } from './Cart';

/**
 * Binding `Type` to one literal is what allows the `ZMLAction` union to be narrowed.
 */
interface Action<Type extends ZMLActionType> {
  actionType: Type;
  /** Performed after this one. */
  onNext?: ZMLAction;
  /** `delay` is in milliseconds. */
  debounce?: { key?: string; delay: number };
}

export interface ZMLActionOpen extends Action<'OPEN'> {
  target: string;
  method?: ZMLActionOpenMethod;
}

/**
 * Every field is optional, so `{ actionType: 'CLOSE' }` is complete.
 */
export interface ZMLActionClose extends Action<'CLOSE'> {
  target?: string;
  intention?: string;
  popCount?: number;
  popToId?: string;
}

export interface ZMLActionCopy extends Action<'COPY'> {
  text: string;
}

/**
 * Needs two checks to handle: `actionType` first, then the `type` of the nested event.
 */
export interface ZMLActionEvent extends Action<'EVENT'> {
  action: ZMLEvent;
}

export interface ZMLActionEndpoint extends Action<'ENDPOINT'> {
  /** A path relative to the REST API's base. */
  url: string;
  method: HTTPMethod;
  body?: Record<string, unknown>;
  onSuccess?: ZMLAction;
  onError?: ZMLAction;
}

export interface ZMLActionHapticFeedback extends Action<'HAPTIC_FEEDBACK'> {
  hapticActions: { method: string }[];
}

export interface ZMLActionModifyCart extends Action<'MODIFY_CART'> {
  operations: CartOperation[];
  /** Echoed by the `SET_CART` action that confirms it. */
  operationId: string;
}

/**
 * `operationId` is optional here, though `MODIFY_CART` requires it, because a cart can also be set
 * without confirming an operation.
 */
export interface ZMLActionSetCart extends Action<'SET_CART'> {
  cart: Cart;
  operationId?: string;
}

export interface ZMLActionURL extends Action<'URL'> {
  path: string;
  payload?: object;
}

export interface ZMLActionReload extends Action<'RELOAD'> {
  suspenseId?: string;
  pageConfig?: unknown;
  onSuccess?: ZMLAction;
  onError?: ZMLAction;
}

/** Created in code, never sent as JSON. The callback's result is the input of `onNext`. */
export interface ZMLActionCallback extends Action<'CALLBACK'> {
  callback: (input?: unknown) => unknown;
}

/**
 * Adds no fields, but gives the union a member with this `actionType`.
 */
interface ZMLActionClearSearch extends Action<'CLEAR_SEARCH'> {}

/**
 * A new action must be listed here as well, or `onNext` and the other nested fields will not
 * accept it.
 */
export type ZMLAction =
  | ZMLActionCallback
  | ZMLActionClearSearch
  | ZMLActionClose
  | ZMLActionCopy
  | ZMLActionEndpoint
  | ZMLActionEvent
  | ZMLActionHapticFeedback
  | ZMLActionModifyCart
  | ZMLActionOpen
  | ZMLActionReload
  | ZMLActionSetCart
  | ZMLActionURL;

/**
 * Hides the global DOM type `Event` within this module. It has no `onNext`; the events that need
 * one declare it themselves.
 */
interface Event<Type extends EventActionType> {
  type: Type;
}

export interface ZMLAddToCalendarEvent extends Event<'ADD_TO_CALENDAR'> {
  windowStart: string;
  windowEnd: string;
}

/**
 * `articlesInfo` is `unknown`, so it must be narrowed before use.
 */
export interface ZMLRecipeMutationEvent extends Event<'RECIPE_MUTATION'> {
  mutation: string;
  recipeId: string;
  sectionId: string;
  articlesInfo?: unknown;
}

/**
 * This `onNext` belongs to the event and is separate from the `onNext` of the action around it.
 */
export interface ZMLRefreshEvent extends Event<'REFRESH'> {
  source: string;
  id?: string;
  onNext?: ZMLAction;
}

/**
 * `context` is a single object, where `CartOperation` takes a list in `contexts`.
 */
export interface ZMLSellingUnitMutationEvent extends Event<'SELLING_UNIT_MUTATION'> {
  mutation: string;
  sellingUnitId: string;
  quantity: number;
  context?: SellingUnitContext;
  /** The unavailable unit that this one replaces. */
  unavailableSellingUnitId?: string;
}

export interface ZMLSetTimeSlotEvent extends Event<'SET_TIME_SLOT'> {
  slotId: string;
  onNext?: ZMLAction;
}

export interface ZMLSnackbarEvent extends Event<'SNACKBAR'> {
  isVisible: boolean;
  message?: string;
  pageId?: string;
  params?: unknown;
  duration?: number;
}

export interface ZMLSocialShareEvent extends Event<'SOCIAL_SHARE'> {
  message: string;
  subject?: string;
}

export interface ZMLToastEvent extends Event<'TOAST'> {
  message: string;
}

export type ZMLEvent =
  | ZMLAddToCalendarEvent
  | ZMLRecipeMutationEvent
  | ZMLRefreshEvent
  | ZMLSellingUnitMutationEvent
  | ZMLSetTimeSlotEvent
  | ZMLSnackbarEvent
  | ZMLSocialShareEvent
  | ZMLToastEvent;
