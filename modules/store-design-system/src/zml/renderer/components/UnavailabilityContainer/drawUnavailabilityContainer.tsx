/*
 * Draws the notice for selling units that cannot be had, passing on both the single id and the
 * list of ids.
 */
import { UnavailabilityContainer } from '../../../commerce';
import type { DrawComponent } from '../../Drawing';

/**
 * Analytics are disabled only if the model says so.
 */
export const drawUnavailabilityContainer: DrawComponent<'UNAVAILABILITY_CONTAINER'> = (
  model,
  { onAction },
) => (
  <UnavailabilityContainer
    color={model.color}
    disableTrackingAnalytics={model.disableTrackingAnalytics ?? false}
    onAction={onAction}
    presentationStyle={model.presentationStyle}
    secondaryColor={model.secondaryColor}
    sellingUnitId={model.sellingUnitId}
    sellingUnitIds={model.sellingUnitIds}
  />
);
