/*
 * Defines the screen names used for tracking and turns a consent decision into an analytics
 * record. A refusal is recorded as well, with `established_decision` set to false.
 */
import { type AnalyticsRecord, SchemaUrl } from 'lumtor-store-app-kit';
import type { ConsentRequest } from 'lumtor-store-core';

export enum ScreenName {
  WaitlistBottomSheet = 'card_waitlist_info',
  WaitlistIntroduction = 'waitlist_introduction',
  WaitlistOverview = 'waitlist_overview',
  WaitlistSelection = 'waitlist_game',
}

export const consentContext = (
  { id, textId }: ConsentRequest,
  hasAgreed: boolean,
): AnalyticsRecord => ({
  schema: SchemaUrl.Consent,
  data: { topics: [{ topic_id: id, text_id: textId, established_decision: hasAgreed }] },
});
