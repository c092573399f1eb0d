/*
 * Carries out the event inside an EVENT action. performZMLEventAction picks a handler by the
 * event's type, and most handlers translate the fields into one host callback with the view id
 * first. Haptic feedback and the share sheet are reached directly instead of through the host.
 * Refresh and time slot events can carry their own `onNext`, which goes back to the caller's
 * `perform` after the host call.
 */
import {
  EventActionType,
  type ZMLActionEvent,
  type ZMLAddToCalendarEvent,
  type ZMLEvent,
  type ZMLRecipeMutationEvent,
  type ZMLRefreshEvent,
  type ZMLSellingUnitMutationEvent,
  type ZMLSetTimeSlotEvent,
  type ZMLSnackbarEvent,
  type ZMLSocialShareEvent,
  type ZMLToastEvent,
} from 'lumtor-store-core';
import { hapticUtils } from 'lumtor-store-platform';
import { Share } from 'react-native';
import type { PerformZMLAction, ZMLActionDependencies } from './types';

/** In seconds. */
export const toastDuration = 5;

/** Takes the event inside an EVENT action, not the action itself. */
export const isSellingUnitMutationEvent = (
  event?: ZMLEvent,
): event is ZMLSellingUnitMutationEvent => event?.type === EventActionType.SellingUnitMutation;

export const handleAddToCalendarAction = (
  viewId: string,
  { windowStart, windowEnd }: ZMLAddToCalendarEvent,
  dependencies: ZMLActionDependencies,
): void => dependencies.onAddToCalendar(viewId, windowStart, windowEnd);

export const handleRecipeMutation = (
  viewId: string,
  { mutation, recipeId, sectionId, articlesInfo }: ZMLRecipeMutationEvent,
  dependencies: ZMLActionDependencies,
): void => {
  // Has to come before the haptic feedback, or ignored mutations would vibrate too.
  if (mutation !== 'ADD_SECTION') return;
  hapticUtils.trigger('impactMedium');
  // The host receives the articles as a JSON string: `[{ id: 1 }]` arrives as '[{"id":1}]'.
  dependencies.onAddRecipeSection(viewId, recipeId, sectionId, JSON.stringify(articlesInfo));
};

export const handleRefreshAction = (
  viewId: string,
  { source, id, onNext }: ZMLRefreshEvent,
  dependencies: ZMLActionDependencies,
  perform: PerformZMLAction,
): void => {
  dependencies.onRefresh(viewId, source, { id });
  // Follows as soon as onRefresh returns. Its return value is not awaited, so the follow-up must
  // not rely on refreshed data.
  if (onNext) perform(onNext);
};

/**
 * Maps REMOVE and ADD to host callbacks. Any other mutation, such as SWAP, matches no branch and
 * calls nothing.
 */
export const handleSellingUnitMutation = (
  viewId: string,
  event: ZMLSellingUnitMutationEvent,
  dependencies: ZMLActionDependencies,
): void => {
  const { mutation, sellingUnitId, quantity, context, unavailableSellingUnitId } = event;
  // The list has one entry even without a context, and is then `[undefined]`.
  const options = { contexts: [context] };
  // A removal ignores `unavailableSellingUnitId`.
  if (mutation === 'REMOVE') {
    dependencies.onRemoveArticle(viewId, sellingUnitId, quantity, options);
  } else if (mutation === 'ADD' && unavailableSellingUnitId) {
    // Must be tested before the plain ADD, which would otherwise take this case as well. The
    // context is not passed on here.
    dependencies.onAddAlternativeArticle(viewId, sellingUnitId, quantity, unavailableSellingUnitId);
  } else if (mutation === 'ADD') {
    dependencies.onAddArticle(viewId, sellingUnitId, quantity, options);
  }
};

export const handleSetTimeSlotAction = (
  viewId: string,
  { slotId, onNext }: ZMLSetTimeSlotEvent,
  dependencies: ZMLActionDependencies,
  perform: PerformZMLAction,
): void => {
  // The slot is selected first, so `onNext` runs after the host knows about it.
  dependencies.onSetSelectedSlot(viewId, slotId);
  if (onNext) perform(onNext);
};

export const handleSnackbarAction = (
  viewId: string,
  { isVisible, message, pageId, params, duration }: ZMLSnackbarEvent,
  dependencies: ZMLActionDependencies,
): void => {
  // Hiding needs only the view, so a message sent along with `isVisible: false` is ignored.
  if (isVisible) dependencies.onShowSnackbar(viewId, message, pageId, { params, duration });
  else dependencies.onHideSnackbar(viewId);
};

/** Needs no host callback, so it works in every view. */
export const handleSocialShareAction = ({ message, subject }: ZMLSocialShareEvent): void => {
  // Rejects when the browser lacks the Web Share API or the user cancels.
  Share.share({ message }, { subject }).catch(() => undefined);
};

/**
 * The event has no say in the duration: the host is given 5 seconds for each toast.
 */
export const handleToastAction = (
  viewId: string,
  { message }: ZMLToastEvent,
  dependencies: ZMLActionDependencies,
): void => dependencies.onShowToast(viewId, message, toastDuration);

export const performZMLEventAction = (
  { action: event }: ZMLActionEvent,
  viewId: string,
  dependencies: ZMLActionDependencies,
  perform: PerformZMLAction,
) => {
  // A missing event or an unknown type matches no case, so the action is skipped without an error
  // and the `onNext` of the action itself can still run.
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
