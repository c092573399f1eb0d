import { hostBridge } from 'lumtor-store-platform';

/** Records the events that the host receives from this mini-app, as `[name, payload]`. */
export const recordHostEvents = (): unknown[][] => {
  const hostEvents: unknown[][] = [];
  for (const event of ['close', 'openLumtorPage', 'openTarget', 'showToast']) {
    hostBridge.listen(`rov.evovovodore.designsystemapi.ern.api.event.${event}`, (payload) =>
      hostEvents.push([event, payload]),
    );
  }
  return hostEvents;
};
