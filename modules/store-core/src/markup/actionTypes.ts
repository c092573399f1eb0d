export const ZMLActionType = {
  Callback: 'CALLBACK',
  Close: 'CLOSE',
  Copy: 'COPY',
  Endpoint: 'ENDPOINT',
  Event: 'EVENT',
  ModifyCart: 'MODIFY_CART',
  HapticFeedback: 'HAPTIC_FEEDBACK',
  Open: 'OPEN',
  Reload: 'RELOAD',
  SetCart: 'SET_CART',
  Url: 'URL',
  ClearSearch: 'CLEAR_SEARCH',
} as const;
export type ZMLActionType = (typeof ZMLActionType)[keyof typeof ZMLActionType];

/** The type of event emitted by an `EVENT` action. */
export const EventActionType = {
  AddToCalendar: 'ADD_TO_CALENDAR',
  RecipeMutation: 'RECIPE_MUTATION',
  Refresh: 'REFRESH',
  SellingUnitMutation: 'SELLING_UNIT_MUTATION',
  SetTimeSlot: 'SET_TIME_SLOT',
  Snackbar: 'SNACKBAR',
  SocialShare: 'SOCIAL_SHARE',
  Toast: 'TOAST',
} as const;
export type EventActionType = (typeof EventActionType)[keyof typeof EventActionType];

/** How an `OPEN` action opens its target. */
export const ZMLActionOpenMethod = {
  Navigate: 'NAVIGATE',
  Replace: 'REPLACE',
} as const;
export type ZMLActionOpenMethod = (typeof ZMLActionOpenMethod)[keyof typeof ZMLActionOpenMethod];

/** The methods of the REST client and of `ENDPOINT` actions. */
export const HTTPMethod = {
  Delete: 'delete',
  Get: 'get',
  Post: 'post',
  Put: 'put',
} as const;
export type HTTPMethod = (typeof HTTPMethod)[keyof typeof HTTPMethod];
