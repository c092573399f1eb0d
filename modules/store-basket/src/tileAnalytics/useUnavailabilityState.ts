import {
  AnalyticsHelper,
  type AnalyticsRecord,
  StructuredEventAction,
  StructuredEventCategory,
} from 'lumtor-store-app-kit';
import { useEffect, useRef } from 'react';

/** Tracks an impression whenever the unavailability of a mounted article changes to a new value. */
export const useUnavailabilityState = (
  unavailability: unknown,
  contexts: AnalyticsRecord[],
): void => {
  const previous = useRef(unavailability);
  useEffect(() => {
    if (unavailability != null && unavailability !== previous.current) {
      AnalyticsHelper.getInstance().trackStructuredEvent(
        StructuredEventCategory,
        StructuredEventAction.ViewComponent,
        undefined,
        undefined,
        undefined,
        contexts,
      );
    }
    previous.current = unavailability;
  }, [contexts, unavailability]);
};
