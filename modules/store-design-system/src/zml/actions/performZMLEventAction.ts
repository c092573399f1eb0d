/*
 * Selects the handler for the event inside an EVENT action and gives it the view id and the host
 * callbacks. Only refresh and time slot events also receive `perform`, because their handlers run
 * an `onNext` of their own. A social share needs neither the view nor the host.
 */
import { EventActionType, type ZMLActionEvent } from 'lumtor-store-core';
import {
  handleAddToCalendarAction,
  handleRecipeMutation,
  handleRefreshAction,
  handleSellingUnitMutation,
  handleSetTimeSlotAction,
  handleSnackbarAction,
  handleSocialShareAction,
  handleToastAction,
} from './eventHandlers';
import type { PerformZMLAction } from './PerformZMLAction';
import type { ZMLActionDependencies } from './ZMLActionDependencies';

export const performZMLEventAction = (
  { action: event }: ZMLActionEvent,
  viewId: string,
  dependencies: ZMLActionDependencies,
  perform: PerformZMLAction,
) => {
  // An absent event or an unlisted type falls through and returns undefined, so it has no effect
  // and throws nothing.
  switch (event?.type) {
    case EventActionType.AddToCalendar:
      return handleAddToCalendarAction(viewId, event, dependencies);
    case EventActionType.RecipeMutation:
      return handleRecipeMutation(viewId, event, dependencies);
    case EventActionType.Refresh:
      return handleRefreshAction(viewId, event, dependencies, perform);
    case EventActionType.SellingUnitMutation:
      return handleSellingUnitMutation(viewId, event, dependencies);
    case EventActionType.SetTimeSlot:
      return handleSetTimeSlotAction(viewId, event, dependencies, perform);
    case EventActionType.Snackbar:
      return handleSnackbarAction(viewId, event, dependencies);
    case EventActionType.SocialShare:
      return handleSocialShareAction(event);
    case EventActionType.Toast:
      return handleToastAction(viewId, event, dependencies);
  }
};
