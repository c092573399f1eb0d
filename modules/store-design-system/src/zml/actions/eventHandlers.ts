import type {
  ZMLAddToCalendarEvent,
  ZMLRecipeMutationEvent,
  ZMLRefreshEvent,
  ZMLSellingUnitMutationEvent,
  ZMLSetTimeSlotEvent,
  ZMLSnackbarEvent,
  ZMLSocialShareEvent,
  ZMLToastEvent,
} from 'lumtor-store-core';
import { hapticUtils } from 'lumtor-store-platform';
import { Share } from 'react-native';
import type { PerformZMLAction } from './PerformZMLAction';
import type { ZMLActionDependencies } from './ZMLActionDependencies';

/** In the host's unit. */
const toastDuration = 5;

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
  if (mutation !== 'ADD_SECTION') return;
  hapticUtils.trigger('impactMedium');
  dependencies.onAddRecipeSection(viewId, recipeId, sectionId, JSON.stringify(articlesInfo));
};

export const handleRefreshAction = (
  viewId: string,
  { source, id, onNext }: ZMLRefreshEvent,
  dependencies: ZMLActionDependencies,
  perform: PerformZMLAction,
): void => {
  dependencies.onRefresh(viewId, source, { id });
  if (onNext) perform(onNext);
};

export const handleSellingUnitMutation = (
  viewId: string,
  event: ZMLSellingUnitMutationEvent,
  dependencies: ZMLActionDependencies,
): void => {
  const { mutation, sellingUnitId, quantity, context, unavailableSellingUnitId } = event;
  const options = { contexts: [context] };
  if (mutation === 'REMOVE') {
    dependencies.onRemoveArticle(viewId, sellingUnitId, quantity, options);
  } else if (mutation === 'ADD' && unavailableSellingUnitId) {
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
  dependencies.onSetSelectedSlot(viewId, slotId);
  if (onNext) perform(onNext);
};

export const handleSnackbarAction = (
  viewId: string,
  { isVisible, message, pageId, params, duration }: ZMLSnackbarEvent,
  dependencies: ZMLActionDependencies,
): void => {
  if (isVisible) dependencies.onShowSnackbar(viewId, message, pageId, { params, duration });
  else dependencies.onHideSnackbar(viewId);
};

/** Asks nothing of the host, so that it works everywhere. */
export const handleSocialShareAction = ({ message, subject }: ZMLSocialShareEvent): void => {
  // Some browsers can't share, and customers change their minds.
  Share.share({ message }, { subject }).catch(() => undefined);
};

export const handleToastAction = (
  viewId: string,
  { message }: ZMLToastEvent,
  dependencies: ZMLActionDependencies,
): void => dependencies.onShowToast(viewId, message, toastDuration);
