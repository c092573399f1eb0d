import { createEvents, messageOfFields } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

interface View {
  viewId: string;
}

/** What the roots ask of the host, since they have neither a store nor a navigation of their own. */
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

export const LumtorDesignSystemApi = { events: () => events };
