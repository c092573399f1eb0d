/*
 * Defines the one event by which the campaign tells the host that it has closed, and with what
 * outcome.
 */
import { createEvents, messageOfFields } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

/**
 * The values are sent to the host as they are, so changing one changes the message. A dismissal
 * covers both the close button and failures.
 */
export enum CampaignStatus {
  CampaignDismissed = 'CAMPAIGN_DISMISSED',
  GiftRejected = 'GIFT_REJECTED',
  GiftSelected = 'GIFT_SELECTED',
}

/** `errorMessage` is set only when a failure dismissed the campaign. */
export type OnCampaignClose = (status: CampaignStatus, errorMessage?: string) => void;

const events = createEvents(
  bridge,
  { name: 'CampaignApi', identifier: 'campaignapi' },
  {
    onCampaignClose: messageOfFields<{ status: CampaignStatus }, { errorMessage: string }>()(
      ['status'],
      ['errorMessage'],
    ),
  },
);

type CampaignEvents = typeof events;

export const CampaignApi = { events: (): CampaignEvents => events };
