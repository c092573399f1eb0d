/*
 * Declares the events this mini-app sends over the bridge, with the required fields of each listed
 * before its optional ones. The emit methods take required fields as arguments in that order, then
 * the optional ones as one object.
 */
import { createEvents, messageOfFields } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

interface View {
  viewId: string;
}

/** Events to the host, which navigates and shows toasts for these roots. */
const events = createEvents(
  bridge,
  { name: 'LumtorDesignSystemApi', identifier: 'designsystemapi' },
  {
    close: messageOfFields<View, { intention: string; target: string }>()(
      ['viewId'],
      ['intention', 'target'],
    ),
    openLumtorPage: messageOfFields<View & { pageId: string }, { params: unknown }>()(
      ['viewId', 'pageId'],
      ['params'],
    ),
    openTarget: messageOfFields<View & { target: string }>()(['viewId', 'target']),
    showToast: messageOfFields<{ message: string; duration: number }>()(['message', 'duration']),
  },
);

/**
 * Each call returns the same instance.
 */
export const LumtorDesignSystemApi = { events: () => events };
