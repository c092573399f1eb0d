import { hostBridge } from 'lumtor-store-platform';

/** The events of this mini-app that reach the host, in order. */
export const hearHost = (): unknown[][] => {
  const heard: unknown[][] = [];
  for (const event of ['close', 'openLumtorPage', 'openTarget', 'showToast']) {
    hostBridge.listen(`rov.evovovodore.designsystemapi.ern.api.event.${event}`, (payload) =>
      heard.push([event, payload]),
    );
  }
  return heard;
};
