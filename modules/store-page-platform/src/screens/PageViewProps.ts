import type { PageData } from '../data';
import type { TriggerUnavailabilityChangeAnalytics } from '../tile';

/** What a loaded page is rendered from, whether full screen or as a bottom sheet. */
export interface PageViewProps {
  pageData: PageData;
  backgroundColor: string;
  triggerUnavailabilityChangeAnalytics: TriggerUnavailabilityChangeAnalytics;
}
